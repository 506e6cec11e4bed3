/*
 * Passes leaderboard calls on to the event leaderboards system and turns a refusal into no
 * leaderboard. Claiming a reward does one thing more: it brings the wallet up to date.
 */
#include "leaderboards/EventLeaderboardService.h"

#include "Replies.h"

using Result = IEventLeaderboardService::Result;

// The subscription is kept in a member, so it belongs to the service and not to this constructor's
// scope.
EventLeaderboardService::EventLeaderboardService(IEventLeaderboardsSystem& leaderboards, IEconomySystem& economy)
    : leaderboards(leaderboards),
      economy(economy),
      changes(leaderboards.Changed.Subscribe([] { EngineLog.Debug("The event leaderboards were updated."); })) {}

Result EventLeaderboardService::GetLeaderboardByID(QString leaderboardID) {
    return NoneIfRefused(leaderboards.GetEventLeaderboard(leaderboardID));
}

Result EventLeaderboardService::SubmitLeaderboardScore(QString leaderboardID, int score, int subScore) {
    return NoneIfRefused(leaderboards.UpdateEventLeaderboard(leaderboardID, score, subScore, ""));
}

Result EventLeaderboardService::ClaimLeaderboardReward(QString leaderboardID) {
    auto claimed = co_await NoneIfRefused(leaderboards.ClaimEventLeaderboard(leaderboardID));
    // A reward can change the balance, so the wallet is fetched again, but not after a refused
    // claim. The caller gets the leaderboard after this has finished.
    if (claimed) co_await LogFailure(economy.RefreshWallet());
    co_return std::move(claimed);
}

Result EventLeaderboardService::Debug_FillLeaderboard(QString leaderboardID) {
    return NoneIfRefused(leaderboards.DebugFill(leaderboardID, 16));
}

Result EventLeaderboardService::Debug_FillRandomLeaderboardScores(QString leaderboardID) {
    // Names the leaderboard and the bounds of the scores, 0 to 100.
    return NoneIfRefused(leaderboards.DebugRandomScores({.Id = leaderboardID, .Min = 0, .Max = 100}));
}

Result EventLeaderboardService::RerollLeaderboard(QString leaderboardID) {
    return NoneIfRefused(leaderboards.RollEventLeaderboard(leaderboardID));
}
