// The leaderboards of the timed events.
#pragma once

#include "MetaGameSystems.h"

// Each call gives the leaderboard as it stands afterwards, or none when the server refuses.
class IEventLeaderboardService {
public:
    using Result = Task<std::optional<MetaGame::EventLeaderboard>>;

    virtual ~IEventLeaderboardService() = default;
    virtual Result GetLeaderboardByID(QString leaderboardID) = 0;
    virtual Result SubmitLeaderboardScore(QString leaderboardID, int score, int subScore) = 0;
    virtual Result ClaimLeaderboardReward(QString leaderboardID) = 0;
    // With more rivals, or with other scores. For development.
    virtual Result Debug_FillLeaderboard(QString leaderboardID) = 0;
    virtual Result Debug_FillRandomLeaderboardScores(QString leaderboardID) = 0;
    virtual Result RerollLeaderboard(QString leaderboardID) = 0;  // joins its next cohort
};

class EventLeaderboardService : public IEventLeaderboardService, public TaskOwner {
public:
    EventLeaderboardService(IEventLeaderboardsSystem& leaderboards, IEconomySystem& economy);
    Result GetLeaderboardByID(QString leaderboardID) override;
    Result SubmitLeaderboardScore(QString leaderboardID, int score, int subScore) override;
    Result ClaimLeaderboardReward(QString leaderboardID) override;
    Result Debug_FillLeaderboard(QString leaderboardID) override;
    Result Debug_FillRandomLeaderboardScores(QString leaderboardID) override;
    Result RerollLeaderboard(QString leaderboardID) override;

private:
    IEventLeaderboardsSystem& leaderboards;
    IEconomySystem& economy;
    Subscription changes;
};
