#include "MetaGameClient.h"

using namespace MetaGame;

std::vector<Achievement> IAchievementsSystem::GetAvailableAchievements(const QString& category, bool repeating) const {
    std::vector<Achievement> available;
    for (const auto& [id, achievement] : GetAchievements())
        if (achievement.Category == category && achievement.Repeating == repeating) available.push_back(achievement);
    return available;
}

Task<> EconomySystem::Refresh() { co_await All(RefreshStore(), RefreshWallet()); }
Task<> EconomySystem::RefreshStore() {
    store = co_await Ask<Store>("economy/store");
    Changed.Raise();
}
Task<> EconomySystem::RefreshWallet() {
    wallet = co_await Ask<Wallet>("economy/wallet");
    Changed.Raise();
}
Task<PurchaseAck> EconomySystem::PurchaseStoreItem(QString id) {
    return Once<PurchaseAck>(id, [this, id](const QString& purchaseId) {
        return Ask<PurchaseAck>("economy/purchase", Purchase{id, purchaseId});
    });
}

Task<> InventorySystem::Refresh() {
    owned = co_await Ask<InventoryItems>("inventory/items");
    Changed.Raise();
}
Task<std::vector<InventoryItem>> InventorySystem::GetCatalogue(QString category) {
    co_return (co_await Ask<InventoryItems>("inventory/catalogue", Category{category})).Items;
}
Task<> InventorySystem::GrantItems(OrderedMap<QString, qint64> counts) {
    co_await Ask<Wire::Nothing>("inventory/grant", Amounts{counts});
}

Task<> AchievementsSystem::Refresh() {
    known = co_await Ask<Achievements>("achievements/list");
    Changed.Raise();
}
Task<Achievements> AchievementsSystem::UpdateAchievements(std::vector<QString> ids, qint64 amount) {
    const auto changed = co_await Ask<Achievements>("achievements/update", AchievementUpdate{ids, amount});
    Take(known.ById, changed.ById);
    co_return changed;
}
Task<Achievements> AchievementsSystem::ClaimAchievements(std::vector<QString> ids, bool claimTotalReward) {
    const QStringList claimed(ids.begin(), ids.end());
    const auto changed = co_await Once<Achievements>(claimed.join(' '), [=, this](const QString& claimId) {
        return Ask<Achievements>("achievements/claim", AchievementClaim{ids, claimTotalReward, claimId});
    });
    Take(known.ById, changed.ById);
    co_return changed;
}

Task<> StreaksSystem::Refresh() {
    known = co_await Ask<Streaks>("streaks/list");
    Changed.Raise();
}
Task<> StreaksSystem::UpdateStreaks(OrderedMap<QString, qint64> amounts) {
    Take(known.ById, (co_await Ask<Streaks>("streaks/update", Amounts{amounts})).ById);
}
Task<> StreaksSystem::ClaimStreaks(std::vector<QString> ids) {
    const StreakClaim claim{ids, NewId()};
    const auto changed = co_await EvenIfLost<Streaks>([this, claim] { return Ask<Streaks>("streaks/claim", claim); });
    Take(known.ById, changed.ById);
}
Task<> StreaksSystem::ResetStreaks(std::vector<QString> ids) {
    Take(known.ById, (co_await Ask<Streaks>("streaks/reset", ByIds{ids})).ById);
}

template <class Request>
Task<EventLeaderboard> EventLeaderboardsSystem::Change(const char* operation, Request request) {
    const auto leaderboard = co_await Ask<EventLeaderboard>(operation, request);
    Changed.Raise();
    co_return leaderboard;
}
Task<EventLeaderboard> EventLeaderboardsSystem::GetEventLeaderboard(QString id) {
    return Change("leaderboards/get", ById{id});
}
Task<EventLeaderboard> EventLeaderboardsSystem::UpdateEventLeaderboard(QString id, qint64 score, qint64 subscore,
                                                                       QString metadata) {
    return Change("leaderboards/update", LeaderboardUpdate{id, score, subscore, metadata});
}
Task<EventLeaderboard> EventLeaderboardsSystem::ClaimEventLeaderboard(QString id) {
    return EvenIfLost<EventLeaderboard>([this, id] { return Change("leaderboards/claim", ById{id}); });
}
Task<EventLeaderboard> EventLeaderboardsSystem::RollEventLeaderboard(QString id) {
    return EvenIfLost<EventLeaderboard>([this, id] { return Change("leaderboards/roll", ById{id}); });
}
Task<EventLeaderboard> EventLeaderboardsSystem::DebugFill(QString id, int targetCount) {
    return Change("leaderboards/debug_fill", LeaderboardFill{id, targetCount});
}
Task<EventLeaderboard> EventLeaderboardsSystem::DebugRandomScores(LeaderboardScores scores) {
    return Change("leaderboards/debug_scores", scores);
}

