// What the game and the server tell each other while a live match is played. A message is an op code and a JSON text,
// whose keys are the fields' own names with all their quirks.
#pragma once

#include "ServerMatches.h"

namespace ServerTypes {

// Code 12 means one thing on the way to the game and another on the way to the server.
NAMED_ENUM(OpCode, qint32, COUNTDOWN_TO_KICKOFF = 0, START = 1, UPDATE = 2, ALL_UPDATES = 3, TACTIC_LINEUP = 40,
           TACTIC_FORMATION = 41, TACTIC_ROLE = 42, TACTIC_INSTRUCTION = 43, TACTIC_CHANGE_COMPLETE = 49, DONE = 5,
           HALF_TIME = 6, STATS_UPDATE = 7, STATS_ALL = 8, HIGHLIGHT = 9, PENALTY_SHOOTOUT = 10,
           TACTICS_PAUSE_TICK = 12, TACTICS_PAUSE_REQUEST = 12, TACTICS_PAUSE_RESPONSE = 13);

template <class Message> struct MatchMessage {
    static Message Parse(const QByteArray& json) { return FromJsonText<Message>(json); }
    QByteArray ToJson() const { return ToJsonText(static_cast<const Message&>(*this)); }
};

// From the server.

struct CountdownMessage : MatchMessage<CountdownMessage> {
    qint32 countdownTicks = 0;
    bool finished = false;
    FIELDS(countdownTicks, finished)
};

struct StartMessage : MatchMessage<StartMessage> {
    float matchMinutesPerSecond = 0, matchTimeInMins = 0, matchDuration = 0, tickRate = 0;
    LiveMatchTeams matchData;
    QString homeTeamUID, awayTeamUID;
    qint32 homeSubsRemaining = 0, awaySubsRemaining = 0, homeTacticsPausesRemaining = 0, awayTacticsPausesRemaining = 0;
    qint64 seed = 0;
    FIELDS(matchMinutesPerSecond, matchTimeInMins, matchDuration, tickRate, matchData, homeTeamUID, awayTeamUID,
           homeSubsRemaining, awaySubsRemaining, homeTacticsPausesRemaining, awayTacticsPausesRemaining, seed)
};

enum class HighlightType : qint32 {
    GOAL,
    MISS,
    SAVE,
    SUB,
    FREEKICK,
    YC,
    RC,
    PENALTY_SCORE,
    PENALTY_SAVE,
    PENALTY_MISS
};

struct Highlight {
    HighlightType hightlightType = HighlightType::GOAL;
    qint32 highlightId = 0, highlightTime = 0;
    FIELDS(hightlightType, highlightId, highlightTime)
};

struct MatchEventWrapper {
    Matchevent matchEvent;
    std::optional<Highlight> highlight;
    FIELDS(matchEvent, highlight)
};

// The events since the last update, or all so far.
struct UpdateMessage : MatchMessage<UpdateMessage> {
    std::vector<MatchEventWrapper> matchEvents;
    float currentMatchTime = 0, matchMinutesPerSecond = 0;
    FIELDS(matchEvents, currentMatchTime, matchMinutesPerSecond)
};

enum class ReportSaveStatus : qint32 { NOT_SAVED, SAVING, SAVED, FAILED, SKIPPED };

struct DoneMessage : MatchMessage<DoneMessage> {
    bool saveResult = false;
    qint32 reportSaveStatus = 0;  // a ReportSaveStatus
    QString saveMessage = "";     // for the player
    QString LeaderboardId;        // of an event's match
    qint32 LeaderboardHomePoints = 0, LeaderboardAwayPoints = 0;
    FIELDS(saveResult, reportSaveStatus, saveMessage, LeaderboardId, LeaderboardHomePoints, LeaderboardAwayPoints)
};

struct HalfTimeMessage : MatchMessage<HalfTimeMessage> {
    qint32 halfTimeTicks = 0;
    bool finished = false;
    FIELDS(halfTimeTicks, finished)
};

// The home team's statistics, then the away team's.
struct StatsMessage : MatchMessage<StatsMessage> {
    std::vector<std::vector<TeamStat>> stats;
    FIELDS(stats)
};

struct HighlightMessage : MatchMessage<HighlightMessage> {
    Highlight highlight;
    bool playing = false;
    FIELDS(highlight, playing)
};

struct TacticsPauseMessage : MatchMessage<TacticsPauseMessage> {
    qint32 ticks = 0;
    QString clubId;  // who called the pause
    bool finished = false;
    FIELDS(ticks, clubId, finished)
};

struct TacticsPauseResponseMessage : MatchMessage<TacticsPauseResponseMessage> {
    bool success = false;
    QString message;  // why not
    std::optional<qint32> pausesRemaining;
    FIELDS(success, message, pausesRemaining)
};

// The answer to every change that the game asks for.
struct TacticsResponseMessage : MatchMessage<TacticsResponseMessage> {
    bool sucess = false;
    QString message;  // why not
    std::optional<qint32> subsRemaining;
    FIELDS(sucess, message, subsRemaining)
};

// From the game.

// Places in the line-up: 0 to 10 play, 11 to 15 are the substitutes.
struct SubMessage : MatchMessage<SubMessage> {
    qint32 playerOff = 0, playerOn = 0;
    FIELDS(playerOff, playerOn)
};

struct FormationMessage : MatchMessage<FormationMessage> {
    QString formation;
    FIELDS(formation)
};

struct RoleMessage : MatchMessage<RoleMessage> {
    qint32 player = 0;  // his id
    QString role;
    FIELDS(player, role)
};

struct InstructionMessage : MatchMessage<InstructionMessage> {
    QString instruction, value;
    FIELDS(instruction, value)
};

struct TacticsPauseRequestMessage : MatchMessage<TacticsPauseRequestMessage> {
    QString clubId;  // who asks for the pause
    FIELDS(clubId)
};

// Ways into a match. Each asks for the id under which the game then joins it over a socket.

// "rpcJoinMatch": a fixture that is being played.
struct JoinMatchPayload {
    qint32 fixtureId = 0;
    FIELDS(fixtureId)
};

// "rpcJoinOrCreateMatch": any fixture. Length and pace 0 are the server's own.
struct JoinOrCreateMatchPayload {
    qint32 fixtureId = 0, tickRate = 0, matchDuration = 0, startMatchTime = 0;
    bool penaltiesForced = false;
    FIELDS(fixtureId, tickRate, matchDuration, startMatchTime, penaltiesForced)
};

// "rpcJoinMatchEvent": a match of a timed event.
struct JoinEventMatchPayload {
    QString eventLeaderboardId, homeClubUID, awayClubUID;
    qint32 startMatchTime = 0;
    bool fakeOpponent = false;
    FIELDS(eventLeaderboardId, homeClubUID, awayClubUID, startMatchTime, fakeOpponent)
};

struct MatchCreateReponse {
    QString matchId;
    FIELDS(matchId)
};

}  // namespace ServerTypes
