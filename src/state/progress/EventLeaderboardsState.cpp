/*
 * Finds leaderboards by id and reads from them a user's rank and what a rank pays. Asking by an
 * unknown id stores an empty board, so even a question can lengthen the list.
 */
#include "progress/EventLeaderboardsState.h"

#include "core/lists.h"

std::shared_ptr<EventLeaderboard> EventLeaderboardsState::GetLeaderboardById(const QString& id) {
    auto board = lists::FirstWith(data.leaderboards, &EventLeaderboard::id, id);
    if (board) return board;
    board = std::make_shared<EventLeaderboard>();
    board->id = id;
    data.leaderboards.Edit([&](auto& boards) { boards.push_back(board); });
    return board;
}

int EventLeaderboardsState::GetRank(const EventLeaderboard& board, const QString& userId) {
    for (const auto& score : board.scores)
        if (score.id == userId) return static_cast<int>(score.rank);
    return 0;
}

int EventLeaderboardsState::GetRankById(const QString& leaderboardId, const QString& userId) {
    return GetRank(*GetLeaderboardById(leaderboardId), userId);
}

std::optional<AvailableRewards> EventLeaderboardsState::GetRewardsForRank(const EventLeaderboard& board, int rank) {
    // The first tier that fits wins, so order decides where tiers overlap. With tiers 1 to 3 and 4
    // to 10, rank 4 gets the second and rank 11 nothing.
    for (const auto& [group, tiers] : board.rewardTiers)
        for (const auto& tier : tiers.RewardTiers)
            if (tier.rankMin <= rank && rank <= tier.rankMax) return tier.availableRewards;
    return std::nullopt;
}

std::optional<AvailableRewards> EventLeaderboardsState::GetRewardsForRank(const QString& leaderboardId, int rank) {
    return GetRewardsForRank(*GetLeaderboardById(leaderboardId), rank);
}
