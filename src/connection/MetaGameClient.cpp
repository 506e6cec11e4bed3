#include "MetaGameClient.h"

using namespace MetaGame;

std::vector<Achievement> IAchievementsSystem::GetAvailableAchievements(const QString& category, bool repeating) const {
    std::vector<Achievement> available;
    for (const auto& [id, achievement] : GetAchievements())
        if (achievement.Category == category && achievement.Repeating == repeating) available.push_back(achievement);
    return available;
}

Task<> EconomySystem::Refresh() { co_await All(RefreshStore(), RefreshWallet()); }
Task<> EconomySystem::RefreshStore() { return Read("economy/store", &store); }
Task<> EconomySystem::RefreshWallet() { return Read("economy/wallet", &wallet); }
Task<PurchaseAck> EconomySystem::PurchaseStoreItem(QString id) {
    return Once<PurchaseAck>(id, [this, id](const QString& purchaseId) {
        return Ask<PurchaseAck>("economy/purchase", Purchase{id, purchaseId});
    });
}

Task<> InventorySystem::Refresh() { return Read("inventory/items", &owned); }
Task<std::vector<InventoryItem>> InventorySystem::GetCatalogue(QString category) {
    co_return (co_await Ask<InventoryItems>("inventory/catalogue", Category{category})).Items;
}
Task<> InventorySystem::GrantItems(OrderedMap<QString, qint64> counts) {
    co_await Ask<Wire::Nothing>("inventory/grant", Amounts{counts});
}

Task<> AchievementsSystem::Refresh() { return Read("achievements/list", &known); }
Task<Achievements> AchievementsSystem::UpdateAchievements(std::vector<QString> ids, qint64 amount) {
    return Change(&known, "achievements/update", AchievementUpdate{ids, amount});
}
Task<Achievements> AchievementsSystem::ClaimAchievements(std::vector<QString> ids, bool claimTotalReward) {
    const QStringList claimed(ids.begin(), ids.end());
    return Once<Achievements>(claimed.join(' '), [=, this](const QString& claimId) {
        return Change(&known, "achievements/claim", AchievementClaim{ids, claimTotalReward, claimId});
    });
}

Task<> StreaksSystem::Refresh() { return Read("streaks/list", &known); }
Task<> StreaksSystem::UpdateStreaks(OrderedMap<QString, qint64> amounts) {
    return WithoutResult(Change(&known, "streaks/update", Amounts{amounts}));
}
Task<> StreaksSystem::ClaimStreaks(std::vector<QString> ids) {
    const StreakClaim claim{ids, NewId()};
    return WithoutResult(EvenIfLost<Streaks>([this, claim] { return Change(&known, "streaks/claim", claim); }));
}
Task<> StreaksSystem::ResetStreaks(std::vector<QString> ids) {
    return WithoutResult(Change(&known, "streaks/reset", ByIds{ids}));
}

Task<EventLeaderboard> EventLeaderboardsSystem::GetEventLeaderboard(QString id) {
    return Change<EventLeaderboard>("leaderboards/get", ById{id});
}
Task<EventLeaderboard> EventLeaderboardsSystem::UpdateEventLeaderboard(QString id, qint64 score, qint64 subscore,
                                                                       QString metadata) {
    return Change<EventLeaderboard>("leaderboards/update", LeaderboardUpdate{id, score, subscore, metadata});
}
Task<EventLeaderboard> EventLeaderboardsSystem::ClaimEventLeaderboard(QString id) {
    return EvenIfLost<EventLeaderboard>(
        [this, id] { return Change<EventLeaderboard>("leaderboards/claim", ById{id}); });
}
Task<EventLeaderboard> EventLeaderboardsSystem::RollEventLeaderboard(QString id) {
    return EvenIfLost<EventLeaderboard>([this, id] { return Change<EventLeaderboard>("leaderboards/roll", ById{id}); });
}
Task<EventLeaderboard> EventLeaderboardsSystem::DebugFill(QString id, int targetCount) {
    return Change<EventLeaderboard>("leaderboards/debug_fill", LeaderboardFill{id, targetCount});
}
Task<EventLeaderboard> EventLeaderboardsSystem::DebugRandomScores(LeaderboardScores scores) {
    return Change<EventLeaderboard>("leaderboards/debug_scores", scores);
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

Task<> TutorialsSystem::Refresh() { return Read("tutorials/list", &known); }
Task<> TutorialsSystem::UpdateTutorial(QString id, int step) {
    return WithoutResult(Change(&known, "tutorials/update", TutorialUpdate{id, step}));
}
Task<> TutorialsSystem::ResetTutorials(std::vector<QString> ids) {
    return WithoutResult(Change(&known, "tutorials/reset", ByIds{ids}));
}

Task<> MetaGameSystems::Initialize() {
    co_await gameServer.Initialize();
    std::vector<Task<>> initializing;
    for (auto* system : systems) initializing.push_back(system->Initialize());
    co_await All(std::move(initializing));
}
