#include "season/LiveMatch.h"

#include "MatchMessages.h"
#include "calls/LiveOps.h"
#include "clubs/Clubs.h"
#include "log.h"
#include "prizes/Leaderboards.h"
#include "season/MatchDay.h"

using namespace ServerTypes;
using std::chrono::seconds;

// In ticks, one each second. With the usual highlights the whole takes as long as every other match.
static constexpr int halves = 240, halfTime = 30, pauseNotice = 15, pauseLength = 30;
static constexpr int pausesEach = 4, doorsOpen = 60, doorsClose = 3600;

template <class Message>
static void Send(World& world, const QString& match, OpCode code, const Message& message, const QString& channel) {
    Wire::Envelope envelope;
    envelope.MatchData = {match, qint64(code), message.ToJson(), {}};
    world.pushes.push_back({channel, ToJsonText(envelope)});
}

// Of matches on a world's shorter days.
static double PaceOf(const World& world) {
    return std::chrono::duration<double>(MatchLength(world)) / std::chrono::minutes(6);
}
// Half-time and pauses shrink less: nobody changes his team in a few seconds.
static int BreakTicks(int usual, double pace) { return int(std::ceil(usual * std::min(3 * pace, 1.0))); }

class LiveMatch {
public:
    LiveMatch(World& world, QString id, const ::Fixture& fixture, Script script, QString event = {})
        : id(std::move(id)),
          event(std::move(event)),
          fixture(fixture),
          match(std::move(script)),
          pace(PaceOf(world)),
          clubs{ClubId(world, fixture.home), ClubId(world, fixture.away)} {}

    QString Channel() const { return "match/" + id; }
    const QString& Event() const { return event; }  // empty for a match of the season
    const QString& Host() const { return clubs[0]; }
    const QString& Guest() const { return clubs[1]; }
    bool IsOver() const { return over; }
    void Join(Call& call);
    void Leave(Call& call);
    // Ends an event's match whose manager has left of his own accord: he has lost it. False for any other.
    bool Forfeit(Call& call);
    void Hear(Call& call, const Wire::MatchData& said);
    // Up to now; false once it is over and nobody can have missed that.
    bool Advance(World& world);
    // Nobody has heard what happened last.
    void TellAgain() {
        misled = guests;
        if (hasJustEnded) verdict.reset();
    }
    // Everything so far once more, for all who are here.
    void Repeat(World& world) { Report(world, 0, Channel()); }

private:
    template <class Message>
    void Tell(World& world, OpCode code, const Message& message, const QString& channel = {}) {
        Send(world, id, code, message, channel.isEmpty() ? Channel() : channel);
    }
    int Ticks(int usual) const { return int(std::ceil(usual * pace)); }
    double MinutesPerTick() const { return MatchSimulation::length / (halves * pace); }
    void MeetTeams(World& world);
    void Tick(World& world);
    void Report(World& world, std::size_t from, const QString& channel = {});
    void ReportNews(World& world);
    void Greet(World& world, const QString& newcomer);
    bool Save(World& world);
    void End(World& world, bool forfeited = false);
    QString Decide(Call& call, const Decision& decision);
    QString CallPause(Call& call, int side);
    void Keep(World& world);

    int SideOf(const QString& user) const { return user == clubs[0] ? 0 : user == clubs[1] ? 1 : -1; }
    // Counted in the script, which outlives a new start of the game.
    int PausesLeft(int side) const {
        return pausesEach - int(std::ranges::count_if(match.GetScript().decisions, [side](const Decision& decision) {
                   return decision.side == side && decision.instruction == "pause";
               }));
    }

    const QString id, event;
    const ::Fixture fixture;
    MatchSimulation match;
    const double pace;
    std::array<QString, 2> clubs;
    std::vector<QString> newcomers;
    QSet<QString> guests;       // the sessions of all who are here
    QSet<QString> managers[2];  // and those in which each club's manager is
    QSet<QString> misled;       // who doesn't know how a team stands by now
    int tick = -doorsOpen;      // 0 is the kick-off
    double clock = 0;           // in match minutes
    std::size_t reported = 0;
    int highlights = 0, rest = 0, pause = 0, untilPause = 0;  // ticks left
    int pausing = 0;
    bool shootOut = false, over = false;
    std::optional<DoneMessage> verdict;  // of an event's match, for whoever had lost the line at its end
    bool hasJustEnded = false;
};