Task<> AuctionsSystem::Refresh() {
    if (socket && !followed.empty()) co_await Follow(socket, followed);
}
Task<Auctions> AuctionsSystem::List(QString query, std::vector<QString> sort, int limit, QString cursor) {
    return Ask<Auctions>("auctions/list", AuctionQuery{query, sort, limit, cursor});
}
Task<Auctions> AuctionsSystem::ListCreated(int limit, QString cursor) {
    return Ask<Auctions>("auctions/created", AuctionQuery{{}, {}, limit, cursor});
}
Task<Auctions> AuctionsSystem::ListBids(int limit, QString cursor) {
    return Ask<Auctions>("auctions/bids", AuctionQuery{{}, {}, limit, cursor});
}
template <class Reply, class Request> Task<Reply> AuctionsSystem::Change(const char* operation, Request request) {
    const auto reply = co_await Ask<Reply>(operation, request);
    Changed.Raise();
    co_return reply;
}
Task<Auction> AuctionsSystem::Create(QString templateId, QString conditionId, std::vector<QString> instanceIds,
                                     qint64 startTimeSec) {
    return Change<Auction>("auctions/create", AuctionCreate{templateId, conditionId, instanceIds, startTimeSec});
}
Task<AuctionResult> AuctionsSystem::Cancel(QString id) { return Change<AuctionResult>("auctions/cancel", ById{id}); }
Task<AuctionResult> AuctionsSystem::ClaimCreated(QString id) {
    return Change<AuctionResult>("auctions/claim_created", ById{id});
}
Task<AuctionResult> AuctionsSystem::ClaimBid(QString id) {
    return Change<AuctionResult>("auctions/claim_bid", ById{id});
}
Task<Auction> AuctionsSystem::Bid(QString id, QString version, OrderedMap<QString, qint64> currencies) {
    return Change<Auction>("auctions/bid", AuctionBid{id, version, currencies});
}
Task<Auctions> AuctionsSystem::Follow(std::shared_ptr<IGameServerSocket> over, std::vector<QString> ids) {
    for (const auto& id : ids)
        if (std::ranges::find(followed, id) == followed.end()) followed.push_back(id);
    const auto reply = co_await over->RpcAsync("auctions/follow", QString::fromUtf8(ToJsonText(ByIds{ids})));
    co_return FromJsonText<Auctions>(reply.Payload.toUtf8());
}
void AuctionsSystem::Subscribe(std::shared_ptr<IGameServerSocket> next) {
    if (socket == next) return;
    socket = std::move(next);
    news = socket->ReceivedStreamState.Subscribe([this](const Wire::StreamData& data) {
        if (data.Stream.Mode == 50) Changed.Raise();
    });
    Refresh().Detach();
}

Task<> TutorialsSystem::Refresh() {
    known = co_await Ask<Tutorials>("tutorials/list");
    Changed.Raise();
}
Task<> TutorialsSystem::UpdateTutorial(QString id, int step) {
    Take(known.ById, (co_await Ask<Tutorials>("tutorials/update", TutorialUpdate{id, step})).ById);
}
Task<> TutorialsSystem::ResetTutorials(std::vector<QString> ids) {
    Take(known.ById, (co_await Ask<Tutorials>("tutorials/reset", ByIds{ids})).ById);
}

Task<> MetaGameSystems::Initialize() {
    co_await gameServer.Initialize();
    std::vector<Task<>> initializing;
    for (auto* system : systems) initializing.push_back(system->Initialize());
    co_await All(std::move(initializing));
}
