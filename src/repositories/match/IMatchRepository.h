// The live match: joining and leaving it, and what the player changes while it is played. MatchStateData shows how it
// goes.
#pragma once

#include "match/MatchState.h"
#include "task.h"

namespace Helpers {
enum class TacticsUsage;
}
namespace ServerTypes {
struct MatchEventWrapper;
}

class IMatchRepository {
public:
    using MatchMode = MatchStateData::MatchMode;
    using LineupCallback = std::function<void(const PendingLineupChange&)>;

    virtual ~IMatchRepository() = default;

    // Listens to the match's socket, from the start on.
    virtual void InitHandlers() = 0;

    // False when the match can't be joined, which the player has been told. Highlights join nothing: the match scene
    // sets them up.
    virtual Task<bool> GetAndJoinMatch(MatchMode matchMode, int fixtureId, bool anyMatch, int startMatchTime,
                                       bool penaltiesForced) = 0;
    virtual Task<bool> JoinEventMatch(QString eventLeaderboardID, QString homeClubID, QString awayClubID,
                                      int startMatchTime, bool fakeOpponent) = 0;
    // After a lost connection. A failure leads back to the game scene.
    virtual Task<bool> ReconnectToMatch(MatchMode mode, int fixtureId) = 0;
    // Also brings up to date what the match has changed.
    virtual Task<> LeaveMatch() = 0;
    // A match that is over, to be played again from its report.
    virtual Task<> SetupHighlights() = 0;

    // Each change shows at once (Apply...) and is then sent (Request...). What the server refuses is put back.
    virtual void ApplyLineupChangeToState(PendingLineupChange change, LineupCallback onSuccess) = 0;
    virtual void ApplyRoleChangeToState(const PendingRoleChange& change) = 0;
    virtual void ApplyInstructionChangeToState(const PendingInstructionChange& change) = 0;
    virtual void ApplyFormationChangeToState(const PendingFormationChange& change) = 0;
    virtual Task<> RequestSubstitution(int lineupIndexOff, int lineupIndexOn) = 0;  // places in the line-up
    virtual Task<> RequestRoleChange(int playerId, QString role) = 0;
    virtual Task<> RequestInstructionChange(QString instruction, QString value) = 0;
    virtual Task<> RequestFormationChange(QString formation) = 0;
    virtual Task<> RequestTacticsPause(QString clubId) = 0;

    // The reason is for the player to read.
    virtual bool PositionsCanSwap(QString& failureReason, const QString& clubID, int playerAID, int playerBID,
                                  Helpers::TacticsUsage playerATacticsArea, Helpers::TacticsUsage playerBTacticsArea,
                                  bool playerASubbedOff, bool playerBSubbedOff, bool playerASentOff,
                                  bool playerBSentOff) = 0;
    virtual bool IsLineupValid(const QString& clubID, QString& reason) = 0;

    // The match stands still while one of the new events has its highlight. Old ones only fill the history.
    virtual void AddMatchEvents(std::vector<ServerTypes::MatchEventWrapper> matchevents, bool historicEvents) = 0;
};
