/*
 * Writes a server leaderboard into the state's board of the same id and returns that board. The
 * static helpers first turn available rewards, scores and reward tiers into the game's types.
 * Plain fields are overwritten each time, while the single reward, the scores and the tiers keep
 * their old value when the reply has none.
 */
#include "progress/EventLeaderboardDataMapper.h"

static AvailableRewards MapAvailableRewards(const std::optional<MetaGame::AvailableRewards>& from) {
    AvailableRewards rewards;
    // Without rewards or their guaranteed part the result is empty, not missing.
    if (!from || !from->Guaranteed) return rewards;
    // Of each count only Min is kept, so the board names the least a player gets.
    for (const auto& [id, count] : from->Guaranteed->Items) rewards.Guaranteed.Items.Set(id, count.Min);
    for (const auto& [id, count] : from->Guaranteed->Currencies) rewards.Guaranteed.Currencies.Set(id, count.Min);
    return rewards;
}

static std::vector<EventLeaderboardScore> MapScores(const std::vector<MetaGame::LeaderboardScore>& from) {
    std::vector<EventLeaderboardScore> scores;
    for (const auto& s : from)
        scores.push_back(
            {s.Id, s.Username, s.DisplayName, s.CreateTimeSec, s.UpdateTimeSec, s.Rank, s.Score, s.NumScores});
    return scores;
}

static OrderedMap<QString, EventLeaderboardRewardTiers> MapRewardTiers(
    const OrderedMap<QString, MetaGame::LeaderboardRewardTiers>& from) {
    OrderedMap<QString, EventLeaderboardRewardTiers> groups;
    for (const auto& [key, tiers] : from) {
        EventLeaderboardRewardTiers group;
        for (const auto& tier : tiers.List)
            group.RewardTiers.push_back(
                {tier.Name, tier.RankMax, tier.RankMin, MapAvailableRewards(tier.Reward), tier.TierChange});
        groups.Set(key, group);
    }
    return groups;
}

std::shared_ptr<EventLeaderboard> EventLeaderboardDataMapper::Populate(const MetaGame::EventLeaderboard& from) {
    // The board is filled in place, so whoever holds this pointer sees the new values. The state
    // has to give one for each id, a new one included.
    auto board = state.GetLeaderboardById(from.Id);
    board->name = from.Name;
    board->description = from.Description;
    board->category = from.Category;
    board->ascending = from.Ascending;
    board->operatorName = from.Operator;
    board->tier = from.Tier;
    board->startTimeSec = from.StartTimeSec;
    board->endTimeSec = from.EndTimeSec;
    board->expiryTimeSec = from.ExpiryTimeSec;
    // Unlike the reward below, these are replaced even when the reply has none: they then become
    // empty.
    board->availableRewards = MapAvailableRewards(from.Rewards);
    board->claimTimeSec = from.ClaimTimeSec;
    if (from.Reward) board->reward = std::make_shared<Reward>(from.Reward->Items, from.Reward->Currencies);
    board->count = from.Count;
    board->maxCount = from.MaxCount;
    board->maxNumScore = from.MaxNumScore;
    if (from.Scores) board->scores = ToReactiveSerialisableCollection(MapScores(*from.Scores));
    board->isActive = from.IsActive;
    board->canClaim = from.CanClaim;
    board->canRoll = from.CanRoll;
    board->currentTimeSec = from.CurrentTimeSec;
    board->cohortId = from.CohortId;
    board->backingId = from.BackingId;
    if (from.RewardTiers) board->rewardTiers = ReactiveSerialisableDictionary(MapRewardTiers(*from.RewardTiers));
    board->additionalProperties = ReactiveSerialisableDictionary(from.AdditionalProperties);
    return board;
}
