// The one match that the player is watching or playing: clock, events, both teams and what waits for the server.
#pragma once

#include "ServerMatches.h"
#include "clubs/ClubState.h"
#include "fixtures/Fixture.h"
#include "fixtures/Match.h"

struct MatchLineupPlayer {
    Reactive<int> PlayerInstanceId;
    Reactive<int> Position;  // the slot: 0 the goalkeeper, up to 10 on the pitch, then the bench
    std::shared_ptr<::Player> Player;
    Reactive<float> Rating, Condition;
    Reactive<int> RedCards, YellowCards;
    Reactive<bool> Injured;

    FIELDS(PlayerInstanceId, Position, Player, Rating, Condition, RedCards, YellowCards, Injured)
};

struct MatchSquad {
    QString SquadId, ClubId, WorldId;
    Reactive<QString> Formation;
    Reactive<ServerTypes::Tactics> Tactics;
    ReactiveSerialisableCollection<std::shared_ptr<MatchLineupPlayer>> Lineup;  // by slot
    ::Roles Roles;
    ::Validation Validation;

    bool IsCaptain(int playerId) const { return Roles.Captain == playerId; }
    std::vector<int> GetLineUpPlayerIDs() const;

    FIELDS(SquadId, ClubId, WorldId, Formation, Tactics, Lineup, Roles, Validation)
};

struct MatchTeamData {
    enum class MatchStats {
        Goals,
        Shots,
        ShotsOnTarget,
        Possession,
        Passes,
        Fouls,
        YellowCards,
        RedCards,
        Corners,
        Tackles,
        Saves
    };

    QString userUid, clubUid;
    Reactive<bool> connected;  // its manager watches
    MatchSquad squad;
    Reactive<int> subsRemaining;
    ReactiveSerialisableDictionary<MatchStats, Reactive<int>> matchStats;  // one counter for each
    Reactive<float> lastPossession = 50;                                   // in percent
    Reactive<int> goals, penaltyShootoutScore;

    MatchTeamData() { FillStatsDict(); }
    // As before a match. A team is refilled in place: another one in its stead would lose who watches the counters.
    void Reset();
    void FillStatsDict();  // every counter is there and at 0

    FIELDS(userUid, clubUid, connected, squad, subsRemaining, matchStats, lastPossession, goals, penaltyShootoutScore)
};

// Changes that are shown already and wait for the server's answer.
struct PendingLineupChange {
    bool isHomeTeam = false;
    int lineupIndexOff = 0, lineupIndexOn = 0;

    FIELDS(isHomeTeam, lineupIndexOff, lineupIndexOn)
};
struct PendingRoleChange {
    bool isHomeTeam = false;
    int previousPlayerId = 0, playerId = 0;
    TacticsInstructionRole role = TacticsInstructionRole::NONE;

    FIELDS(isHomeTeam, previousPlayerId, playerId, role)
};
struct PendingInstructionChange {
    bool isHomeTeam = false;
    QString previousInstruction, newInstruction;
    TacticsInstructionType type = TacticsInstructionType::tackling;

    FIELDS(isHomeTeam, previousInstruction, newInstruction, type)
};
// Waits for nothing: a formation is changed at once.
struct PendingFormationChange {
    bool isHomeTeam = false;
    QString formation;
};

struct MatchStateData : BaseData {
    enum class MatchMode { PlayMatch, EventMatch, WatchHighlights };
    enum class Connection { NotConnected, Connected };
    enum class MatchStatus {
        NotStarted,
        CountdownToKickOff,
        InProgress,
        HalfTime,
        PlayingHighlight,
        FullTime,
        PenaltyShootout,
        FinishedPenalties,
        Done,
        TacticsPause
    };
    enum class TacticsPauseStateEnum { NotPaused, Requested, Scheduled, Paused };

    MatchMode Mode = MatchMode::PlayMatch;
    QString EventLeaderboardID;
    std::shared_ptr<::Fixture> Fixture = std::make_shared<::Fixture>();  // the same object as in the fixture state
    MatchTeamData HomeTeam, AwayTeam;
    Reactive<int> CountdownSeconds;
    float CurrentMatchTimeInMins = 0;                                                        // the match clock
    float MatchMinutesPerSecond = 0, MatchTimeInMins = 0, MatchDuration = 0, TickRate = 0;   // as the server starts it
    Reactive<int> HalfTimeCountdown, HalfTimeMaxCountdown = 30, TacticsPauseCountdown = 30;  // in seconds
    Reactive<Connection> ConnectionStatus;
    Reactive<bool> Initialized;           // the match can be shown
    Reactive<bool> StateUpToDate;         // all events so far have come
    Reactive<bool> IsPaused;              // a highlight plays
    Reactive<float> LatestHighlightTime;  // its length in seconds
    Reactive<bool> AwaitingTacticalChange;
    std::optional<::PendingLineupChange> PendingLineupChange;
    std::optional<::PendingRoleChange> PendingRoleChange;
    std::optional<::PendingInstructionChange> PendingInstructionChange;
    Reactive<MatchStatus> CurrentMatchStatus;
    ReactiveSerialisableCollection<ServerTypes::Matchevent> MatchEvents;
    QString MatchHandlerId;  // by which the match server knows it
    Reactive<qint64> Seed;
    Reactive<QString> LeaderboardId = QString("");
    Reactive<int> LeaderboardHomePoints, LeaderboardAwayPoints;
    Reactive<QString> TacticsPauseClubID;  // who called the pause
    Reactive<int> UsersRemainingPauses;
    Reactive<TacticsPauseStateEnum> TacticsPauseState;

    bool IsOver() const {
        const MatchStatus now = CurrentMatchStatus;
        return now == MatchStatus::FullTime || now == MatchStatus::FinishedPenalties || now == MatchStatus::Done;
    }

    FIELDS(Saving, Mode, EventLeaderboardID, Fixture, HomeTeam, AwayTeam, CountdownSeconds, CurrentMatchTimeInMins,
           MatchMinutesPerSecond, MatchTimeInMins, MatchDuration, TickRate, HalfTimeCountdown, HalfTimeMaxCountdown,
           TacticsPauseCountdown, ConnectionStatus, Initialized, StateUpToDate, IsPaused, LatestHighlightTime,
           AwaitingTacticalChange, PendingLineupChange, PendingRoleChange, PendingInstructionChange, CurrentMatchStatus,
           MatchEvents, MatchHandlerId, Seed, LeaderboardId, LeaderboardHomePoints, LeaderboardAwayPoints,
           TacticsPauseClubID, UsersRemainingPauses, TacticsPauseState)
};

class MatchState : public State<MatchStateData> {
public:
    // Makes ready for a new match. How it is played, the pauses and the leaderboard stay until the next one sets them.
    void ResetData() override;
    void AddFixture(std::shared_ptr<Fixture> fixture) { data.Fixture = std::move(fixture); }
};
