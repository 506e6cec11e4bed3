/*
 * Plays live matches over the socket, as the game does, and checks what the server tells, saves
 * and refuses. A Stand joins a match by a call, sends messages with Say and reads with Wait until
 * the wanted code comes. The fixtures' clock decides how far a match has got: tests stop it, move
 * it with SetClock, or raise the speed to play to the end. Ninety minutes take 240 seconds and
 * half-time another 30, so an undisturbed match is over 270 seconds after the kick-off. Several
 * tests break off the server or its database halfway.
 */
#include "MatchMessages.h"
#include "ServerCompetitions.h"
#include "WorldFixture.h"
#include "season/LiveMatch.h"

#include <ranges>

using namespace ServerTypes;
using std::chrono::seconds;

namespace {
// The game's end of a live match.
class Stand {
public:
    // The order is fixed: the socket must be ready, then the call names the match, and only then
    // can the socket join it. A join that is refused has no Match, and value() throws.
    Stand(WorldFixture& game, const QByteArray& call, const QByteArray& payload) : socket(game, game.token) {
        if (!socket.Next().Ready) throw std::runtime_error("no socket");
        id = FromJsonText<OrderedMap<QString, QString>>(ToJsonText(game.Rpc(call, payload).body)).at("matchId");
        Wire::Envelope join;
        join.MatchJoin = {id};
        joined = socket.Ask(ToJsonText(join)).Match.value();
    }
    Stand(WorldFixture& game, const Fixture& match) : Stand(game, "rpcJoinMatch", Wish(match)) {}
    static QByteArray Wish(const Fixture& match) { return "{\"fixtureId\":" + QByteArray::number(match.ID) + "}"; }

    template <class Message> void Say(OpCode code, const Message& message) {
        Wire::Envelope envelope;
        // Nothing is awaited here; the answer stays in the socket until Wait reads it.
        envelope.MatchData = {id, qint64(code), message.ToJson(), {}};
        socket.socket.sendTextMessage(ToJsonText(envelope));
    }
    // Passes over all others until the message comes.
    template <class Message> Message Wait(OpCode code) {
        for (;;) {
            const auto next = socket.Next();
            // These can come at any time and are left out of heard. Any other envelope without
            // match data throws, so a test doesn't wait for a message that won't come.
            if (next.StreamData || next.Notification) continue;
            if (!next.MatchData) throw std::runtime_error("the match fell silent");
            // Codes that are passed over are kept as well, since tests count them and look at
            // their order afterwards.
            heard.push_back(OpCode(next.MatchData->OpCode));
            if (heard.back() == code) return Message::Parse(next.MatchData->Data.toUtf8());
        }
    }

    SocketFixture socket;
    QString id;
    Wire::Match joined;
    // Holds what Wait has read so far, not what has arrived: messages that nobody has waited for
    // are missing.
    std::vector<OpCode> heard;
};

// The club's next match, step by step, and without goals and saves: they would put half-time off.
auto QuietMatch(WorldFixture& game) {
    const auto fixture = game.NextMatch();
    // A single booking in the first minute is the whole script, so the breaks fall at times that
    // can be worked out beforehand. The clock is stopped as well, and the caller moves it.
    game.server->Change(
        [&](World& world) { StageMatch(world, fixture.ID, {{0, 1, {4}, MatchEventCategory::CAT_EVENT_BOOKED}}); });
    game.server->SetSpeed(0);
    return fixture;
}

// In the only match that runs.
bool IsManaged(WorldFixture& game) {
    QString script;
    game.server->Change([&](World& world) { script = world.db.Value<QString>("SELECT script FROM live").value(); });
    // The later of the two words tells the present state. With neither in the script both
    // positions are -1, and the match counts as unmanaged.
    return script.lastIndexOf("here") > script.lastIndexOf("away");
}

// A club that can play for an event's points.
struct EventFixture : WorldFixture {
    // Rival() compares with club, so club has to be declared, and therefore founded, first.
    QString club = FoundClub(), rival = Rival();
    QString Rival() {
        // The next fixture has the club on one side, and the other side is the rival.
        const auto next = NextMatch();
        return (next.HomeTeam->clubId == club ? next.AwayTeam : next.HomeTeam)->clubId;
    }
    // Only testers begin in the 80th minute.
    QByteArray Wish(const char* event) { return ToJsonText(JoinEventMatchPayload{event, club, rival, 80, false}); }
    MetaGame::EventLeaderboard Board(const char* call) {
        return Post(QString("/meta/leaderboards/") + call, ToJsonText(MetaGame::ById{"leaderboard_1"}))
            .As<MetaGame::EventLeaderboard>();
    }
};
}  // namespace

