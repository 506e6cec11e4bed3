// The meta-game on the game server: wallet and store, inventory, achievements, streaks, event leaderboards, auctions
// and tutorials. The game asks with POST /meta/SYSTEM/OPERATION:
//
//   economy/store                              -> Store
//   economy/wallet                             -> Wallet
//   economy/purchase            Purchase       -> PurchaseAck; "insufficient currency"
//   inventory/items                            -> InventoryItems, those of the player
//   inventory/catalogue         Category       -> InventoryItems, all that exist; an empty category means every one
//   inventory/grant             Amounts        -> nothing
//   achievements/list                          -> Achievements
//   achievements/update         AchievementUpdate -> Achievements, those that changed
//   achievements/claim          AchievementClaim  -> Achievements, those that changed
//   streaks/list                               -> Streaks
//   streaks/update              Amounts        -> Streaks
//   streaks/claim               StreakClaim    -> Streaks
//   streaks/reset               ByIds          -> Streaks
//   leaderboards/get, /claim, /roll  ById      -> EventLeaderboard
//   leaderboards/update         LeaderboardUpdate -> EventLeaderboard
//   leaderboards/debug_fill     LeaderboardFill   -> EventLeaderboard
//   leaderboards/debug_scores   LeaderboardScores -> EventLeaderboard
//   auctions/list               AuctionQuery   -> Auctions
//   auctions/created, /bids     AuctionQuery   -> Auctions, those that the player made or has bid on
//   auctions/create             AuctionCreate  -> Auction
//   auctions/bid                AuctionBid     -> Auction; "auction version mismatch"
//   auctions/cancel, /claim_created, /claim_bid  ById -> AuctionResult
//   tutorials/list                             -> Tutorials
//   tutorials/update            TutorialUpdate -> Tutorials
//   tutorials/reset             ByIds          -> Tutorials
//
// Over the web socket, as the remote procedure "auctions/follow": ByIds -> Auctions. From then on the socket gets a
// StreamType::StreamAuctionData in a stream of mode 50 with every bid on one of them.
//
// Times are Unix seconds, 0 for what has not happened. Wallet currencies: cash, credits, gold, boost_minor,
// boost_major, boost_fitness, boost_morales, boost_injuries, boost_suspensions.
#pragma once

#include "json.h"