void LiveMatch::Join(Call& call) {
    const auto& session = call.OnSocket().presence.SessionId;
    call.Listen(Channel());
    call.Listen(session);
    newcomers.push_back(session);
    guests.insert(session);
    // He may have taken over his club since the doors opened.
    clubs = {ClubId(call.world, fixture.home), ClubId(call.world, fixture.away)};
    const int side = SideOf(call.user);
    if (side < 0) return;
    managers[side].insert(session);
    Decide(call, {0, side, -1, -1, "manager", "here"});
}

// Who came back over another socket before this one was known to be gone is still here.
void LiveMatch::Leave(Call& call) {
    const int side = SideOf(call.user);
    const auto& session = call.OnSocket().presence.SessionId;
    guests.remove(session);
    misled.remove(session);
    if (!call.OnSocket().channels.remove(Channel()) || side < 0) return;
    managers[side].remove(session);
    if (managers[side].isEmpty()) Decide(call, {0, side, -1, -1, "manager", "away"});
}

bool LiveMatch::Forfeit(Call& call) {
    if (event.isEmpty() || call.user != clubs[0] || !managers[0].isEmpty()) return false;
    if (!over) {
        End(call.world, true);
        verdict.reset();  // he has gone; and should this not reach the disk, the match goes on
    }
    return true;
}

void LiveMatch::Greet(World& world, const QString& newcomer) {
    StartMessage start;
    start.matchTimeInMins = MatchSimulation::length;
    start.matchDuration = float(halves * pace);
    start.tickRate = 1;
    start.matchMinutesPerSecond = start.matchTimeInMins / start.matchDuration;
    start.seed = match.GetScript().seed;
    for (int side : {0, 1}) {
        auto& squad = side ? start.matchData.away : start.matchData.home;
        static_cast<SquadV2Base&>(squad) = match.SideOf(side).squad;
        squad.ClubId = clubs[side];
        std::vector<int> ids;
        for (int man = 0; man < lineupSize; ++man) {
            ids.push_back(match.SideOf(side).men[man].id);
            squad.Lineup[match.PlaceOf(side, man)] = {ids.back()};
        }
        for (const auto& player : PlayersByIds(world, ids)) squad.players.push_back(Describe(world, player));
    }
    start.homeTeamUID = clubs[0], start.awayTeamUID = clubs[1];
    start.homeSubsRemaining = match.SubstitutionsLeft(0), start.awaySubsRemaining = match.SubstitutionsLeft(1);
    start.homeTacticsPausesRemaining = PausesLeft(0), start.awayTacticsPausesRemaining = PausesLeft(1);
    Tell(world, OpCode::START, start, newcomer);
    if (shootOut) Tell(world, OpCode::PENALTY_SHOOTOUT, HalfTimeMessage(), newcomer);
    if (tick >= 0) Report(world, 0, newcomer);
    if (tick >= 0 && match.Events().size() > reported) misled.insert(newcomer);
    if (tick < 0) Tell(world, OpCode::COUNTDOWN_TO_KICKOFF, CountdownMessage{{}, -tick, false}, newcomer);
    // Before he sees the match: else he would take the first half's end for the second half.
    if (rest) Tell(world, OpCode::HALF_TIME, HalfTimeMessage{{}, rest, false}, newcomer);
}

