// The leaderboards of the timed events: who leads, what the ranks pay, and when it ends. Times are Unix seconds.
#pragma once

#include "core/BaseState.h"
#include "economy/Reward.h"
#include "fields.h"

struct EventLeaderboardScore {
    QString id;  // the user's
    QString userName, displayName;
    qint64 createTimeSec = 0, updateTimeSec = 0;
    qint64 rank = 0;  // 1 is first
    qint64 score = 0;
    qint64 numScores = 0;  // how often the user has scored

    FIELDS(id, userName, displayName, createTimeSec, updateTimeSec, rank, score, numScores)
};

// What a reward holds at least, by the ids of items and currencies.
struct AvailableRewardsContents {
    OrderedMap<QString, qint64> Items, Currencies;

    bool operator==(const AvailableRewardsContents&) const = default;
    FIELDS(Items, Currencies)
};
struct AvailableRewards {
    AvailableRewardsContents Guaranteed;

    bool operator==(const AvailableRewards&) const = default;
    FIELDS(Guaranteed)
};

struct EventLeaderboardRewardTier {
    QString name;
    int rankMax = 0, rankMin = 0;  // both included
    AvailableRewards availableRewards;
    int tierChange = 0;

    FIELDS(name, rankMax, rankMin, availableRewards, tierChange)
};
struct EventLeaderboardRewardTiers {
    std::vector<EventLeaderboardRewardTier> RewardTiers;

    FIELDS(RewardTiers)
};

struct EventLeaderboard {
    Reactive<QString> id, name, description, category;
    Reactive<bool> ascending;        // lower scores rank first
    Reactive<QString> operatorName;  // how the scores of a user are combined
    Reactive<int> tier;
    Reactive<qint64> startTimeSec, endTimeSec, expiryTimeSec;
    Reactive<AvailableRewards> availableRewards;
    Reactive<qint64> claimTimeSec;  // 0 until claimed
    Reactive<std::shared_ptr<Reward>> reward;
    Reactive<qint64> count, maxCount, maxNumScore;
    ReactiveSerialisableCollection<EventLeaderboardScore> scores;
    Reactive<bool> isActive, canClaim, canRoll;
    ReactiveDictionary<QString, json::value> matchmakerProperties;
    Reactive<qint64> currentTimeSec;  // the server's clock when it sent the board
    Reactive<QString> cohortId, backingId;
    ReactiveSerialisableDictionary<QString, EventLeaderboardRewardTiers> rewardTiers;
    ReactiveSerialisableDictionary<QString, QString> additionalProperties;

    FIELDS(id, name, description, category, ascending, operatorName, tier, startTimeSec, endTimeSec, expiryTimeSec,
           availableRewards, claimTimeSec, reward, count, maxCount, maxNumScore, scores, isActive, canClaim, canRoll,
           matchmakerProperties, currentTimeSec, cohortId, backingId, rewardTiers, additionalProperties)
};

struct EventLeaderboardsStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<EventLeaderboard>> leaderboards;

    FIELDS(Saving, leaderboards)
};

class EventLeaderboardsState : public State<EventLeaderboardsStateData> {
public:
    void ResetData() override {}  // the boards stay for the whole run

    // An unknown id gets a new, empty board, of which the observers of the list hear nothing.
    std::shared_ptr<EventLeaderboard> GetLeaderboardById(const QString& id);

    static int GetRank(const EventLeaderboard& board, const QString& userId);  // 0 without a score
    int GetRankById(const QString& leaderboardId, const QString& userId);
    // Nothing when no tier covers the rank.
    static std::optional<AvailableRewards> GetRewardsForRank(const EventLeaderboard& board, int rank);
    std::optional<AvailableRewards> GetRewardsForRank(const QString& leaderboardId, int rank);
};