namespace MetaGame {

struct ById {
    QString Id;
    template <class V> void Fields(V& v) { v("id", Id); }
};
struct ByIds {
    std::vector<QString> Ids;
    template <class V> void Fields(V& v) { v("ids", Ids); }
};
struct Category {
    QString Name;
    template <class V> void Fields(V& v) { v("category", Name); }
};
struct Amounts {
    OrderedMap<QString, qint64> ById;
    template <class V> void Fields(V& v) { v("amounts", ById); }
};

// What a reward may hold before it is given, and what it held then.
struct CountRange {
    qint64 Min = 0, Max = 0;
    template <class V> void Fields(V& v) { v("min", Min), v("max", Max); }
};
struct RewardContents {
    OrderedMap<QString, CountRange> Items, Currencies;
    template <class V> void Fields(V& v) { v("items", Items), v("currencies", Currencies); }
};
struct AvailableRewards {
    std::optional<RewardContents> Guaranteed;
    template <class V> void Fields(V& v) { v("guaranteed", Guaranteed, OmitNull); }
};
struct Reward {
    OrderedMap<QString, QString> Items, Currencies;  // amounts as decimal texts
    template <class V> void Fields(V& v) { v("items", Items), v("currencies", Currencies); }
};

struct StoreItemCost {
    QString LocalizedPrice, Sku;
    OrderedMap<QString, QString> Currencies;
    template <class V> void Fields(V& v) {
        v("localized_price", LocalizedPrice, OmitNull), v("sku", Sku, OmitNull), v("currencies", Currencies);
    }
};
struct StoreItem {
    QString Id, Name, Description;
    QString Category;  // bundle, currency_credits, currency_cash, currency_boosts_minor, ..., cosmetics_badges
    StoreItemCost Cost;
    std::optional<AvailableRewards> Rewards;
    OrderedMap<QString, QString> AdditionalProperties;
    template <class V> void Fields(V& v) {
        v("id", Id), v("name", Name), v("description", Description), v("category", Category), v("cost", Cost);
        v("available_rewards", Rewards, OmitNull), v("additional_properties", AdditionalProperties);
    }
};
struct Placement {
    QString Id, Name;
    template <class V> void Fields(V& v) { v("id", Id), v("name", Name); }
};
struct Store {
    std::vector<StoreItem> Items;
    std::vector<Placement> Placements;
    template <class V> void Fields(V& v) { v("items", Items), v("placements", Placements); }
};
struct Wallet {
    OrderedMap<QString, qint64> Currencies;
    template <class V> void Fields(V& v) { v("currencies", Currencies); }
};
struct Purchase {
    QString Id;          // of the store's item
    QString PurchaseId;  // the game's own. One that comes again is answered as before, and isn't paid again
    template <class V> void Fields(V& v) { v("id", Id), v("purchase_id", PurchaseId, OmitNull); }
};
struct PurchaseAck {
    std::optional<MetaGame::Reward> Reward;
    template <class V> void Fields(V& v) { v("reward", Reward, OmitNull); }
};

struct InventoryItem {
    QString Id, InstanceId, Name, Description;
    QString Category;  // cosmetics_kits, cosmetics_badges or another
    qint64 MaxCount = 0;
    bool Stackable = false, Consumable = false;
    qint64 OwnedTimeSec = 0, UpdateTimeSec = 0;
    OrderedMap<QString, QString> StringProperties;  // icon, primary_colour, secondary_colour
    OrderedMap<QString, double> NumericProperties;  // playerInstanceId of a player on sale
    template <class V> void Fields(V& v) {
        v("id", Id), v("instance_id", InstanceId), v("name", Name), v("description", Description);
        v("category", Category), v("max_count", MaxCount), v("stackable", Stackable), v("consumable", Consumable);
        v("owned_time_sec", OwnedTimeSec), v("update_time_sec", UpdateTimeSec);
        v("string_properties", StringProperties), v("numeric_properties", NumericProperties);
    }
};
struct InventoryItems {
    std::vector<InventoryItem> Items;
    template <class V> void Fields(V& v) { v("items", Items); }
};

struct SubAchievement {
    QString Id, Name, Description, Category;
    qint64 Count = 0, MaxCount = 0, ExpiryTimeSec = 0, ClaimTimeSec = 0;
    std::optional<AvailableRewards> Rewards;
    std::optional<MetaGame::Reward> Reward;  // once claimed
    std::optional<OrderedMap<QString, QString>> AdditionalProperties;
    template <class V> void Fields(V& v) {
        v("id", Id), v("name", Name), v("description", Description), v("category", Category);
        v("count", Count), v("max_count", MaxCount), v("expiry_time_sec", ExpiryTimeSec);
        v("claim_time_sec", ClaimTimeSec), v("available_rewards", Rewards, OmitNull), v("reward", Reward, OmitNull);
        v("additional_properties", AdditionalProperties, OmitNull);
    }
};
struct Achievement : SubAchievement {
    bool Repeating = false;                       // starts again after its expiry
    std::optional<AvailableRewards> TotalReward;  // for all sub-achievements together
    OrderedMap<QString, SubAchievement> SubAchievements;
    template <class V> void Fields(V& v) {
        SubAchievement::Fields(v);
        v("repeating", Repeating), v("available_total_reward", TotalReward, OmitNull);
        v("sub_achievements", SubAchievements);
    }
};
struct Achievements {
    OrderedMap<QString, Achievement> ById;
    template <class V> void Fields(V& v) { v("achievements", ById); }
};
struct AchievementUpdate {
    std::vector<QString> Ids;
    qint64 Amount = 0;
    template <class V> void Fields(V& v) { v("ids", Ids), v("amount", Amount); }
};
struct AchievementClaim {
    std::vector<QString> Ids;
    bool ClaimTotalReward = false;
    QString ClaimId;  // the game's own, as for a purchase
    template <class V> void Fields(V& v) {
        v("ids", Ids), v("claim_total_reward", ClaimTotalReward), v("claim_id", ClaimId, OmitNull);
    }
};
struct StreakClaim {
    std::vector<QString> Ids;
    QString ClaimId;
    template <class V> void Fields(V& v) { v("ids", Ids), v("claim_id", ClaimId, OmitNull); }
};

struct StreakReward {
    qint64 CountMin = 0;  // paid from this count on
    AvailableRewards Reward;
    template <class V> void Fields(V& v) { v("count_min", CountMin), v("reward", Reward); }
};
struct Streak {
    QString Id, Name, Description;
    qint64 Count = 0, MaxCount = 0, UpdateTimeSec = 0, ClaimTimeSec = 0;
    bool CanClaim = false;
    std::vector<StreakReward> Rewards, ClaimedRewards;
    template <class V> void Fields(V& v) {
        v("id", Id), v("name", Name), v("description", Description), v("count", Count), v("max_count", MaxCount);
        v("update_time_sec", UpdateTimeSec), v("claim_time_sec", ClaimTimeSec), v("can_claim", CanClaim);
        v("rewards", Rewards), v("claimed_rewards", ClaimedRewards);
    }
};
struct Streaks {
    OrderedMap<QString, Streak> ById;
    template <class V> void Fields(V& v) { v("streaks", ById); }
};

struct LeaderboardScore {
    QString Id, Username, DisplayName;  // the player's
    qint64 CreateTimeSec = 0, UpdateTimeSec = 0, Rank = 0, Score = 0, NumScores = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("username", Username), v("display_name", DisplayName), v("create_time_sec", CreateTimeSec);
        v("update_time_sec", UpdateTimeSec), v("rank", Rank), v("score", Score), v("num_scores", NumScores);
    }
};
struct LeaderboardRewardTier {
    QString Name;
    qint32 RankMin = 0, RankMax = 0, TierChange = 0;
    std::optional<AvailableRewards> Reward;
    template <class V> void Fields(V& v) {
        v("name", Name), v("rank_min", RankMin), v("rank_max", RankMax), v("tier_change", TierChange);
        v("reward", Reward, OmitNull);
    }
};
struct LeaderboardRewardTiers {
    std::vector<LeaderboardRewardTier> List;
    template <class V> void Fields(V& v) { v("reward_tiers", List); }
};
struct EventLeaderboard {
    QString Id, Name, Description, Category;
    bool Ascending = false;
    QString Operator;  // best, set or incr
    qint32 Tier = 0;
    qint64 StartTimeSec = 0, EndTimeSec = 0, ExpiryTimeSec = 0, ClaimTimeSec = 0, CurrentTimeSec = 0;
    qint64 Count = 0, MaxCount = 0, MaxNumScore = 0;
    std::optional<AvailableRewards> Rewards;
    std::optional<MetaGame::Reward> Reward;  // once claimed
    std::optional<std::vector<LeaderboardScore>> Scores;
    bool IsActive = false, CanClaim = false, CanRoll = false;
    QString CohortId, BackingId;
    std::optional<OrderedMap<QString, LeaderboardRewardTiers>> RewardTiers;
    OrderedMap<QString, QString> AdditionalProperties;
    template <class V> void Fields(V& v) {
        v("id", Id), v("name", Name), v("description", Description), v("category", Category);
        v("ascending", Ascending), v("operator", Operator), v("tier", Tier), v("start_time_sec", StartTimeSec);
        v("end_time_sec", EndTimeSec), v("expiry_time_sec", ExpiryTimeSec), v("claim_time_sec", ClaimTimeSec);
        v("current_time_sec", CurrentTimeSec), v("count", Count), v("max_count", MaxCount);
        v("max_num_score", MaxNumScore), v("available_rewards", Rewards, OmitNull), v("reward", Reward, OmitNull);
        v("scores", Scores, OmitNull), v("is_active", IsActive), v("can_claim", CanClaim), v("can_roll", CanRoll);
        v("cohort_id", CohortId), v("backing_id", BackingId), v("reward_tiers", RewardTiers, OmitNull);
        v("additional_properties", AdditionalProperties);
    }
};
struct LeaderboardUpdate {
    QString Id;
    qint64 Score = 0, Subscore = 0;
    QString Metadata;
    template <class V> void Fields(V& v) {
        v("id", Id), v("score", Score), v("subscore", Subscore), v("metadata", Metadata);
    }
};
struct LeaderboardFill {
    QString Id;
    qint32 TargetCount = 0;
    template <class V> void Fields(V& v) { v("id", Id), v("target_count", TargetCount); }
};
enum class ScoreOperator : qint32 { Set = 2 };
struct LeaderboardScores {
    QString Id;
    qint64 Min = 0, Max = 0;
    ScoreOperator Operator = ScoreOperator::Set;
    qint64 SubscoreMin = 0, SubscoreMax = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("min", Min), v("max", Max), v("operator", Operator);
        v("subscore_min", SubscoreMin), v("subscore_max", SubscoreMax);
    }
};

