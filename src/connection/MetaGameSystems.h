// The meta-game's systems as the game sees them. Each keeps what it last read from the server and tells of every
// change; a refusal is a ServerError.
#pragma once

#include "IGameServerSocket.h"
#include "MetaGame.h"

class IMetaGameSystem {
public:
    virtual ~IMetaGameSystem() = default;
    virtual bool IsInitialized() const = 0;
    virtual Task<> Initialize() = 0;

    // Raised before the call that changed something is over.
    Events<> Changed;
};

class IEconomySystem : public IMetaGameSystem {
public:
    virtual Task<> Refresh() = 0;  // the store and the wallet
    virtual Task<> RefreshStore() = 0;
    virtual Task<> RefreshWallet() = 0;
    // Paid from the wallet, on the server. The caller refreshes what it shows.
    virtual Task<MetaGame::PurchaseAck> PurchaseStoreItem(QString id) = 0;
    virtual const std::vector<MetaGame::StoreItem>& GetStoreItems() const = 0;
    virtual const std::vector<MetaGame::Placement>& GetPlacements() const = 0;
    virtual const OrderedMap<QString, qint64>& GetWallet() const = 0;
};

class IInventorySystem : public IMetaGameSystem {
public:
    virtual Task<> Refresh() = 0;
    // All items that exist, or those of one category.
    virtual Task<std::vector<MetaGame::InventoryItem>> GetCatalogue(QString category = {}) = 0;
    virtual Task<> GrantItems(OrderedMap<QString, qint64> counts) = 0;
    virtual const std::vector<MetaGame::InventoryItem>& GetItems() const = 0;  // the player's own
};

class IAchievementsSystem : public IMetaGameSystem {
public:
    virtual Task<> Refresh() = 0;
    // Both give the achievements that changed.
    virtual Task<MetaGame::Achievements> UpdateAchievements(std::vector<QString> ids, qint64 amount) = 0;
    virtual Task<MetaGame::Achievements> ClaimAchievements(std::vector<QString> ids, bool claimTotalReward = false) = 0;
    virtual const OrderedMap<QString, MetaGame::Achievement>& GetAchievements() const = 0;
    // Those of a category that can be done once, or again and again.
    std::vector<MetaGame::Achievement> GetAvailableAchievements(const QString& category, bool repeating) const;
};

class IStreaksSystem : public IMetaGameSystem {
public:
    virtual Task<> Refresh() = 0;
    virtual Task<> UpdateStreaks(OrderedMap<QString, qint64> amounts) = 0;
    virtual Task<> ClaimStreaks(std::vector<QString> ids) = 0;
    virtual Task<> ResetStreaks(std::vector<QString> ids) = 0;
    virtual const OrderedMap<QString, MetaGame::Streak>& GetStreaks() const = 0;
};

class IEventLeaderboardsSystem : public IMetaGameSystem {
public:
    using Leaderboard = MetaGame::EventLeaderboard;
    virtual Task<Leaderboard> GetEventLeaderboard(QString id) = 0;
    virtual Task<Leaderboard> UpdateEventLeaderboard(QString id, qint64 score, qint64 subscore, QString metadata) = 0;
    virtual Task<Leaderboard> ClaimEventLeaderboard(QString id) = 0;
    virtual Task<Leaderboard> RollEventLeaderboard(QString id) = 0;  // joins the next cohort
    virtual Task<Leaderboard> DebugFill(QString id, int targetCount) = 0;
    virtual Task<Leaderboard> DebugRandomScores(MetaGame::LeaderboardScores scores) = 0;
};

class IAuctionsSystem : public IMetaGameSystem {
public:
    virtual Task<> Refresh() = 0;  // the auctions that are followed
    virtual Task<MetaGame::Auctions> List(QString query, std::vector<QString> sort, int limit, QString cursor) = 0;
    virtual Task<MetaGame::Auctions> ListCreated(int limit, QString cursor) = 0;
    virtual Task<MetaGame::Auctions> ListBids(int limit, QString cursor) = 0;
    virtual Task<MetaGame::Auction> Create(QString templateId, QString conditionId, std::vector<QString> instanceIds,
                                           qint64 startTimeSec) = 0;
    virtual Task<MetaGame::AuctionResult> Cancel(QString id) = 0;
    virtual Task<MetaGame::AuctionResult> ClaimCreated(QString id) = 0;
    virtual Task<MetaGame::AuctionResult> ClaimBid(QString id) = 0;
    virtual Task<MetaGame::Auction> Bid(QString id, QString version, OrderedMap<QString, qint64> currencies) = 0;
    // Asks for news of these auctions; they come as stream states of the socket.
    virtual Task<MetaGame::Auctions> Follow(std::shared_ptr<IGameServerSocket> socket, std::vector<QString> ids) = 0;
    // From now on what this socket tells of an auction counts as a change. What was followed on another socket is
    // followed on this one.
    virtual void Subscribe(std::shared_ptr<IGameServerSocket> socket) = 0;
};

class ITutorialsSystem : public IMetaGameSystem {
public:
    virtual Task<> Refresh() = 0;
    virtual Task<> UpdateTutorial(QString id, int step) = 0;
    virtual Task<> ResetTutorials(std::vector<QString> ids) = 0;
    virtual const OrderedMap<QString, MetaGame::Tutorial>& GetTutorials() const = 0;
};