class LiveMatchTest : public QObject {
    Q_OBJECT
private slots:
    void manageAMatch() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = game.NextMatch();
        const QByteArray payload = Stand::Wish(fixture);
        QCOMPARE(game.Rpc("rpcJoinMatch", payload).status, 400);  // too early
        game.server->SetSpeed(0);
        game.TravelTo(fixture.DateTime - seconds(50));
        Stand stand(game, fixture);
        const auto start = stand.Wait<StartMessage>(OpCode::START);
        // The club may play at home or away, so its side is looked up here and used for all that
        // follows.
        const bool home = start.homeTeamUID == club;
        const auto& squad = home ? start.matchData.home : start.matchData.away;
        QCOMPARE(squad.Lineup.size(), std::size_t(16));
        // Each of the sixteen places must name a player who is in the list, and in it once.
        for (const auto& [id] : squad.Lineup)
            QCOMPARE(std::ranges::count(squad.players, id, &Player::PlayerInstanceId), 1);
        QVERIFY(stand.Wait<CountdownMessage>(OpCode::COUNTDOWN_TO_KICKOFF).countdownTicks > 0);
        game.server->SetClock(fixture.DateTime);
        QCOMPARE(stand.Wait<UpdateMessage>(OpCode::UPDATE).matchEvents.at(0).matchEvent.cat,
                 MatchEventCategory::CAT_EVENT_START);