struct BidAmount {
    OrderedMap<QString, QString> Currencies;  // cash and credits, as decimal texts
    template <class V> void Fields(V& v) { v("currencies", Currencies); }
};
struct Bid {
    QString UserId;
    BidAmount Amount;
    qint64 CreateTimeSec = 0;
    template <class V> void Fields(V& v) {
        v("user_id", UserId), v("bid", Amount), v("create_time_sec", CreateTimeSec);
    }
};
struct AuctionReward {
    std::vector<InventoryItem> Items;
    template <class V> void Fields(V& v) { v("items", Items); }
};
struct AuctionFee {
    double Percentage = 0;
    template <class V> void Fields(V& v) { v("percentage", Percentage); }
};
struct Auction {
    QString Id, UserId;  // the seller's
    QString Version;     // changes with every bid
    AuctionReward Reward;
    std::optional<AuctionFee> Fee;
    std::optional<MetaGame::Bid> Bid;  // the highest
    BidAmount BidNext;                 // what the next one has to offer
    std::vector<MetaGame::Bid> BidHistory;
    qint64 DurationSec = 0, OriginalDurationSec = 0, ExtensionAddedSec = 0, ExtensionThresholdSec = 0, ExtensionSec = 0;
    qint64 ExtensionMaxSec = 0, ExtensionRemainingSec = 0, CreateTimeSec = 0, UpdateTimeSec = 0, StartTimeSec = 0;
    qint64 EndTimeSec = 0, OriginalEndTimeSec = 0, CancelTimeSec = 0, CurrentTimeSec = 0, OwnerClaimSec = 0;
    qint64 WinnerClaimSec = 0;
    bool HasStarted = false, HasEnded = false, CanBid = false, CanClaim = false, CanCancel = false;
    template <class V> void Fields(V& v) {
        v("id", Id), v("user_id", UserId), v("version", Version), v("reward", Reward), v("fee", Fee, OmitNull);
        v("bid", Bid, OmitNull), v("bid_next", BidNext), v("bid_history", BidHistory), v("duration_sec", DurationSec);
        v("original_duration_sec", OriginalDurationSec), v("extension_added_sec", ExtensionAddedSec);
        v("extension_threshold_sec", ExtensionThresholdSec), v("extension_sec", ExtensionSec);
        v("extension_max_sec", ExtensionMaxSec), v("extension_remaining_sec", ExtensionRemainingSec);
        v("create_time_sec", CreateTimeSec), v("update_time_sec", UpdateTimeSec), v("start_time_sec", StartTimeSec);
        v("end_time_sec", EndTimeSec), v("original_end_time_sec", OriginalEndTimeSec);
        v("cancel_time_sec", CancelTimeSec), v("current_time_sec", CurrentTimeSec);
        v("owner_claim_sec", OwnerClaimSec), v("winner_claim_sec", WinnerClaimSec), v("has_started", HasStarted);
        v("has_ended", HasEnded), v("can_bid", CanBid), v("can_claim", CanClaim), v("can_cancel", CanCancel);
    }
};
struct Auctions {
    std::vector<Auction> List;
    QString Cursor;
    template <class V> void Fields(V& v) { v("auctions", List), v("cursor", Cursor); }
};
// The auction after what was done to it.
struct AuctionResult {
    MetaGame::Auction Auction;
    template <class V> void Fields(V& v) { v("auction", Auction); }
};
struct AuctionQuery {
    QString Query;  // "active"
    std::vector<QString> Sort;
    qint32 Limit = 0;
    QString Cursor;
    template <class V> void Fields(V& v) { v("query", Query), v("sort", Sort), v("limit", Limit), v("cursor", Cursor); }
};
struct AuctionCreate {
    QString TemplateId, ConditionId;
    std::vector<QString> InstanceIds;
    qint64 StartTimeSec = 0;
    template <class V> void Fields(V& v) {
        v("template_id", TemplateId), v("condition_id", ConditionId), v("instance_ids", InstanceIds);
        v("start_time_sec", StartTimeSec);
    }
};
struct AuctionBid {
    QString Id, Version;
    OrderedMap<QString, qint64> Currencies;
    template <class V> void Fields(V& v) { v("id", Id), v("version", Version), v("currencies", Currencies); }
};

