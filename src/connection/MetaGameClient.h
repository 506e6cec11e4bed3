// The meta-game's systems on the game server.
#pragma once

#include "IGameServerSystem.h"
#include "LostAnswer.h"
#include "MetaGameSystems.h"
#include "one_at_a_time.h"

// What the systems have in common: how they ask the server, and that each reads its records once at the start.
template <class Interface> class MetaGameSystem : public Interface, public SendsOnce {
public:
    bool IsInitialized() const override { return initialized; }
    Task<> Initialize() override {
        if (initialized) co_return;
        if constexpr (requires { this->Refresh(); }) co_await this->Refresh();
        initialized = true;
    }

protected:
    explicit MetaGameSystem(IGameServerSystem& gameServer) : gameServer(gameServer) {}

    // One call, such as "economy/wallet".
    template <class Reply, class Request = Wire::Nothing> Task<Reply> Ask(const char* operation, Request request = {}) {
        const QByteArray reply = co_await gameServer.Client().Post(gameServer.CurrentSession(),
                                                                   QString("/meta/") + operation, ToJsonText(request));
        if constexpr (!std::is_same_v<Reply, Wire::Nothing>)
            co_return FromJsonText<Reply>(reply);
        else
            co_return Reply();
    }
    // Takes what the server says in place of what was known. An answer that comes late changes nothing after a newer
    // one.
    template <class Records> Task<> Read(const char* operation, Records* known) {
        const auto turn = questions[known].Next();
        auto records = co_await Ask<Records>(operation);
        if (!turn.Take()) co_return;
        *known = std::move(records);
        this->Changed.Raise();
    }
    // The reply holds what has changed, and only that is taken.
    template <class Records, class Request>
    Task<Records> Change(Records* known, const char* operation, Request request) {
        const auto turn = questions[known].Next();
        const auto changed = co_await Ask<Records>(operation, request);
        turn.Take();
        for (const auto& [id, record] : changed.ById) known->ById.Set(id, record);
        this->Changed.Raise();
        co_return changed;
    }
    // The same for what isn't kept here.
    template <class Reply, class Request> Task<Reply> Change(const char* operation, Request request) {
        const auto reply = co_await Ask<Reply>(operation, request);
        this->Changed.Raise();
        co_return reply;
    }

private:
    IGameServerSystem& gameServer;
    bool initialized = false;
    std::map<const void*, Turns> questions;  // about each of the system's records
};

class EconomySystem : public MetaGameSystem<IEconomySystem> {
public:
    explicit EconomySystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override;
    Task<> RefreshStore() override;
    Task<> RefreshWallet() override;
    Task<MetaGame::PurchaseAck> PurchaseStoreItem(QString id) override;
    const std::vector<MetaGame::StoreItem>& GetStoreItems() const override { return store.Items; }
    const std::vector<MetaGame::Placement>& GetPlacements() const override { return store.Placements; }
    const OrderedMap<QString, qint64>& GetWallet() const override { return wallet.Currencies; }

private:
    MetaGame::Store store;
    MetaGame::Wallet wallet;
};

class InventorySystem : public MetaGameSystem<IInventorySystem> {
public:
    explicit InventorySystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override;
    Task<std::vector<MetaGame::InventoryItem>> GetCatalogue(QString category) override;
    Task<> GrantItems(OrderedMap<QString, qint64> counts) override;
    const std::vector<MetaGame::InventoryItem>& GetItems() const override { return owned.Items; }

private:
    MetaGame::InventoryItems owned;
};

class AchievementsSystem : public MetaGameSystem<IAchievementsSystem> {
public:
    explicit AchievementsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override;
    Task<MetaGame::Achievements> UpdateAchievements(std::vector<QString> ids, qint64 amount) override;
    Task<MetaGame::Achievements> ClaimAchievements(std::vector<QString> ids, bool claimTotalReward) override;
    const OrderedMap<QString, MetaGame::Achievement>& GetAchievements() const override { return known.ById; }

private:
    MetaGame::Achievements known;
};

class StreaksSystem : public MetaGameSystem<IStreaksSystem> {
public:
    explicit StreaksSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override;
    Task<> UpdateStreaks(OrderedMap<QString, qint64> amounts) override;
    Task<> ClaimStreaks(std::vector<QString> ids) override;
    Task<> ResetStreaks(std::vector<QString> ids) override;
    const OrderedMap<QString, MetaGame::Streak>& GetStreaks() const override { return known.ById; }

private:
    MetaGame::Streaks known;
};

class EventLeaderboardsSystem : public MetaGameSystem<IEventLeaderboardsSystem> {
public:
    explicit EventLeaderboardsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<Leaderboard> GetEventLeaderboard(QString id) override;
    Task<Leaderboard> UpdateEventLeaderboard(QString id, qint64 score, qint64 subscore, QString metadata) override;
    Task<Leaderboard> ClaimEventLeaderboard(QString id) override;
    Task<Leaderboard> RollEventLeaderboard(QString id) override;
    Task<Leaderboard> DebugFill(QString id, int targetCount) override;
    Task<Leaderboard> DebugRandomScores(MetaGame::LeaderboardScores scores) override;
};

class AuctionsSystem : public MetaGameSystem<IAuctionsSystem> {
public:
    explicit AuctionsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override;
    Task<MetaGame::Auctions> List(QString query, std::vector<QString> sort, int limit, QString cursor) override;
    Task<MetaGame::Auctions> ListCreated(int limit, QString cursor) override;
    Task<MetaGame::Auctions> ListBids(int limit, QString cursor) override;
    Task<MetaGame::Auction> Create(QString templateId, QString conditionId, std::vector<QString> instanceIds,
                                   qint64 startTimeSec) override;
    Task<MetaGame::AuctionResult> Cancel(QString id) override;
    Task<MetaGame::AuctionResult> ClaimCreated(QString id) override;
    Task<MetaGame::AuctionResult> ClaimBid(QString id) override;
    Task<MetaGame::Auction> Bid(QString id, QString version, OrderedMap<QString, qint64> currencies) override;
    Task<MetaGame::Auctions> Follow(std::shared_ptr<IGameServerSocket> socket, std::vector<QString> ids) override;
    void Subscribe(std::shared_ptr<IGameServerSocket> next) override;

private:
    std::vector<QString> followed;
    std::shared_ptr<IGameServerSocket> socket;  // the one subscribed to
    Subscription news;
};

class TutorialsSystem : public MetaGameSystem<ITutorialsSystem> {
public:
    explicit TutorialsSystem(IGameServerSystem& gameServer) : MetaGameSystem(gameServer) {}
    Task<> Refresh() override;
    Task<> UpdateTutorial(QString id, int step) override;
    Task<> ResetTutorials(std::vector<QString> ids) override;
    const OrderedMap<QString, MetaGame::Tutorial>& GetTutorials() const override { return known.ById; }

private:
    MetaGame::Tutorials known;
};

// All of them, which the game's start gets ready together.
class MetaGameSystems : public TaskOwner {
public:
    MetaGameSystems(IGameServerSystem& gameServer, IEconomySystem& economy, IAchievementsSystem& achievements,
                    IInventorySystem& inventory, IEventLeaderboardsSystem& leaderboards, IStreaksSystem& streaks,
                    IAuctionsSystem& auctions, ITutorialsSystem& tutorials)
        : gameServer(gameServer),
          systems{&economy, &achievements, &inventory, &leaderboards, &streaks, &auctions, &tutorials} {}
    Task<> Initialize();

private:
    IGameServerSystem& gameServer;
    const std::vector<IMetaGameSystem*> systems;
};
