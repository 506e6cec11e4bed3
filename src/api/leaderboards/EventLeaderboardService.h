// The leaderboards of the timed events.
#pragma once

#include "MetaGameSystems.h"

// Each call gives the leaderboard as it stands afterwards, or none when the server refuses.
class IEventLeaderboardService {
public:
    using Leaderboard = Task<std::optional<MetaGame::EventLeaderboard>>;

    virtual ~IEventLeaderboardService() = default;
    virtual Leaderboard GetLeaderboardByID(QString leaderboardID) = 0;
    virtual Leaderboard SubmitLeaderboardScore(QString leaderboardID, int score, int subScore) = 0;
    virtual Leaderboard ClaimLeaderboardReward(QString leaderboardID) = 0;
    // With more rivals, or with other scores. For development.
    virtual Leaderboard Debug_FillLeaderboard(QString leaderboardID) = 0;
    virtual Leaderboard Debug_FillRandomLeaderboardScores(QString leaderboardID) = 0;
    virtual Leaderboard RerollLeaderboard(QString leaderboardID) = 0;  // joins its next cohort
};

class EventLeaderboardService : public IEventLeaderboardService, public TaskOwner {
public:
    EventLeaderboardService(IEventLeaderboardsSystem& leaderboards, IEconomySystem& economy);
    Leaderboard GetLeaderboardByID(QString leaderboardID) override;
    Leaderboard SubmitLeaderboardScore(QString leaderboardID, int score, int subScore) override;
    Leaderboard ClaimLeaderboardReward(QString leaderboardID) override;
    Leaderboard Debug_FillLeaderboard(QString leaderboardID) override;
    Leaderboard Debug_FillRandomLeaderboardScores(QString leaderboardID) override;
    Leaderboard RerollLeaderboard(QString leaderboardID) override;

private:
    IEventLeaderboardsSystem& leaderboards;
    IEconomySystem& economy;
    Subscription changes;
};
