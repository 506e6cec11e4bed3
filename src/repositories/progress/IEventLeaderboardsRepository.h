// The leaderboards of the timed events: "leaderboard_1" of the day, "leaderboard_2" of the week.
#pragma once

#include "task.h"

#include <QString>
#include <memory>
#include <optional>

struct EventLeaderboard;
namespace MetaGame {
struct EventLeaderboard;
}

// Each gives nothing when the server refuses.
class IEventLeaderboardsRepository {
public:
    using Board = std::shared_ptr<EventLeaderboard>;           // the state's own
    using Answer = std::optional<MetaGame::EventLeaderboard>;  // the server's, not yet in the state

    virtual ~IEventLeaderboardsRepository() = default;
    virtual Task<Board> GetLeaderboardByID(QString leaderboardID) = 0;
    virtual Task<> UpdateLeaderboard(QString leaderboardID) = 0;
    virtual Task<Answer> SubmitLeaderboardScore(QString leaderboardID, int score, int subScore) = 0;
    virtual Task<Board> ClaimLeaderboardReward(QString leaderboardID) = 0;
    // With more rivals, or with other scores. For development.
    virtual Task<Answer> Debug_FillLeaderboard(QString leaderboardID) = 0;
    virtual Task<Answer> Debug_FillRandomLeaderboardScores(QString leaderboardID) = 0;
    virtual Task<Board> RerollLeaderboard(QString leaderboardID) = 0;  // joins its next cohort
};
