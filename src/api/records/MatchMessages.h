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
    template <class V> void Fields(V& v) { v("countdownTicks", countdownTicks), v("finished", finished); }
};

struct StartMessage : MatchMessage<StartMessage> {
    float matchMinutesPerSecond = 0, matchTimeInMins = 0, matchDuration = 0, tickRate = 0;
    LiveMatchTeams matchData;
    QString homeTeamUID, awayTeamUID;
    qint32 homeSubsRemaining = 0, awaySubsRemaining = 0, homeTacticsPausesRemaining = 0, awayTacticsPausesRemaining = 0;
    qint64 seed = 0;
    template <class V> void Fields(V& v) {
        v("matchMinutesPerSecond", matchMinutesPerSecond), v("matchTimeInMins", matchTimeInMins),
            v("matchDuration", matchDuration), v("tickRate", tickRate), v("matchData", matchData),
            v("homeTeamUID", homeTeamUID), v("awayTeamUID", awayTeamUID), v("homeSubsRemaining", homeSubsRemaining),
            v("awaySubsRemaining", awaySubsRemaining), v("homeTacticsPausesRemaining", homeTacticsPausesRemaining),
            v("awayTacticsPausesRemaining", awayTacticsPausesRemaining), v("seed", seed);
    }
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
    template <class V> void Fields(V& v) {
        v("hightlightType", hightlightType), v("highlightId", highlightId), v("highlightTime", highlightTime);
    }
};

struct MatchEventWrapper {
    Matchevent matchEvent;
    std::optional<Highlight> highlight;
    template <class V> void Fields(V& v) { v("matchEvent", matchEvent), v("highlight", highlight); }
};

// The events since the last update, or all so far.
struct UpdateMessage : MatchMessage<UpdateMessage> {
    std::vector<MatchEventWrapper> matchEvents;
    float currentMatchTime = 0, matchMinutesPerSecond = 0;
    template <class V> void Fields(V& v) {
        v("matchEvents", matchEvents), v("currentMatchTime", currentMatchTime),
            v("matchMinutesPerSecond", matchMinutesPerSecond);
    }
};

enum class ReportSaveStatus : qint32 { NOT_SAVED, SAVING, SAVED, FAILED, SKIPPED };

struct DoneMessage : MatchMessage<DoneMessage> {
    bool saveResult = false;
    qint32 reportSaveStatus = 0;  // a ReportSaveStatus
    QString saveMessage = "";     // for the player
    QString LeaderboardId;        // of an event's match
    qint32 LeaderboardHomePoints = 0, LeaderboardAwayPoints = 0;
    template <class V> void Fields(V& v) {
        v("saveResult", saveResult), v("reportSaveStatus", reportSaveStatus), v("saveMessage", saveMessage),
            v("LeaderboardId", LeaderboardId), v("LeaderboardHomePoints", LeaderboardHomePoints),
            v("LeaderboardAwayPoints", LeaderboardAwayPoints);
    }
};

struct HalfTimeMessage : MatchMessage<HalfTimeMessage> {
    qint32 halfTimeTicks = 0;
    bool finished = false;
    template <class V> void Fields(V& v) { v("halfTimeTicks", halfTimeTicks), v("finished", finished); }
};

// The home team's statistics, then the away team's.
struct StatsMessage : MatchMessage<StatsMessage> {
    std::vector<std::vector<TeamStat>> stats;
    template <class V> void Fields(V& v) { v("stats", stats); }
};

struct HighlightMessage : MatchMessage<HighlightMessage> {
    Highlight highlight;
    bool playing = false;
    template <class V> void Fields(V& v) { v("highlight", highlight), v("playing", playing); }
};

struct TacticsPauseMessage : MatchMessage<TacticsPauseMessage> {
    qint32 ticks = 0;
    QString clubId;  // who called the pause
    bool finished = false;
    template <class V> void Fields(V& v) { v("ticks", ticks), v("clubId", clubId), v("finished", finished); }
};

struct TacticsPauseResponseMessage : MatchMessage<TacticsPauseResponseMessage> {
    bool success = false;
    QString message;  // why not
    std::optional<qint32> pausesRemaining;
    template <class V> void Fields(V& v) {
        v("success", success), v("message", message), v("pausesRemaining", pausesRemaining);
    }
};

// The answer to every change that the game asks for.
struct TacticsResponseMessage : MatchMessage<TacticsResponseMessage> {
    bool sucess = false;
    QString message;  // why not
    std::optional<qint32> subsRemaining;
    template <class V> void Fields(V& v) {
        v("sucess", sucess), v("message", message), v("subsRemaining", subsRemaining);
    }
};

// From the game.

// Places in the line-up: 0 to 10 play, 11 to 15 are the substitutes.
struct SubMessage : MatchMessage<SubMessage> {
    qint32 playerOff = 0, playerOn = 0;
    template <class V> void Fields(V& v) { v("playerOff", playerOff), v("playerOn", playerOn); }
};

struct FormationMessage : MatchMessage<FormationMessage> {
    QString formation;
    template <class V> void Fields(V& v) { v("formation", formation); }
};

struct RoleMessage : MatchMessage<RoleMessage> {
    qint32 player = 0;  // his id
    QString role;
    template <class V> void Fields(V& v) { v("player", player), v("role", role); }
};

struct InstructionMessage : MatchMessage<InstructionMessage> {
    QString instruction, value;
    template <class V> void Fields(V& v) { v("instruction", instruction), v("value", value); }
};

struct TacticsPauseRequestMessage : MatchMessage<TacticsPauseRequestMessage> {
    QString clubId;  // who asks for the pause
    template <class V> void Fields(V& v) { v("clubId", clubId); }
};

// Ways into a match. Each asks for the id under which the game then joins it over a socket.

// "rpcJoinMatch": a fixture that is being played.
struct JoinMatchPayload {
    qint32 fixtureId = 0;
    template <class V> void Fields(V& v) { v("fixtureId", fixtureId); }
};

// "rpcJoinOrCreateMatch": any fixture. Length and pace 0 are the server's own.
struct JoinOrCreateMatchPayload {
    qint32 fixtureId = 0, tickRate = 0, matchDuration = 0, startMatchTime = 0;
    bool penaltiesForced = false;
    template <class V> void Fields(V& v) {
        v("fixtureId", fixtureId), v("tickRate", tickRate), v("matchDuration", matchDuration),
            v("startMatchTime", startMatchTime), v("penaltiesForced", penaltiesForced);
    }
};

// "rpcJoinMatchEvent": a match of a timed event.
struct JoinEventMatchPayload {
    QString eventLeaderboardId, homeClubUID, awayClubUID;
    qint32 startMatchTime = 0;
    bool fakeOpponent = false;
    template <class V> void Fields(V& v) {
        v("eventLeaderboardId", eventLeaderboardId), v("homeClubUID", homeClubUID), v("awayClubUID", awayClubUID),
            v("startMatchTime", startMatchTime), v("fakeOpponent", fakeOpponent);
    }
};

struct MatchCreateReponse {
    QString matchId;
    template <class V> void Fields(V& v) { v("matchId", matchId); }
};

}  // namespace ServerTypes
