/*
 * Seven systems put the game's questions to the server as JSON posted under /meta/, and most of
 * them keep the reply as records that the getters hand out by reference. A shared template does
 * the asking: Read replaces a system's records as a whole, Change merges or merely announces what
 * the server did, and both raise Changed. Where answers overlap, the turns kept for each set of
 * records decide which one counts. MetaGameSystems first gets the game server ready and then all
 * the systems together.
 */
#include "MetaGameClient.h"

#include "LostAnswer.h"
#include "one_at_a_time.h"
#include "scope.h"

using namespace MetaGame;

// Copies the matches, so the result outlives the next Read, which replaces the records. Both
// conditions must hold: "daily" with repeating set leaves out a daily achievement that can be done
// only once. No match gives an empty vector.
std::vector<Achievement> IAchievementsSystem::GetAvailableAchievements(const QString& category, bool repeating) const {
    std::vector<Achievement> available;
    for (const auto& [id, achievement] : GetAchievements())
        if (achievement.Category == category && achievement.Repeating == repeating) available.push_back(achievement);
    return available;
}

namespace {

// What the systems have in common: how they ask the server, and that each reads its records once at the start.
template <class Interface> class MetaGameSystem : public Interface, public SendsOnce {
public:
    explicit MetaGameSystem(IGameServerSystem& gameServer) : gameServer(gameServer) {}
    bool IsInitialized() const override { return initialized; }
    // The flag is set only after Refresh has come through, so a first read that fails throws to
    // the caller, and a later call tries again.
    Task<> Initialize() override {
        if (initialized) co_return;
        // The leaderboards have no Refresh, so there is nothing to read and they count as
        // initialized at once.
        if constexpr (requires { this->Refresh(); }) co_await this->Refresh();
        initialized = true;
    }

protected:
    // One call, such as "economy/wallet".
    template <class Reply, class Request = Wire::Nothing> Task<Reply> Ask(const char* operation, Request request = {}) {
        // "economy/wallet" becomes "/meta/economy/wallet". The session is fetched for each call,
        // so a renewed one is used from the next call on.
        const QByteArray reply = co_await gameServer.Client().Post(gameServer.CurrentSession(),
                                                                   QString("/meta/") + operation, ToJsonText(request));
        // A caller that expects nothing gets a default value and the body isn't parsed, so no JSON
        // error can come of it.
        if constexpr (!std::is_same_v<Reply, Wire::Nothing>)
            co_return FromJsonText<Reply>(reply);
        else
            co_return Reply();
    }
    // Takes what the server says in place of what was known. An answer that comes after a newer one is out of date, and
    // the newer one may have told only of a part: then the question goes out again.
    template <class Records> Task<> Read(const char* operation, Records* known) {
        // Drawn before the question goes out, so turns follow the order of asking. If this read
        // asks first and an update second, and the update is answered first, the list that comes
        // later may lack the update: Take refuses it.
        const auto turn = questions[known].Next();
        // A failure throws here, which leaves the old records in place and Changed silent.
        auto records = co_await Ask<Records>(operation);
        if (!turn.Take()) co_return co_await Read(operation, known);
        *known = std::move(records);
        // Raised after the records are replaced, so a listener that calls a getter sees the new
        // ones. A dropped answer doesn't get here; the repeated Read raises it instead.
        this->Changed.Raise();
    }
    // The reply holds what has changed, and only that is taken, unless a newer answer came before it.
    template <class Records, class Request>
    Task<Records> Change(Records* known, const char* operation, Request request) {
        // The key is the same address that Read uses, so reads and changes of the same records
        // stand in one order.
        const auto turn = questions[known].Next();
        const auto changed = co_await Ask<Records>(operation, request);
        if (turn.Take()) {
            // Records the reply doesn't name stay as they were: with a and b known and a reply
            // that holds only b, a is untouched. Nothing is removed here; only Read drops a
            // record.
            for (const auto& [id, record] : changed.ById) known->ById.Set(id, record);
            this->Changed.Raise();
            co_return changed;
        }
        // This answer came too late, and merging it could put older records over newer ones. A
        // full read settles what holds now, and Read raises Changed on its way.
        try {
            co_await this->Refresh();
        } catch (const std::exception& failure) {  // the change is made all the same
            // Thrown on, this would look to the caller like a refused change, and he might make it
            // a second time.
            Log.Error(failure.what());
        }
        // The caller gets the reply to his own change even when it wasn't merged.
        co_return changed;
    }
    // The same for what isn't kept here.
    template <class Reply, class Request> Task<Reply> Change(const char* operation, Request request) {
        const auto reply = co_await Ask<Reply>(operation, request);
        // A refusal throws before this, so listeners hear only of calls that the server accepted.
        this->Changed.Raise();
        co_return reply;
    }

private:
    IGameServerSystem& gameServer;
    bool initialized = false;
    // Keyed by the address of the member that holds the records, so each has an order of its own:
    // a new answer about the wallet doesn't outdate one about the store.
    std::map<const void*, Turns> questions;  // about each of the system's records
};

class EconomySystem : public MetaGameSystem<IEconomySystem> {
public:
    explicit EconomySystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    // Each of the two raises Changed by itself, so a listener may see the new store beside the old
    // wallet for a while.
    Task<> Refresh() override { return All(RefreshStore(), RefreshWallet()); }
    Task<> RefreshStore() override { return Read("economy/store", &store); }
    Task<> RefreshWallet() override { return Read("economy/wallet", &wallet); }
    Task<PurchaseAck> PurchaseStoreItem(QString id) override {
        // Once is keyed by the item and hands in the id that goes with the purchase. This runs
        // through Ask, so the wallet kept here stays as it was until RefreshWallet.
        return Once<PurchaseAck>(id, [this, id](const QString& purchaseId) {
            return Ask<PurchaseAck>("economy/purchase", Purchase{id, purchaseId});
        });
    }
    // The reference stays good, but a Read replaces the elements behind it, so don't hold on to a
    // single item or an iterator across a co_await.
    const std::vector<StoreItem>& GetStoreItems() const override { return store.Items; }
    const std::vector<Placement>& GetPlacements() const override { return store.Placements; }
    const OrderedMap<QString, qint64>& GetWallet() const override { return wallet.Currencies; }

private:
    Store store;
    Wallet wallet;
};

class InventorySystem : public MetaGameSystem<IInventorySystem> {
public:
    explicit InventorySystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override { return Read("inventory/items", &owned); }
    Task<std::vector<InventoryItem>> GetCatalogue(QString category) override {
        // Goes to the caller alone; the player's own items in owned aren't touched.
        co_return (co_await Ask<InventoryItems>("inventory/catalogue", Category{category})).Items;
    }
    Task<> GrantItems(OrderedMap<QString, qint64> counts) override {
        return WithoutResult(Ask<Wire::Nothing>("inventory/grant", Amounts{counts}));
    }
    const std::vector<InventoryItem>& GetItems() const override { return owned.Items; }

private:
    InventoryItems owned;
};

class AchievementsSystem : public MetaGameSystem<IAchievementsSystem> {
public:
    explicit AchievementsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override { return Read("achievements/list", &known); }
    Task<Achievements> UpdateAchievements(std::vector<QString> ids, qint64 amount) override {
        return Change(&known, "achievements/update", AchievementUpdate{ids, amount});
    }
    Task<Achievements> ClaimAchievements(std::vector<QString> ids, bool claimTotalReward) override {
        // The ids in their given order make the key: a and b give "a b", while b and a give "b a",
        // which is another claim.
        const QStringList claimed(ids.begin(), ids.end());
        // Captured by value, since this method returns its task at once and its parameters are
        // gone before the task is over.
        return Once<Achievements>(claimed.join(' '), [=, this](const QString& claimId) {
            return Change(&known, "achievements/claim", AchievementClaim{ids, claimTotalReward, claimId});
        });
    }
    const OrderedMap<QString, Achievement>& GetAchievements() const override { return known.ById; }

private:
    Achievements known;
};

class StreaksSystem : public MetaGameSystem<IStreaksSystem> {
public:
    explicit StreaksSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override { return Read("streaks/list", &known); }
    Task<> UpdateStreaks(OrderedMap<QString, qint64> amounts) override {
        return WithoutResult(Change(&known, "streaks/update", Amounts{amounts}));
    }
    Task<> ClaimStreaks(std::vector<QString> ids) override {
        // The id is drawn outside the lambda, so each run of it sends the very same claim. Drawn
        // inside, a repeated claim would look like a new one.
        const StreakClaim claim{ids, NewId()};
        return WithoutResult(EvenIfLost<Streaks>([this, claim] { return Change(&known, "streaks/claim", claim); }));
    }
    Task<> ResetStreaks(std::vector<QString> ids) override {
        return WithoutResult(Change(&known, "streaks/reset", ByIds{ids}));
    }
    const OrderedMap<QString, Streak>& GetStreaks() const override { return known.ById; }

private:
    Streaks known;
};

// Keeps no records: each call hands the board to its caller, and Changed only says that something
// happened.
class EventLeaderboardsSystem : public MetaGameSystem<IEventLeaderboardsSystem> {
public:
    explicit EventLeaderboardsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<Leaderboard> GetEventLeaderboard(QString id) override {
        // This raises Changed as well, so a listener must not answer Changed by calling it, or the
        // two would go on without end.
        return Change<Leaderboard>("leaderboards/get", ById{id});
    }
    Task<Leaderboard> UpdateEventLeaderboard(QString id, qint64 score, qint64 subscore, QString metadata) override {
        return Change<Leaderboard>("leaderboards/update", LeaderboardUpdate{id, score, subscore, metadata});
    }
    Task<Leaderboard> ClaimEventLeaderboard(QString id) override {
        return EvenIfLost<Leaderboard>([this, id] { return Change<Leaderboard>("leaderboards/claim", ById{id}); });
    }
    Task<Leaderboard> RollEventLeaderboard(QString id) override {
        return EvenIfLost<Leaderboard>([this, id] { return Change<Leaderboard>("leaderboards/roll", ById{id}); });
    }
    Task<Leaderboard> DebugFill(QString id, int targetCount) override {
        return Change<Leaderboard>("leaderboards/debug_fill", LeaderboardFill{id, targetCount});
    }
    Task<Leaderboard> DebugRandomScores(LeaderboardScores scores) override {
        return Change<Leaderboard>("leaderboards/debug_scores", scores);
    }
};

// Keeps no auctions, only the ids that are followed and the socket that brings news of them. News
// becomes a bare Changed, and whoever shows auctions asks for them again.
class AuctionsSystem : public MetaGameSystem<IAuctionsSystem> {
public:
    explicit AuctionsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override {
        // Without a socket or ids there is nothing to ask, so Initialize succeeds before Subscribe
        // was ever called. Follow takes the ids by value and can add to followed while it walks
        // its own copy.
        if (socket && !followed.empty()) co_await Follow(socket, followed);
    }
    Task<Auctions> List(QString query, std::vector<QString> sort, int limit, QString cursor) override {
        return Ask<Auctions>("auctions/list", AuctionQuery{query, sort, limit, cursor});
    }
    Task<Auctions> ListCreated(int limit, QString cursor) override {
        return Ask<Auctions>("auctions/created", AuctionQuery{{}, {}, limit, cursor});
    }
    Task<Auctions> ListBids(int limit, QString cursor) override {
        return Ask<Auctions>("auctions/bids", AuctionQuery{{}, {}, limit, cursor});
    }
    Task<Auction> Create(QString templateId, QString conditionId, std::vector<QString> instanceIds,
                         qint64 startTimeSec) override {
        return Change<Auction>("auctions/create", AuctionCreate{templateId, conditionId, instanceIds, startTimeSec});
    }
    Task<AuctionResult> Cancel(QString id) override { return Change<AuctionResult>("auctions/cancel", ById{id}); }
    Task<AuctionResult> ClaimCreated(QString id) override {
        return Change<AuctionResult>("auctions/claim_created", ById{id});
    }
    Task<AuctionResult> ClaimBid(QString id) override { return Change<AuctionResult>("auctions/claim_bid", ById{id}); }
    Task<Auction> Bid(QString id, QString version, OrderedMap<QString, qint64> currencies) override {
        return Change<Auction>("auctions/bid", AuctionBid{id, version, currencies});
    }
    Task<Auctions> Follow(std::shared_ptr<IGameServerSocket> over, std::vector<QString> ids) override {
        // Remembered before the request, so ids whose request fails are asked for again by the
        // next Refresh. With a followed already, a call for a and b adds only b but still sends
        // both.
        for (const auto& id : ids)
            if (std::ranges::find(followed, id) == followed.end()) followed.push_back(id);
        // The parameter keeps this socket alive until the reply, even if Subscribe moves to
        // another one meanwhile.
        const auto reply = co_await over->RpcAsync("auctions/follow", QString::fromUtf8(ToJsonText(ByIds{ids})));
        co_return FromJsonText<Auctions>(reply.Payload.toUtf8());
    }
    void Subscribe(std::shared_ptr<IGameServerSocket> next) override {
        // A repeated call with the same socket does nothing, so the ids aren't sent to it again.
        if (socket == next) return;
        socket = std::move(next);
        news = socket->ReceivedStreamState.Subscribe([this](const Wire::StreamData& data) {
            // States of other modes come over the same socket and don't concern the auctions.
            if (data.Stream.Mode == 50) Changed.Raise();
        });
        // Sends the ids followed so far to the new socket, which is why the member has to be set
        // first. This method is no coroutine, so it can't wait for the reply.
        Refresh().Detach();
    }

private:
    std::vector<QString> followed;
    std::shared_ptr<IGameServerSocket> socket;  // the one subscribed to
    Subscription news;
};

class TutorialsSystem : public MetaGameSystem<ITutorialsSystem> {
public:
    explicit TutorialsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override { return Read("tutorials/list", &known); }
    Task<> UpdateTutorial(QString id, int step) override {
        return WithoutResult(Change(&known, "tutorials/update", TutorialUpdate{id, step}));
    }
    Task<> ResetTutorials(std::vector<QString> ids) override {
        return WithoutResult(Change(&known, "tutorials/reset", ByIds{ids}));
    }
    const OrderedMap<QString, Tutorial>& GetTutorials() const override { return known.ById; }

private:
    Tutorials known;
};

}  // namespace

Task<> MetaGameSystems::Initialize() {
    // Must be over before the systems start, since their first reads run on its current session.
    // If it throws, none of them is started.
    co_await gameServer.Initialize();
    std::vector<Task<>> initializing;
    for (auto* system : systems) initializing.push_back(system->Initialize());
    co_await All(std::move(initializing));
}

// The classes are local to this source file, so the rest of the program reaches them only through
// the interfaces named here. A new system needs a line here, a parameter in the constructor of
// MetaGameSystems and a place in its list, or it is never initialized.
void RegisterMetaGame(Scope& root) {
    root.Single<EconomySystem, IEconomySystem>();
    root.Single<InventorySystem, IInventorySystem>();
    root.Single<AchievementsSystem, IAchievementsSystem>();
    root.Single<StreaksSystem, IStreaksSystem>();
    root.Single<EventLeaderboardsSystem, IEventLeaderboardsSystem>();
    root.Single<AuctionsSystem, IAuctionsSystem>();
    root.Single<TutorialsSystem, ITutorialsSystem>();
    root.Single<MetaGameSystems>();
}