static std::optional<Highlight> HighlightOf(MatchEventCategory what) {
    using enum MatchEventCategory;
    switch (what) {
        case CAT_EVENT_GOAL:
        case CAT_EVENT_OWNGOAL:
            return Highlight{HighlightType::GOAL, 0, 6};
        case CAT_EVENT_SAVED:
            return Highlight{HighlightType::SAVE, 0, 4};
        case CAT_EVENT_SUBMADE:
            return Highlight{HighlightType::SUB, 0, 3};
        case CAT_EVENT_PENALTY_GOAL:
            return Highlight{HighlightType::PENALTY_SCORE, 0, 5};
        case CAT_EVENT_PENALTY_SAVED:
            return Highlight{HighlightType::PENALTY_SAVE, 0, 5};
        case CAT_EVENT_PENALTY_MISSED1:
            return Highlight{HighlightType::PENALTY_MISS, 0, 5};
        default:
            return std::nullopt;
    }
}

// What has happened since, or for a newcomer everything, and how both teams stand. Players are named by the places that
// they have by now.
void LiveMatch::Report(World& world, std::size_t from, const QString& channel) {
    const bool all = !channel.isEmpty();
    UpdateMessage update;
    update.currentMatchTime = float(clock);
    update.matchMinutesPerSecond = float(MinutesPerTick());
    for (std::size_t i = from; i < (all ? reported : match.Events().size()); ++i) {
        auto event = match.Events()[i];
        for (std::size_t code = 0; code < event.Code.size(); ++code)
            event.Code[code] = match.PlaceOf(event.SideOf(code), event.Code[code]);
        auto highlight = HighlightOf(event.cat);
        if (highlight) {
            highlight->highlightId = int(i);
            highlight->highlightTime = Ticks(highlight->highlightTime);
            if (!all) highlights += highlight->highlightTime;
        }
        update.matchEvents.push_back({event, highlight});
    }
    Tell(world, all ? OpCode::ALL_UPDATES : OpCode::UPDATE, update, channel);

    StatsMessage stats;
    const auto overview = match.Overview();
    for (int side : {0, 1}) {
        auto team = overview.TeamStats[side];
        for (int man = 0; man < lineupSize; ++man)
            team.PlyStats[match.PlaceOf(side, man)] = overview.TeamStats[side].PlyStats[man];
        stats.stats.push_back({std::move(team)});
    }
    Tell(world, all ? OpCode::STATS_ALL : OpCode::STATS_UPDATE, stats, channel);
}

void LiveMatch::ReportNews(World& world) {
    Report(world, reported);
    reported = match.Events().size();
}

void LiveMatch::Tick(World& world) {
    if (++tick < 0) return Tell(world, OpCode::COUNTDOWN_TO_KICKOFF, CountdownMessage{{}, -tick, false});
    if (tick == 0) Tell(world, OpCode::COUNTDOWN_TO_KICKOFF, CountdownMessage{{}, 0, true});
    // A pause waits until half-time is over. Nothing cuts a highlight short.
    if (untilPause && !rest && --untilPause == 0) pause = BreakTicks(pauseLength, pace);
    if (highlights) {
        --highlights;
        return;
    }
    if (pause) {
        --pause;
        return Tell(world, OpCode::TACTICS_PAUSE_TICK, TacticsPauseMessage{{}, pause, clubs[pausing], pause == 0});
    }
    if (rest) {
        --rest;
        return Tell(world, OpCode::HALF_TIME, HalfTimeMessage{{}, rest, rest == 0});
    }
    // Before anything else happens: first the substitutions of the break, then how the teams stand.
    if (!misled.isEmpty() && match.Events().size() > reported) return ReportNews(world);
    for (const auto& guest : std::exchange(misled, {})) Greet(world, guest);
    const int before = match.Minute();
    if (before == MatchSimulation::length) {
        if (!shootOut && match.IsShootOut()) {
            shootOut = true;
            Tell(world, OpCode::PENALTY_SHOOTOUT, HalfTimeMessage());
        }
        match.Play();
    } else {
        clock = std::min(clock + MinutesPerTick(), double(MatchSimulation::length));
        while (match.Minute() < int(clock)) {
            match.Play();
            // Pauses from before a new start of the game come again: else the match would be that far ahead.
            for (const auto& decision : match.GetScript().decisions)
                if (decision.instruction == "pause" && decision.minute == match.Minute())
                    pausing = decision.side, untilPause = Ticks(pauseNotice);
            if (match.Minute() != MatchSimulation::length / 2) continue;
            clock = match.Minute();
            rest = BreakTicks(halfTime, pace);
        }
    }
    if (match.Events().size() > reported || match.Minute() / 5 > before / 5) ReportNews(world);
    if (match.IsOver()) End(world);
}