struct Tutorial {
    QString Id, State;  // "completed" after the last step
    qint32 Current = 0;
    template <class V> void Fields(V& v) { v("id", Id), v("state", State), v("current", Current); }
    bool IsCompleted() const { return State == "completed"; }
};
struct Tutorials {
    OrderedMap<QString, Tutorial> ById;
    template <class V> void Fields(V& v) { v("tutorials", ById); }
};
struct TutorialUpdate {
    QString Id;
    qint32 Step = 0;
    template <class V> void Fields(V& v) { v("id", Id), v("step", Step); }
};

}  // namespace MetaGame

// What the server sends of followed auctions. Its numbers travel as texts.
namespace StreamType {

struct AuctionBidAmount {
    std::optional<OrderedMap<QString, QString>> Currencies;
    template <class V> void Fields(V& v) { v("currencies", Currencies, OmitNull); }
};
struct AuctionBid {
    QString UserId;
    std::optional<AuctionBidAmount> Bid;
    QString CreateTimeSec;
    template <class V> void Fields(V& v) {
        v("user_id", UserId, OmitNull), v("bid", Bid, OmitNull), v("create_time_sec", CreateTimeSec, OmitNull);
    }
};
struct StreamAuctionData {
    QString Id, Version;
    std::optional<AuctionBid> Bid;
    std::optional<AuctionBidAmount> BidNext;
    QString ExtensionRemainingSec, UpdateTimeSec, EndTimeSec, CurrentTimeSec;
    template <class V> void Fields(V& v) {
        v("id", Id, OmitNull), v("version", Version, OmitNull), v("bid", Bid, OmitNull),
            v("bid_next", BidNext, OmitNull);
        v("extension_remaining_sec", ExtensionRemainingSec, OmitNull), v("update_time_sec", UpdateTimeSec, OmitNull);
        v("end_time_sec", EndTimeSec, OmitNull), v("current_time_sec", CurrentTimeSec, OmitNull);
    }
};

}  // namespace StreamType