        // Places 0 to 10 are on the field and 11 to 15 on the bench, so 13 comes on for 7.
        stand.Say(OpCode::TACTIC_LINEUP, SubMessage{{}, 7, 13});
        auto change = stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE);
        QVERIFY(change.sucess);
        QCOMPARE(change.subsRemaining.value(), 4);
        // Place 13 now holds the player who went off, and he can't come on again for place 6.
        stand.Say(OpCode::TACTIC_LINEUP, SubMessage{{}, 6, 13});  // he has left for good
        QVERIFY(!stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);
        stand.Say(OpCode::TACTIC_INSTRUCTION, InstructionMessage{{}, "mentality", "Attacking"});
        QVERIFY(stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);
        stand.Say(OpCode::TACTIC_FORMATION, FormationMessage{{}, "3-4-3"});
        QVERIFY(stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);

        stand.Say(OpCode::TACTICS_PAUSE_REQUEST, TacticsPauseRequestMessage{{}, club});
        QCOMPARE(stand.Wait<TacticsPauseResponseMessage>(OpCode::TACTICS_PAUSE_RESPONSE).pausesRemaining.value(), 3);
        game.server->SetClock(fixture.DateTime + seconds(60));
        // The pause asked for earlier is being held by now, and its ticks name the club that
        // wanted it.
        QCOMPARE(stand.Wait<TacticsPauseMessage>(OpCode::TACTICS_PAUSE_TICK).clubId, club);

        // Who comes later, or again, learns everything so far.
        Stand late(game, fixture);
        const auto now = late.Wait<StartMessage>(OpCode::START);
        const auto& changed = home ? now.matchData.home : now.matchData.away;
        // The line-up in the start message is the present one: the substitute stands at place 7,
        // and the count of changes left is 4 here too.
        QCOMPARE(changed.Lineup[7].PlayerInstanceId, squad.Lineup[13].PlayerInstanceId);
        QCOMPARE(home ? now.homeSubsRemaining : now.awaySubsRemaining, 4);
        QVERIFY(late.Wait<UpdateMessage>(OpCode::ALL_UPDATES).matchEvents.size() >= 2);
        QCOMPARE(late.Wait<StatsMessage>(OpCode::STATS_ALL).stats.size(), std::size_t(2));

        game.server->SetSpeed(200);
        stand.Wait<HalfTimeMessage>(OpCode::HALF_TIME);
        const auto done = stand.Wait<DoneMessage>(OpCode::DONE);
        QCOMPARE(ReportSaveStatus(done.reportSaveStatus), ReportSaveStatus::SAVED);
        // Searched from the back, the last UPDATE must turn up before any HALF_TIME, which means
        // that the second half was reported as well.
        const auto last = std::ranges::find(stand.heard.rbegin(), stand.heard.rend(), OpCode::UPDATE);
        QVERIFY(std::find(stand.heard.rbegin(), last, OpCode::HALF_TIME) == last);

        const auto match = game.Read<HydratedMatch>(QString("/api/matches/%1").arg(fixture.ID)).Match.value();
        const auto& team = home ? match.HomeTeam : match.AwayTeam;
        QCOMPARE(team->Mentality, QString("Attacking"));
        // The mentality in the report is the one set during the match, but the formation is the
        // one from the start message, although 3-4-3 was accepted.
        QCOMPARE(team->Formation, squad.Formation);  // of the line-up that began
        QCOMPARE(game.Rpc("rpcJoinMatch", payload).Message(), QString("this match is over"));
    }

    // Who has gone out again before the kick-off changes his team and cares for his players.
    void comeAsTheyAreAtTheKickOff() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = game.NextMatch();
        // 0 for home and 1 for away, which is also the index of the team's statistics.
        const int side = fixture.AwayTeam->clubId == club;
        const auto tire = [&](int fitness) {
            game.server->Change(
                [&](World& world) { world.db.Run("UPDATE players SET fitness = ?, tired = ?", fitness, world.now); });
        };
        game.server->SetClock(fixture.DateTime - seconds(50));
        // Everybody is tired when the stand joins, so a value above 80 later on can't be left over
        // from the first start message.
        tire(20);
        Stand stand(game, fixture);
        const auto teams = stand.Wait<StartMessage>(OpCode::START).matchData;
        const auto before = side ? teams.away : teams.home;
        tire(90);
        // Before the kick-off a change to the players brings another start message, without a new
        // join.
        const auto cared = stand.Wait<StartMessage>(OpCode::START).matchData;  // as everybody sees
        QVERIFY((side ? cared.away : cared.home).players.at(0).Fitness > 80);
        // Only the base part of the squad is copied, which is what the call takes. A player on the
        // field and one on the bench then change places.
        SquadV2Base squad = before;
        std::swap(squad.Lineup[10], squad.Lineup[15]);
        game.Rest<json::value>("PUT", "/api/v2/clubs/" + club + "/squad", ToJsonText(squad));
        const auto now = stand.Wait<StartMessage>(OpCode::START).matchData;
        QCOMPARE((side ? now.away : now.home).Lineup[10].PlayerInstanceId, before.Lineup[15].PlayerInstanceId);
        game.server->SetSpeed(200);
        const auto stats = stand.Wait<StatsMessage>(OpCode::STATS_UPDATE).stats.at(side).at(0);
        // The match has to be played with the fitness of 90 and not with the 20 from the time of
        // joining.
        QVERIFY(stats.PlyStats.at(0).fitness > 80);
    }

    // His next team isn't the one that plays, also if nobody has come to see it.
    void goOnAsTheyBegan() {
        WorldFixture game;
        const QString club = game.FoundClub(), path = "/api/v2/clubs/" + club + "/squad";
        const auto fixture = game.NextMatch();
        // Read before the kick-off, to compare the report with.
        const auto began = game.Read<SquadV2Base>(path);
        game.server->SetSpeed(0);
        // The match begins here without any socket, and the squad that is saved next comes 30
        // seconds too late for it.
        game.server->SetClock(fixture.DateTime + seconds(30));
        auto next = began;
        next.Mentality = "Very Defensive";
        std::swap(next.Lineup[10], next.Lineup[15]);
        game.Rest<json::value>("PUT", path, ToJsonText(next));
        // Ten minutes are well beyond the 270 seconds of the match, so the report is there.
        game.server->SetClock(fixture.DateTime + std::chrono::minutes(10));
        const auto match = game.Read<HydratedMatch>(QString("/api/matches/%1").arg(fixture.ID)).Match.value();
        const auto& team = match.HomeTeam->ClubId == club ? match.HomeTeam : match.AwayTeam;
        QCOMPARE(team->Mentality, began.Mentality);
        QCOMPARE(team->lineup.at(10).PlayerInstanceId, began.Lineup[10].PlayerInstanceId);
    }

    // A manager whose line is gone leaves his team to the assistant, unless he is here over another one.
    void theAssistantTakesOver() {
        WorldFixture game;
        game.FoundClub();
        const auto fixture = game.NextMatch();
        game.server->SetSpeed(0);
        game.server->SetClock(fixture.DateTime + seconds(30));
        // Optional, so that this line can be cut in the middle of the test while the second stand
        // stays.
        std::optional<Stand> broken(std::in_place, game, fixture);
        {
            const Stand again(game, fixture);
            broken.reset();
            game.Get("/account");  // the server has seen it by then
            // One line of the manager is gone, but the other still holds the match.
            QVERIFY(IsManaged(game));
        }
        // The second stand closed with the block above. The server learns of it only as the loop
        // runs, so this has to wait.
        QVERIFY(WaitUntil(game.loop, [&] { return !IsManaged(game); }));
    }

    // It comes in the 22nd minute, with the manager at the line. What he decided holds, and the assistant takes over:
    // nobody else would. The keeper leaves the club before the end, and the others have learned all the same.
    void goOnAfterACrash() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = game.NextMatch();
        game.server->SetSpeed(0);
        game.server->SetClock(fixture.DateTime + seconds(60));
        const QString file = game.folder.filePath("world.sqlite");
        QByteArray left;
        int keeper = 0;
        {
            Stand stand(game, fixture);
            // Waiting for the start makes sure that the match has been played up to the 60th
            // second, where 60 * 0.375 gives 22.5 minutes.
            const auto start = stand.Wait<StartMessage>(OpCode::START);  // it has been played up to now
            const auto& squad = start.homeTeamUID == club ? start.matchData.home : start.matchData.away;
            keeper = squad.Lineup[0].PlayerInstanceId;
            stand.Say(OpCode::TACTIC_INSTRUCTION, InstructionMessage{{}, "mentality", "Attacking"});
            QVERIFY(stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);
            // Copied while the server runs and the manager is connected. Whatever the shutdown on
            // the next line still writes is undone when this copy is put back.
            left = ReadFile(file);
            game.server.reset();
        }
        ReplaceFile(file, left);
        game.Restart();
        // The manager was at the line when the copy was made, but no socket has joined the
        // restarted server.
        QVERIFY(!IsManaged(game));
        game.server->Change([&](World& world) { world.db.Run("UPDATE players SET club = 0 WHERE id = ?", keeper); });
        game.server->SetClock(fixture.DateTime + std::chrono::minutes(10));
        const auto match = game.Read<HydratedMatch>(QString("/api/matches/%1").arg(fixture.ID)).Match.value();
        const bool home = match.HomeTeam->ClubId == club;
        QCOMPARE((home ? match.HomeTeam : match.AwayTeam)->Mentality, QString("Attacking"));
        const QString lesson = QString("/api/v2/clubs/%1/matchDevelopment?matchId=%2").arg(club).arg(fixture.ID);
        // Eleven players began, and the keeper's leaving must not cost the team its lessons.
        QVERIFY(game.Read<PlayerInstanceDevelopmentEventDTO>(lesson).Deltas.size() >= 11);
    }

    // The keeper gets boosts, and the forwards train.
    void whatIsDoneDuringTheMatchOutlastsIt() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = game.NextMatch();
        game.server->Change([&](World& world) {
            // The kick-off is written as the time of this fitness, so both players go into the
            // match from the same 50.
            world.db.Run("UPDATE players SET fitness = 50, tired = ?", fixture.DateTime);
            // Exactly as many boosts as are used below.
            world.db.Run("UPDATE wallet SET amount = 5 WHERE currency = 'boost_minor'");
        });
        game.server->SetSpeed(0);
        game.server->SetClock(fixture.DateTime + seconds(30));
        Stand stand(game, fixture);
        const auto start = stand.Wait<StartMessage>(OpCode::START);
        const auto& squad = start.homeTeamUID == club ? start.matchData.home : start.matchData.away;
        // The first place is the keeper's, and place 10 is a forward's.
        const int keeper = squad.Lineup[0].PlayerInstanceId, forward = squad.Lineup[10].PlayerInstanceId;
        const auto boost = "{\"playerInstanceId\":" + QByteArray::number(keeper) + ",\"boostAmount\":5}";
        QCOMPARE(game.Rpc("rpc_use_fitness_boost", boost).status, 200);
        QCOMPARE(game.Rpc("rpc_run_team_training", R"({"attack":0.4})").status, 200);
        game.server->SetClock(fixture.DateTime + std::chrono::minutes(10));
        const auto fitness = [&](int id) {
            return game.Read<Player>(QString("/api/v2/players/%1/hydrated").arg(id)).Fitness;
        };
        // The end of the match must not write over what the calls did meanwhile. The keeper still
        // has more than the 50 he began with, and the forward has paid for the training as well as
        // for the match.
        QVERIFY(fitness(keeper) > 50);
        QVERIFY(fitness(forward) < 15);
    }

    // A pause that falls into half-time comes after it, and none is promised that the match would be over before. Who
    // joins meanwhile hears at once that it is half-time.
    void breaksFollowEachOther() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = QuietMatch(game);
        // At 0.375 minutes a second, 115 seconds make 43.1 minutes. Half-time starts at 120
        // seconds, so the pause asked for now runs into it.
        game.server->SetClock(fixture.DateTime + seconds(115));  // the 43rd minute
        Stand stand(game, fixture);
        stand.Wait<StartMessage>(OpCode::START);
        stand.Say(OpCode::TACTICS_PAUSE_REQUEST, TacticsPauseRequestMessage{{}, club});
        QVERIFY(stand.Wait<TacticsPauseResponseMessage>(OpCode::TACTICS_PAUSE_RESPONSE).success);
        game.server->SetClock(fixture.DateTime + seconds(130));
        // 130 seconds lie inside the break, which lasts from 120 to 150.
        QVERIFY(Stand(game, fixture).Wait<HalfTimeMessage>(OpCode::HALF_TIME).halfTimeTicks > 0);
        game.server->SetClock(fixture.DateTime + seconds(200));
        stand.Wait<TacticsPauseMessage>(OpCode::TACTICS_PAUSE_TICK);
        // Wait stopped at the first tick of the pause, so all 30 ticks of half-time came before
        // it.
        QCOMPARE(std::ranges::count(stand.heard, OpCode::HALF_TIME), 30);
        game.Restart();  // which gives none back
        game.server->SetClock(fixture.DateTime + seconds(210));
        Stand again(game, fixture);
        const auto start = again.Wait<StartMessage>(OpCode::START);
        // Each team begins with four pauses and one has been used: 3 + 4, whichever side the club
        // is on.
        QCOMPARE(start.homeTacticsPausesRemaining + start.awayTacticsPausesRemaining, 7);
        // Half-time and the pause took 30 seconds each, which leaves 230 of play, or 86.25
        // minutes. Only ten seconds remain, less than another pause would need.
        game.server->SetClock(fixture.DateTime + seconds(290));  // the 86th minute: too late for another
        again.Say(OpCode::TACTICS_PAUSE_REQUEST, TacticsPauseRequestMessage{{}, club});
        // The refused request leaves the count at 3.
        QCOMPARE(again.Wait<TacticsPauseResponseMessage>(OpCode::TACTICS_PAUSE_RESPONSE).pausesRemaining.value(), 3);
    }

    // Everybody is named by his place: who watches learns after the break how a manager has rearranged his team.
    void theOthersLearnWhoStandsWhere() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = QuietMatch(game);
        game.server->SetClock(fixture.DateTime + seconds(130));
        // Two lines of the same manager: one gives the orders, and the other has to learn of them
        // like any spectator.
        Stand manager(game, fixture), hisPhone(game, fixture);
        // The stand below takes the token of this sign-in, so it watches as somebody else.
        game.SignIn("guest");
        Stand guest(game, fixture);
        const auto squad = [&](Stand& stand) {
            // Each use takes the next start message from the stand, so a second one gives the team
            // as it was sent anew.
            const auto start = stand.Wait<StartMessage>(OpCode::START);
            return start.homeTeamUID == club ? start.matchData.home : start.matchData.away;
        };
        const auto before = squad(guest);
        // The result isn't needed; this takes the first start message away, so that the next one
        // read is the one after the break.
        squad(hisPhone);
        guest.Wait<HalfTimeMessage>(OpCode::HALF_TIME);
        // First 13 comes on at place 7, then 3 and 7 change places on the field. The man from the
        // bench therefore ends up at place 3, which is what the others are asked about below.
        for (const auto& [off, on] : {std::pair(7, 13), {3, 7}}) {
            manager.Say(OpCode::TACTIC_LINEUP, SubMessage{{}, off, on});
            QVERIFY(manager.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);
        }
        // Half-time is over at 150 seconds, and the new line-up is expected with the second half.
        game.server->SetClock(fixture.DateTime + seconds(200));
        QCOMPARE(squad(guest).Lineup[3].PlayerInstanceId, before.Lineup[13].PlayerInstanceId);
        QCOMPARE(squad(hisPhone).Lineup[3].PlayerInstanceId, before.Lineup[13].PlayerInstanceId);
        QCOMPARE(std::ranges::count(guest.heard, OpCode::UPDATE), 1);  // the substitution, and nothing after it
    }

    void endOnPenaltiesForTesters() {
        WorldFixture game;
        game.FoundClub();
        game.server->SetFeature("DebugTabsEnabled", true);
        game.server->SetSpeed(0);
        const JoinOrCreateMatchPayload wish{game.NextMatch().ID, 0, 0, 90, true};
        // The clock stands still, so the shoot-out can't be reached by playing up to it; the wish
        // alone has to lead there.
        Stand(game, "rpcJoinOrCreateMatch", ToJsonText(wish)).Wait<HalfTimeMessage>(OpCode::PENALTY_SHOOTOUT);
    }

    void tellEverySort() {
        using enum MatchEventCategory;
        WorldFixture game;
        game.FoundClub();
        const auto fixture = game.NextMatch();
        // Each entry has the side (0 is home), the minute, the places of those involved and the
        // sort. The goal and the own goal make the score level, which leads to penalties. The
        // kicks have no minute and count in their order: the home side misses three, the away side
        // scores three.
        const std::vector<Matchevent> script{{0, 1, {9, 7}, CAT_EVENT_GOAL},      {1, 2, {9, 3}, CAT_EVENT_OWNGOAL},
                                             {0, 3, {4}, CAT_EVENT_BOOKED},       {1, 4, {4}, CAT_EVENT_INJURED},
                                             {0, 0, {}, CAT_EVENT_PENALTY_SAVED}, {0, 0, {}, CAT_EVENT_PENALTY_MISSED1},
                                             {0, 0, {}, CAT_EVENT_PENALTY_SAVED}, {1, 0, {}, CAT_EVENT_PENALTY_GOAL},
                                             {1, 0, {}, CAT_EVENT_PENALTY_GOAL},  {1, 0, {}, CAT_EVENT_PENALTY_GOAL}};
        game.server->Change([&](World& world) { StageMatch(world, fixture.ID, script); });
        game.server->SetSpeed(0);
        game.server->SetClock(fixture.DateTime - seconds(1));
        Stand stand(game, fixture);
        const auto start = stand.Wait<StartMessage>(OpCode::START);
        QCOMPARE(start.matchTimeInMins, 90.f);
        // The duration is counted in ticks. Divided by the tick rate it gives seconds, and these
        // times the minutes per second must give the full ninety.
        QCOMPARE(start.matchMinutesPerSecond * start.matchDuration / start.tickRate, 90.f);

        // Also waits for the answer, so each order is settled before the next one is sent.
        const auto refused = [&] { return !stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess; };
        stand.Say(OpCode::TACTIC_FORMATION, FormationMessage{{}, "9-9-9"});
        QVERIFY(refused());
        stand.Say(OpCode::HIGHLIGHT, FormationMessage{{}, "4-4-2"});  // nothing that one can ask for
        QVERIFY(refused());

        // Play ends after 270 seconds, so 25 seconds of the shoot-out have gone by.
        game.server->SetClock(fixture.DateTime + seconds(295));  // half the kicks have been taken
        stand.Wait<HalfTimeMessage>(OpCode::PENALTY_SHOOTOUT);
        Stand late(game, fixture);
        late.Wait<HalfTimeMessage>(OpCode::PENALTY_SHOOTOUT);
        // Takes the summary that came with joining. The one read after RepeatMatches is then a new
        // one.
        late.Wait<UpdateMessage>(OpCode::ALL_UPDATES);
        game.server->Change(RepeatMatches);
        std::vector<MatchEventCategory> told;
        for (const auto& event : late.Wait<UpdateMessage>(OpCode::ALL_UPDATES).matchEvents)
            told.push_back(event.matchEvent.cat);
        const std::vector expected{CAT_EVENT_START,  CAT_EVENT_GOAL,    CAT_EVENT_OWNGOAL,
                                   CAT_EVENT_BOOKED, CAT_EVENT_INJURED, CAT_EVENT_HALFTIME};
        // Only the beginning is compared, because more events follow these six.
        QVERIFY(std::ranges::equal(expected, told | std::views::take(expected.size())));

        game.server->SetSpeed(200);
        QVERIFY(stand.Wait<DoneMessage>(OpCode::DONE).saveResult);
        // Once the match is done an order still gets an answer, but a refusal.
        stand.Say(OpCode::TACTIC_FORMATION, FormationMessage{{}, "4-4-2"});
        QVERIFY(refused());
        QCOMPARE(stand.heard.back(), OpCode::TACTIC_CHANGE_COMPLETE);
        const auto match = game.Read<HydratedMatch>(QString("/api/matches/%1").arg(fixture.ID)).Match.value();
        QVERIFY(match.HomeTeam->Formation != "9-9-9" && match.AwayTeam->Formation != "9-9-9");
        // The kicks decide the match without changing its score; they are counted on their own in
        // the fixture.
        QCOMPARE(match.HomeTeamScore, match.AwayTeamScore);
        const auto result = game.Read<HydratedFixture>(QString("/api/fixtures/%1").arg(fixture.ID)).Fixture.value();
        QCOMPARE(result.HomeTeamPenalties, 0);
        QCOMPARE(result.AwayTeamPenalties, 3);
    }

    // Whatever keeps it from being saved at its end, the season has it as soon as that is over.
    void saveAMatchInTheEnd() {
        struct {
            // What breaks the database, and what mends it again. SQLite doesn't go below the
            // present size with max_page_count, so a limit of 1 means that the file can't grow.
            Sql trouble, end;
        } troubles[] = {
            {"PRAGMA max_page_count = 1", "PRAGMA max_page_count = 1000000"},  // the disk is full
            {"ALTER TABLE reports RENAME TO lost", "ALTER TABLE lost RENAME TO reports"},
            // The last that a change writes is refused to the one that ends the match.
            {"CREATE TRIGGER full BEFORE INSERT ON clock WHEN NOT EXISTS (SELECT 1 FROM live WHERE running) "
             "BEGIN SELECT RAISE(ABORT, 'full'); END",
             "DROP TRIGGER full"}};
        for (const auto& [trouble, end] : troubles) {
            WorldFixture game;
            game.FoundClub();
            const auto fixture = QuietMatch(game);
            // In the second half, so the match is running and its end is still to come when the
            // trouble starts.
            game.server->SetClock(fixture.DateTime + seconds(200));
            Stand stand(game, fixture);
            game.server->Change([&](World& world) { world.db.Run(trouble); });
            // The match ends during the trouble, and the save at its end is what fails. It has to
            // be made up for after the next line has mended the database.
            game.server->SetClock(fixture.DateTime + std::chrono::minutes(10));
            game.server->Change([&](World& world) { world.db.Run(end); });
            stand.Wait<DoneMessage>(OpCode::DONE);
            const QString path = QString("/api/fixtures/%1").arg(fixture.ID);
            // Asked again and again, since the result may reach the season later than the stand
            // hears DONE.
            WAIT_UNTIL(game.loop, game.Read<HydratedFixture>(path).Fixture->Status == 3);
        }
    }

    // A goal that falls while the disk is full stands on the board as soon as there is room.
    void tellWhatTheDiskRefused() {
        // The first that a change writes, and the last.
        for (const Sql trouble :
             {Sql("CREATE TRIGGER full BEFORE UPDATE ON live BEGIN SELECT RAISE(ABORT, 'full'); END"),
              Sql("CREATE TRIGGER full BEFORE INSERT ON clock BEGIN SELECT RAISE(ABORT, 'full'); END")}) {
            WorldFixture game;
            game.FoundClub();
            const auto fixture = game.NextMatch();
            game.server->Change([&](World& world) {
                // Minute 40 comes after 40 / 0.375 = 106.7 seconds, between the two times 100 and
                // 110 that are set below.
                StageMatch(world, fixture.ID, {{0, 40, {10, 9}, MatchEventCategory::CAT_EVENT_GOAL}});
            });
            game.server->SetSpeed(0);
            game.server->SetClock(fixture.DateTime + seconds(100));
            Stand stand(game, fixture);
            // Takes the summary from joining, which was sent before the goal, so the next one
            // can't be mistaken for it.
            stand.Wait<UpdateMessage>(OpCode::ALL_UPDATES);
            game.server->Change([&](World& world) { world.db.Run(trouble); });
            // The goal falls while writing is refused.
            game.server->SetClock(fixture.DateTime + seconds(110));
            game.server->Change([](World& world) { world.db.Run("DROP TRIGGER full"); });
            game.server->SetClock(fixture.DateTime + seconds(120));
            // The stand hasn't joined again: the server has to send the whole list anew by itself,
            // with the goal in it.
            const auto told = stand.Wait<UpdateMessage>(OpCode::ALL_UPDATES).matchEvents;
            QVERIFY(std::ranges::count(told, MatchEventCategory::CAT_EVENT_GOAL,
                                       [](const MatchEventWrapper& event) { return event.matchEvent.cat; }));
        }
    }

    void findAnEventsMatchAgain() {
        EventFixture game;
        const auto join = [&](const char* event) { return game.Rpc("rpcJoinMatchEvent", game.Wish(event)); };
        const auto first = join("leaderboard_1").As<MatchCreateReponse>().matchId;
        // Joining twice with the same wish leads back to the same match, and while it runs another
        // event is refused.
        QCOMPARE(join("leaderboard_1").As<MatchCreateReponse>().matchId, first);
        QCOMPARE(join("leaderboard_2").status, 400);
    }

    // A match that counts without a point, and the next one is a new one.
    void forfeitAnEventsMatch() {
        EventFixture game;
        // Enters the club in the event, so that there is a score to look at.
        game.Board("roll");
        const auto payload = game.Wish("leaderboard_1");
        Stand stand(game, "rpcJoinMatchEvent", payload);
        Wire::Envelope leave;
        leave.MatchLeave = {stand.id};
        // Not while the disk is full: then he is still in it.
        game.server->Change([](World& world) {
            world.db.Run("CREATE TRIGGER full BEFORE INSERT ON clock BEGIN SELECT RAISE(ABORT, 'full'); END");
        });
        // The leave has to be saved to count. The error tells the player that he hasn't left, and
        // the same request works once the trigger is gone.
        QVERIFY(stand.socket.Ask(ToJsonText(leave)).Error);
        game.server->Change([](World& world) { world.db.Run("DROP TRIGGER full"); });
        stand.socket.Ask(ToJsonText(leave));
        const auto left = game.Board("get");
        const auto own = std::ranges::find(*left.Scores, game.club, &MetaGame::LeaderboardScore::Id);
        // The match is counted although it brought no point, so leaving doesn't give the attempt
        // back.
        QCOMPARE(own->NumScores, 1);
        QCOMPARE(own->Score, 0);
        QVERIFY(Stand(game, "rpcJoinMatchEvent", payload).id != stand.id);
    }

    // Who began in time plays to the end, for which four minutes aren't enough, and his points count.
    void outlastAnEvent() {
        EventFixture game;
        // Four minutes are 240 seconds and a match takes 270, so the event ends while this one is
        // still being played.
        game.TravelTo(FromUnixSeconds(game.Board("roll").EndTimeSec) - std::chrono::minutes(4));
        Stand stand(game, "rpcJoinMatchEvent", game.Wish("leaderboard_1"));
        game.server->SetSpeed(200);
        const auto done = stand.Wait<DoneMessage>(OpCode::DONE);
        // Back to the usual speed before the rest is looked at.
        game.server->SetSpeed(1);
        QVERIFY(game.Get("/matches").As<Wire::Matches>().List.empty());
        // Who had lost the line is told, too.
        Stand late(game, "rpcJoinMatchEvent", game.Wish("leaderboard_1"));
        // The same wish finds the finished match, which tells its result once more instead of
        // starting anew.
        QCOMPARE(late.Wait<DoneMessage>(OpCode::DONE).LeaderboardHomePoints, done.LeaderboardHomePoints);
        const auto over = game.Board("get");
        const auto isAnother = [&](const auto& score) { return score.Id != game.club && score.Id != game.rival; };
        // Any other club on the board will do: with a new opponent the wish no longer leads to the
        // finished match.
        game.rival = std::ranges::find_if(*over.Scores, isAnother)->Id;
        QVERIFY(Stand(game, "rpcJoinMatchEvent", game.Wish("leaderboard_1")).id != stand.id);
        QVERIFY(!over.IsActive && over.CanClaim);
        const auto own = std::ranges::find(*over.Scores, game.club, &MetaGame::LeaderboardScore::Id);
        QCOMPARE(own->NumScores, 1);
        // The board must credit just what the stand was told at the end, although the event was
        // over by then.
        QCOMPARE(own->Score, done.LeaderboardHomePoints);
    }
};
TEST_CLASS(LiveMatchTest);
#include "LiveMatchTest.moc"