// False when that fails: then the world plays the match to its end once more, as if nobody had come.
bool LiveMatch::Save(World& world) {
    bool isSaved = true;
    world.db.Run("SAVEPOINT report");
    try {
        Finish(world, fixture, match);
    } catch (...) {
        Log.Error("A match wasn't saved: " + ::Describe(std::current_exception()));
        isSaved = false;
        world.db.Run("ROLLBACK TO report");
        world.db.Run("UPDATE live SET running = 0 WHERE fixture = ?", fixture.id);
    }
    world.db.Run("RELEASE report");
    return isSaved;
}

void LiveMatch::End(World& world, bool forfeited) {
    DoneMessage done;
    done.saveResult = !event.isEmpty() || Save(world);
    done.reportSaveStatus = qint32(done.saveResult ? ReportSaveStatus::SAVED : ReportSaveStatus::FAILED);
    if (!done.saveResult) done.saveMessage = "The match report could not be saved.";
    if (!event.isEmpty()) {
        const int difference =
            forfeited ? -1 : match.Goals(0) + match.Penalties(0) - match.Goals(1) - match.Penalties(1);
        done.LeaderboardId = event;
        done.LeaderboardHomePoints = difference > 0 ? 3 : difference == 0;
        done.LeaderboardAwayPoints = difference < 0 ? 3 : difference == 0;
        Call guest{world, clubs[0], {}, {}, {}, nullptr};
        if (!ScoreInEvent(guest, event, done.LeaderboardHomePoints, fixture.kickoff))
            done.LeaderboardHomePoints = done.LeaderboardAwayPoints = 0;
    }
    over = hasJustEnded = true;
    if (!event.isEmpty()) verdict = done;
    Tell(world, OpCode::DONE, done);
}

// A manager may go out again until the kick-off, and change his team or care for his players.
void LiveMatch::MeetTeams(World& world) {
    auto script = match.GetScript();
    bool changed = false;
    for (const int side : {0, 1}) {
        const int club = side ? fixture.away : fixture.home;
        if (ManagerOf(world, club).isEmpty()) continue;
        auto& team = side ? script.away : script.home;
        const auto before = std::exchange(team, ::SideOf(world, club));
        const auto isAsFit = [](const Side::Man& man, const Side::Man& now) { return now.fitness < man.fitness + 2; };
        changed |=
            ToJsonText(before.squad) != ToJsonText(team.squad) || !std::ranges::equal(before.men, team.men, isAsFit);
    }
    match = MatchSimulation(std::move(script));
    if (changed) Greet(world, Channel());
}

bool LiveMatch::Advance(World& world) {
    const auto now = std::chrono::floor<seconds>(world.now - fixture.kickoff).count();
    hasJustEnded = false;
    if (verdict) {
        for (const auto& newcomer : std::exchange(newcomers, {})) {
            Greet(world, newcomer);
            Tell(world, OpCode::DONE, *verdict, newcomer);
        }
        return now < tick + doorsClose;
    }
    over = false;  // what is over for good has left the world: its end didn't reach the disk
    if (event.isEmpty() && tick < 0) {
        if (now >= 0)
            Keep(world);
        else if (tick < now || !newcomers.empty())
            MeetTeams(world);
    }
    for (const auto& newcomer : std::exchange(newcomers, {})) Greet(world, newcomer);
    const int before = match.Minute();
    while (tick < now && !over) Tick(world);
    // Not every minute, since each time it has to reach the disk.
    if (event.isEmpty() && !over && match.Minute() / 5 > before / 5)
        world.db.Run("UPDATE live SET running = ? WHERE fixture = ?", 1 + match.Minute(), fixture.id);
    return !over || verdict;
}

QString LiveMatch::Decide(Call& call, const Decision& decision) {
    if (decision.side < 0) return "This isn't your team.";
    if (over) return "The match is over.";
    const QString refused = match.Decide(decision);
    // Of substitutions the others hear as of everything that happens, but not of these. Another screen of the manager's
    // own would take even those for what it has shown already.
    const bool hasMoved = decision.off >= 0 && std::max(decision.off, decision.on) < starters;
    const bool isSeen = hasMoved || decision.instruction == "formation";
    if (refused.isEmpty() && decision.instruction != "manager")
        misled += (isSeen ? guests : managers[decision.side]) - QSet{call.OnSocket().presence.SessionId};
    if (refused.isEmpty() && event.isEmpty()) Keep(call.world);
    return refused;
}

void LiveMatch::Keep(World& world) {
    world.db.Run("UPDATE live SET script = ? WHERE fixture = ?", match.GetScript(), fixture.id);
}

// What the manager asks for. Whatever can't be read or isn't known is refused like anything else that can't be done.
static Decision Understand(OpCode code, const QByteArray& data) {
    Decision decision;
    if (code == OpCode::TACTIC_LINEUP) {
        const auto change = SubMessage::Parse(data);
        decision.off = std::max(change.playerOff, 0), decision.on = std::max(change.playerOn, 0);
    } else if (code == OpCode::TACTIC_FORMATION) {
        decision.instruction = "formation", decision.value = FormationMessage::Parse(data).formation;
    } else if (code == OpCode::TACTIC_ROLE) {
        const auto change = RoleMessage::Parse(data);
        decision.instruction = change.role, decision.value = QString::number(change.player);
    } else if (code == OpCode::TACTIC_INSTRUCTION) {
        const auto change = InstructionMessage::Parse(data);
        decision.instruction = change.instruction, decision.value = change.value;
    }
    return decision;
}

// Gives the reason why there can't be one.
QString LiveMatch::CallPause(Call& call, int side) {
    if (side < 0) return "This isn't your match.";
    if (over) return "The match is over.";
    if (clock + Ticks(pauseNotice) * MinutesPerTick() >= MatchSimulation::length) return "It is too late for a pause.";
    if (!PausesLeft(side)) return "No more tactical pauses remaining";
    if (untilPause || pause) return "There is a tactical pause already.";
    pausing = side;
    untilPause = Ticks(pauseNotice);
    return Decide(call, {0, side, -1, -1, "pause", ""});
}

void LiveMatch::Hear(Call& call, const Wire::MatchData& said) {
    const int side = SideOf(call.user);
    const auto& session = call.OnSocket().presence.SessionId;
    const auto code = OpCode(said.OpCode);
    if (code == OpCode::TACTICS_PAUSE_REQUEST) {
        TacticsPauseResponseMessage reply;
        reply.message = CallPause(call, side);
        reply.success = reply.message.isEmpty();
        if (side >= 0) reply.pausesRemaining = PausesLeft(side);
        return Tell(call.world, OpCode::TACTICS_PAUSE_RESPONSE, reply, session);
    }
    TacticsResponseMessage reply;
    try {
        auto decision = Understand(code, said.Data.toUtf8());
        decision.side = side;
        const bool isOwnWord = decision.instruction == "manager" || decision.instruction == "pause";
        reply.message = isOwnWord ? "There is no such instruction." : Decide(call, decision);
    } catch (const JsonError&) {
        reply.message = "This can't be read.";
    }
    reply.sucess = reply.message.isEmpty();
    if (side >= 0) reply.subsRemaining = match.SubstitutionsLeft(side);
    Tell(call.world, OpCode::TACTIC_CHANGE_COMPLETE, reply, session);
}

// How long ago a match began that is in this minute. What its highlights take isn't known yet.
static Span Since(const World& world, int minute) {
    const double pace = PaceOf(world);
    const int played = std::clamp(minute, 0, MatchSimulation::length) * halves / MatchSimulation::length;
    const seconds rest(minute > MatchSimulation::length / 2 ? BreakTicks(halfTime, pace) : 0);
    return std::chrono::duration_cast<Span>(seconds(played) * pace) + rest;
}

static MatchCreateReponse Open(World& world, const std::shared_ptr<LiveMatch>& match, const QString& id) {
    if (!match->Advance(world)) throw Refusal(400, "this match is over");
    world.live[id] = match;
    return {id};
}

static MatchCreateReponse Open(World& world, const ::Fixture& fixture, bool penalties) {
    const QString id = QString("match-%1").arg(fixture.id);
    if (world.live.contains(id)) return {id};
    auto script = ScriptOf(world, fixture);
    if (penalties) {  // to which only a match without goals comes for certain
        script.knockOut = true;
        if (script.staged.empty()) script.staged = {{0, 0, {}, MatchEventCategory::CAT_EVENT_PENALTY_GOAL}};
    }
    world.db.Run("INSERT OR REPLACE INTO live (fixture, script, running) VALUES (?, ?, 1)", fixture.id, script);
    return Open(world, std::make_shared<LiveMatch>(world, id, fixture, std::move(script)), id);
}

static ::Fixture FixtureToPlay(World& world, int id) {
    const auto fixture = FixtureById(world, id);
    if (fixture.played) throw Refusal(400, "this match is over");
    return fixture;
}

static void CheckDoors(const World& world, const ::Fixture& fixture) {
    if (!fixture.home || !fixture.away || fixture.kickoff > world.now + seconds(doorsOpen))
        throw Refusal(400, "this match hasn't begun yet");
}

static MatchCreateReponse JoinMatch(Call& call, const JoinOrCreateMatchPayload& wanted) {
    const auto fixture = FixtureToPlay(call.world, wanted.fixtureId);
    CheckDoors(call.world, fixture);
    return Open(call.world, fixture, false);
}

// Joins a match that runs. Testers may bring their own one forward, and have it end on penalties.
static MatchCreateReponse JoinOrCreateMatch(Call& call, const JoinOrCreateMatchPayload& wanted) {
    auto fixture = FixtureToPlay(call.world, wanted.fixtureId);
    const auto own = FindClub(call.world, call.user);
    const bool isOwn = own && (own == fixture.home || own == fixture.away), tester = IsOpenToTesters(call.world);
    if (fixture.kickoff > call.world.now && isOwn && tester) {
        fixture.kickoff = call.world.now - Since(call.world, wanted.startMatchTime);
        call.world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id = ?", fixture.kickoff, fixture.id);
    }
    CheckDoors(call.world, fixture);
    return Open(call.world, fixture, wanted.penaltiesForced && tester);
}

static MatchCreateReponse JoinEvent(Call& call, const JoinEventMatchPayload& wanted) {
    if (wanted.homeClubUID != call.user) throw Refusal(403, "this club isn't yours");
    // One at a time; who comes back finds it still running.
    for (const auto& [id, match] : call.world.live) {
        if (match->Event().isEmpty() || match->Host() != call.user) continue;
        // To one that is over he comes back only with the same opponent: a new one means a new match.
        const bool isOn = !match->IsOver(), isBack = isOn || match->Guest() == wanted.awayClubUID;
        if (match->Event() == wanted.eventLeaderboardId && isBack) return {id};
        if (isOn) throw Refusal(400, "your other match is still on");
    }
    const int home = OwnClub(call), away = ClubNumber(call.world, wanted.awayClubUID);
    if (home == away) throw Refusal(400, "a match needs two clubs");
    CheckEvent(wanted.eventLeaderboardId);
    ::Fixture fixture{};
    fixture.home = home, fixture.away = away;
    const int minute = IsOpenToTesters(call.world) ? wanted.startMatchTime : 0;
    fixture.kickoff = call.world.now + seconds(10) - Since(call.world, minute);
    const Script script{
        SideOf(call.world, home), SideOf(call.world, away), call.world.random.Int(1, INT_MAX), false, {}};
    const QString id = "event-" + NewId();
    return Open(call.world, std::make_shared<LiveMatch>(call.world, id, fixture, script, wanted.eventLeaderboardId),
                id);
}

static LiveMatch& Find(Call& call, const QString& id) {
    const auto found = call.world.live.find(id);
    if (found == call.world.live.end()) throw Refusal(404, "there is no such match");
    return *found->second;
}

static Wire::Match Join(Call& call, const Wire::MatchId& match) {
    Find(call, match.Id).Join(call);
    const auto& presence = call.OnSocket().presence;
    return {match.Id, "", 1, {presence}, presence};
}
static void Leave(Call& call, const Wire::MatchId& match) {
    if (!call.world.live.contains(match.Id)) return;  // it may have ended
    auto& left = Find(call, match.Id);
    left.Leave(call);
    if (left.Forfeit(call)) call.world.live.erase(match.Id);
}
static void LeaveAll(Call& call) {
    for (const auto& [id, match] : call.world.live) match->Leave(call);
}
static void Hear(Call& call, const Wire::MatchData& said) {
    if (call.world.live.contains(said.MatchId)) return Find(call, said.MatchId).Hear(call, said);
    const char* over = "The match is over.";
    const auto& session = call.OnSocket().presence.SessionId;
    call.Listen(session);
    if (OpCode(said.OpCode) == OpCode::TACTICS_PAUSE_REQUEST)
        Send(call.world, said.MatchId, OpCode::TACTICS_PAUSE_RESPONSE, TacticsPauseResponseMessage{{}, false, over, {}},
             session);
    else
        Send(call.world, said.MatchId, OpCode::TACTIC_CHANGE_COMPLETE, TacticsResponseMessage{{}, false, over, {}},
             session);
}

static Wire::Matches List(Call& call) {
    Wire::Matches matches;
    for (const auto& [id, match] : call.world.live)
        if (!match->IsOver()) matches.List.push_back({id, "", 0, {}, {}});
    return matches;
}

static void Advance(World& world) {
    if (world.failed.erase(Advance))
        for (const auto& [id, match] : world.live) match->TellAgain();
    std::erase_if(world.live, [&](const auto& match) { return !match.second->Advance(world); });
}

// The world closed while these matches ran, or the machine failed. Nobody is here any longer, and the assistants take
// over about where the matches stood.
static void LeaveMatches(World& world) {
    for (auto& [fixture, script, running] :
         world.db.Rows<int, Script, int>("SELECT fixture, script, running FROM live WHERE running")) {
        const int last = script.decisions.empty() ? 0 : script.decisions.back().minute;
        for (const int side : {0, 1})
            script.decisions.push_back({std::max(running - 1, last), side, -1, -1, "manager", "away"});
        world.db.Run("UPDATE live SET script = ?, running = 0 WHERE fixture = ?", script, fixture);
    }
}

void RepeatMatches(World& world) {
    for (const auto& [id, match] : world.live) match->Repeat(world);
}

void StageMatch(World& world, int id, std::vector<Matchevent> events) {
    auto script = ScriptOf(world, FixtureById(world, id));
    script.knockOut |= std::ranges::any_of(
        events, [](const Matchevent& event) { return event.cat >= MatchEventCategory::CAT_EVENT_PENALTY_GOAL; });
    script.staged = std::move(events);
    world.db.Run("INSERT OR REPLACE INTO live (fixture, script, running) VALUES (?, ?, 0)", id, script);
}

void AddLiveMatches(Calls& calls) {
    calls.AtOpening(LeaveMatches);
    calls.InTime(Advance);
    calls.Add("POST /rpc/rpcJoinMatch", JoinMatch);
    calls.Add("POST /rpc/rpcJoinOrCreateMatch", JoinOrCreateMatch);
    calls.Add("POST /rpc/rpcJoinMatchEvent", JoinEvent);
    calls.Add("POST /match/join", Join);
    calls.Add("POST /match/leave", Leave);
    calls.Add("POST /socket/close", LeaveAll);
    calls.Add("POST /match/data", Hear);
    calls.Add("GET /matches", List);
}
