/*
 * Takes a manager through live matches and checks that the game's match state survives lost
 * connections, refusals, late answers and changes the server never confirms. Touchline sets the
 * stage shortly before kick-off with a scripted match, and records the statuses and scene changes
 * that come by. The tests join through the match repository, let the loop run until the state
 * shows what they wait for, and then compare. Later tests need no match and write to the state,
 * raise a server message or feed the event queue directly.
 */
#include "Career.h"
#include "fixtures/IFixtureRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "helpers/Helpers.h"
#include "match/IMatchRepository.h"
#include "match/MatchEventQueue.h"
#include "match/MatchService.h"
#include "messages/ScreenMessages.h"
#include "season/LiveMatch.h"
#include "world/World.h"

using Helpers::TacticsUsage;
using MatchStatus = MatchStateData::MatchStatus;
using Mode = MatchStateData::MatchMode;
using std::chrono::seconds;
using enum ServerTypes::MatchEventCategory;

namespace {

// A manager at the side of the pitch, before the next match begins. It ends 1-1 and goes to a shoot-out.
struct Touchline : Career {
    // The members below are set up before this body runs, so the subscriptions already listen
    // while the club is founded.
    Touchline() {
        Found("Hollin Ferry");
        // The fixtures have to be in the state first, because the next one is read from there and
        // not asked from the server.
        Wait(Get<IGameWorldRepository>().InitialiseClub(User()));
        fixture = Get<IFixtureRepository>().GetClubsNextFixtureFromState(User());
        const Moment kickOff = fixture->DateTimeUTC;
        server.Change([&, id = fixture->ID.Get()](World& world) {  // everybody else plays another day
            // Moved a day behind this kick-off, so that no other match is played meanwhile.
            world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id <> ?", kickOff + std::chrono::hours(24), id);
            // The first number is the side, 0 for home and 1 for away. Each side scores once, then
            // three home penalties are saved and three away ones go in, so the away club wins the
            // shoot-out 3-0.
            StageMatch(world, id,
                       {{0, 10, {9, 7}, CAT_EVENT_GOAL},
                        {1, 60, {9, 7}, CAT_EVENT_GOAL},
                        {0, 0, {}, CAT_EVENT_PENALTY_SAVED},
                        {0, 0, {}, CAT_EVENT_PENALTY_SAVED},
                        {0, 0, {}, CAT_EVENT_PENALTY_SAVED},
                        {1, 0, {}, CAT_EVENT_PENALTY_GOAL},
                        {1, 0, {}, CAT_EVENT_PENALTY_GOAL},
                        {1, 0, {}, CAT_EVENT_PENALTY_GOAL}});
        });
        // Ten seconds are left, so that a test can join during the countdown.
        server.SetClock(kickOff - seconds(10));
    }
    bool Join() { return Wait(match.GetAndJoinMatch(Mode::PlayMatch, fixture->ID, false, 0, false)); }
    // The club in the match state is filled in by joining. Before that this is false even for the
    // home side, and Team() would give the away team.
    bool IsHome() const { return fixture->HomeID.Get() == data.HomeTeam.clubUid && data.HomeTeam.clubUid == user; }
    MatchTeamData& Team() { return IsHome() ? data.HomeTeam : data.AwayTeam; }
    // As the tactics screen does it.
    void Swap(int off, int on) {
        // The change shows in the state at once, and the request is sent without waiting for it.
        // Until the answer comes AwaitingTacticalChange is set, which is what the tests wait on.
        const PendingLineupChange change{IsHome(), off, on};
        match.ApplyLineupChangeToState(change, [this](auto&) { ++substitutions; });
        match.RequestSubstitution(off, on).Detach();
    }

    std::shared_ptr<Fixture> fixture;
    const QString user = User();
    IMatchRepository& match = Get<IMatchRepository>();
    MatchStateData& data = Get<MatchState>().GetData();
    // Some statuses pass quickly, so they are recorded as they come and looked up afterwards.
    std::vector<MatchStatus> seen;
    // Declared after data and seen, because it uses both, and destroyed before them, so no late
    // status is written to a vector that is gone.
    Subscription watching = data.CurrentMatchStatus.Subscribe([this](auto status) { seen.push_back(status); });
    QStringList scenes;
    Subscription leaving =
        Get<Broker<RequestSceneChangeEvent>>().Subscribe([this](const auto& event) { scenes << event.newSceneName; });
    int substitutions = 0;
};

}  // namespace

class MatchRepositoryTest : public QObject {
    Q_OBJECT

private slots:
    void aWholeMatch() {
        // Declared before the manager, so that it is still there when he is taken down.
        const LogRecorder log;
        Touchline ada;
        QVERIFY(ada.Join());
        QVERIFY(ada.Join());  // is there already
        ada.server.SetSpeed(100);
        WAIT_UNTIL(ada.loop, ada.data.Initialized && ada.data.CurrentMatchTimeInMins > 1);
        // A reference to the live lineup, whose entries change places below. The three players are
        // copied out of it to compare with later.
        auto& lineup = ada.Team().squad.Lineup;
        const auto starter = lineup[7], substitute = lineup[13], keeper = lineup[6];
        QVERIFY(starter->Player && !starter->Player->Surname.Get().isEmpty());

        ada.Swap(7, 13);
        QCOMPARE(lineup[7], substitute);
        QVERIFY(ada.data.AwaitingTacticalChange);
        // The server hasn't heard of it yet. Whom it books in that place is still the one who leaves.
        ServerTypes::TeamStat booking;
        // Eight entries, so that place 7 exists.
        booking.PlyStats.resize(8);
        booking.PlyStats[7].card = 1;
        // Both sides get the same booking, so it doesn't matter whether the manager plays at home.
        const ServerTypes::StatsMessage stats{{}, {{booking}, {booking}}};
        ada.Get<IMatchService>().ReceivedMatchState.Raise(
            {"", qint64(ServerTypes::OpCode::STATS_UPDATE), QString(stats.ToJson()), {}});
        QVERIFY(starter->YellowCards == 1 && substitute->YellowCards == 0);
        QCOMPARE(lineup[7], substitute);
        WAIT_UNTIL(ada.loop, !ada.data.AwaitingTacticalChange);
        QCOMPARE(ada.substitutions, 1);
        QCOMPARE(ada.Team().subsRemaining.Get(), 4);
        // The starter now sits in place 13 and can't come back. The swap shows at first, and once
        // the server has refused it both must be back where they were.
        ada.Swap(6, 13);  // he has left for good
        QCOMPARE(lineup[13], keeper);
        WAIT_UNTIL(ada.loop, !ada.data.AwaitingTacticalChange);
        QCOMPARE(lineup[6], keeper);
        QCOMPARE(lineup[13], starter);
        // Kept as a copy, because the refused formation replaces it for a moment before it is put
        // back.
        const QString formation = ada.Team().squad.Formation;
        ada.match.ApplyFormationChangeToState({ada.IsHome(), "9-9-9"});
        ada.match.RequestFormationChange("9-9-9").Detach();
        QCOMPARE(ada.Team().squad.Formation.Get(), "9-9-9");
        WAIT_UNTIL(ada.loop, ada.Team().squad.Formation.Get() == formation);

        ada.match.RequestTacticsPause(ada.User()).Detach();
        WAIT_UNTIL(ada.loop, ada.data.UsersRemainingPauses == 3);
        // Looked up among the recorded statuses, since the pause may be over by the time the loop
        // gets here.
        WAIT_UNTIL(ada.loop, std::ranges::count(ada.seen, MatchStatus::TacticsPause));

        // The connection breaks in the second half, and all is as if it hadn't.
        WAIT_UNTIL(ada.loop, ada.data.CurrentMatchTimeInMins > 62);
        QVERIFY(std::ranges::count(ada.seen, MatchStatus::HalfTime));
        // Back to normal speed, so that the match doesn't run on far while the connection is
        // restored.
        ada.server.SetSpeed(1);
        const float clock = ada.data.CurrentMatchTimeInMins;
        ada.server.DropSockets();
        // First wait until the break is noticed. Waiting only for the state to be up to date could
        // succeed at once with the old state.
        WAIT_UNTIL(ada.loop, !ada.data.StateUpToDate);
        WAIT_UNTIL(ada.loop, ada.data.StateUpToDate && ada.data.Initialized);
        QVERIFY(ada.data.CurrentMatchTimeInMins >= clock);
        // The goals of minutes 10 and 60 are both over by now. More than 2 would mean that events
        // were added again after the return.
        QCOMPARE(std::ranges::count(ada.data.MatchEvents.list(), CAT_EVENT_GOAL, &ServerTypes::Matchevent::cat), 2);
        // Compared by the player's id, so it doesn't matter whether the lineup was built anew.
        QCOMPARE(ada.Team().squad.Lineup[7]->PlayerInstanceId.Get(), substitute->PlayerInstanceId.Get());
        QCOMPARE(ada.Team().subsRemaining.Get(), 4);

        ada.server.SetSpeed(100);
        WAIT_UNTIL(ada.loop, ada.data.CurrentMatchStatus == MatchStatus::Done);
        QVERIFY(std::ranges::count(ada.seen, MatchStatus::PenaltyShootout));
        ada.Wait(ada.match.LeaveMatch());
        // Leaving by choice asks for no change of scene here, unlike a match that is lost.
        QVERIFY(ada.scenes.isEmpty());
        QVERIFY(ada.fixture->HasFinished());
        QCOMPARE(ada.fixture->AwayPenaltiesScore.Get(), 3);
        QCOMPARE(ada.fixture->GetWinnersClubID(), ada.fixture->AwayID.Get());

        // The finished match is opened once more for its highlights, which must fill the lineups
        // without live play.
        QVERIFY(ada.Wait(ada.match.GetAndJoinMatch(Mode::WatchHighlights, ada.fixture->ID, false, 0, false)));
        ada.Wait(ada.match.SetupHighlights());
        QVERIFY(ada.data.Initialized);
        QCOMPARE(ada.data.HomeTeam.squad.Lineup.Count(), 16);
    }

    void anEventsMatchIsFoundAgain() {
        const LogRecorder log;
        Touchline ada;
        const QString rival = ada.fixture->GetClubOppositionID(ada.User());
        QVERIFY(ada.Wait(ada.match.JoinEventMatch("leaderboard_1", ada.User(), rival, 0, false)));
        // A copy, because the id in the state is emptied when the connection breaks. The same id
        // has to come back, so it is the old match and not a new one.
        const QString id = ada.data.MatchHandlerId;
        ada.server.DropSockets();
        WAIT_UNTIL(ada.loop, ada.data.MatchHandlerId.isEmpty());
        WAIT_UNTIL(ada.loop, ada.data.MatchHandlerId == id);
        QCOMPARE(ada.data.Mode, Mode::EventMatch);
    }

    void nobodyStaysInADeadMatch() {
        const LogRecorder log;
        Touchline ada;
        QVERIFY(ada.Join());
        // The refusals are set up before the connection is cut, as the game may try to join again
        // right away.
        const auto lose = [&](int times) {
            for (int i = 0; i < times; ++i) ada.server.RefuseNext(500, "the lights went out", "rpcJoinOrCreateMatch");
            ada.server.DropSockets();
        };
        lose(1);  // but not for long
        WAIT_UNTIL(ada.loop, ada.data.MatchHandlerId.isEmpty());
        WAIT_UNTIL(ada.loop, ada.data.Initialized);
        QVERIFY(ada.scenes.isEmpty());
        // Far more refusals than the game is willing to sit through, so it must give up and go
        // home.
        lose(30);
        WAIT_UNTIL(ada.loop, !ada.scenes.isEmpty());
        // More frames go by to show that the way home is asked for once and not again.
        for (int frame = 0; frame < 30; ++frame) ada.loop.Step();
        QCOMPARE(ada.scenes, QStringList{"GameScene"});
        QVERIFY(ada.data.MatchHandlerId.isEmpty());
        // There are no highlights of a match to come.
        QVERIFY(ada.Wait(ada.match.GetAndJoinMatch(Mode::WatchHighlights, ada.fixture->ID, false, 0, false)));
        // Joining works, but the highlights fail, and this failure too must lead home: the second
        // scene change.
        QVERIFY(!FailureOf(ada.loop, ada.match.SetupHighlights()).isEmpty());
        WAIT_UNTIL(ada.loop, ada.scenes.size() == 2);
    }

    void whoLeavesStaysAway_data() {
        QTest::addColumn<bool>("lostFirst");
        QTest::newRow("the line is lost first") << true;
        QTest::newRow("the line is lost meanwhile") << false;
    }
    // Leaving and losing the line can come in either order, and in neither may the game join again
    // by itself.
    void whoLeavesStaysAway() {
        QFETCH(bool, lostFirst);
        const LogRecorder log;
        Touchline ada;
        QVERIFY(ada.Join());
        WAIT_UNTIL(ada.loop, ada.data.CountdownSeconds > 0);
        if (lostFirst) ada.server.DropSockets();
        auto leaving = ada.match.LeaveMatch();
        if (!lostFirst) ada.server.DropSockets();
        ada.Wait(leaving);
        // Time for an attempt to reconnect to show itself, if there were one.
        for (int frame = 0; frame < 300; ++frame) ada.loop.Step();
        QVERIFY(ada.data.MatchHandlerId.isEmpty() && !ada.Get<IMatchService>().IsConnected());
        QVERIFY(ada.scenes.isEmpty());

        // After the kick-off nothing is left of the countdown.
        ada.server.SetClock(ada.fixture->DateTimeUTC.Get() + seconds(30));
        // Joining on purpose still works after leaving.
        QVERIFY(ada.Join());
        WAIT_UNTIL(ada.loop, ada.data.StateUpToDate);
        QCOMPARE(ada.data.CountdownSeconds.Get(), 0);
    }

    // The player goes home once, and finds the result there.
    void aMatchEndsWhileThePhoneSleeps() {
        const LogRecorder log;
        Touchline ada;
        QVERIFY(ada.Join());
        WAIT_UNTIL(ada.loop, ada.data.Initialized);
        ada.server.DropSockets();
        // The clock jumps half an hour past the kick-off while the line is down, so the match is
        // over before the game is back.
        ada.server.SetClock(ada.fixture->DateTimeUTC.Get() + std::chrono::minutes(30));
        ada.server.Change([](World&) {});
        WAIT_UNTIL(ada.loop, !ada.scenes.isEmpty());
        // A second scene change would come in these frames, for instance one for the end and one
        // for the lost match.
        for (int frame = 0; frame < 60; ++frame) ada.loop.Step();
        QCOMPARE(ada.scenes.size(), 1);
        QVERIFY(ada.fixture->HasFinished());
    }

    // No match is joined, so nobody answers these changes, and after a while each must fall back
    // to what it was.
    void aChangeWithoutAnswerIsPutBack() {
        const LogRecorder log;
        Career ada;
        auto& match = ada.Get<IMatchRepository>();
        auto& data = ada.Get<MatchState>().GetData();
        match.ApplyRoleChangeToState({true, -1, 7, TacticsInstructionRole::CAPTAIN});
        // Two changes of tempo follow each other, from nothing to fast and from fast to slow. Both
        // are unanswered, so the value must end up empty and not stop at "fast".
        match.ApplyInstructionChangeToState({true, "", "fast", TacticsInstructionType::tempo});
        match.ApplyInstructionChangeToState({true, "fast", "slow", TacticsInstructionType::tempo});
        QCOMPARE(data.HomeTeam.squad.Roles.Captain.Get(), 7);
        QCOMPARE(data.HomeTeam.squad.Tactics.Get().Tempo, "slow");
        // Twelve steps of one second each, longer than the game waits for an answer.
        for (int second = 0; second < 12; ++second) ada.loop.Step(1);
        QCOMPARE(data.HomeTeam.squad.Roles.Captain.Get(), -1);
        QCOMPARE(data.HomeTeam.squad.Tactics.Get().Tempo, "");
        QVERIFY(!data.AwaitingTacticalChange);
    }

    // Both sides have asked at once, and the other one was first.
    void aRefusalEndsNoPause() {
        const LogRecorder log;
        Career ada;
        auto& pause = ada.Get<MatchState>().GetData().TacticsPauseState;
        // The pause already runs when the refusal comes, because the other side's request was
        // granted.
        pause = MatchStateData::TacticsPauseStateEnum::Paused;
        // The repository must exist before the message is raised, or nobody would react to it.
        ada.Get<IMatchRepository>();
        ada.Get<IMatchService>().ReceivedMatchState.Raise(
            {"", qint64(ServerTypes::OpCode::TACTICS_PAUSE_RESPONSE), R"({"message": "too late"})", {}});
        QVERIFY(pause == MatchStateData::TacticsPauseStateEnum::Paused);
    }

    // An event with a highlight pauses the match while it is shown, and what comes after it has to
    // wait, even when it arrives in a later batch.
    void highlightsFollowOneAnother() {
        MainLoop loop;
        MatchState state;
        const auto queue = MakeOwner<MatchEventQueue>(state, loop);
        auto& data = state.GetData();
        // The goal carries a highlight up to 5, the pass has none and can appear without a pause.
        const ServerTypes::MatchEventWrapper goal{{0, 1, {}, CAT_EVENT_GOAL}, ServerTypes::Highlight{{}, 0, 5}},
            pass{{0, 2, {}, CAT_EVENT_GENERALPLAY1}, {}};
        queue->Add({goal, pass});
        queue->Add({goal});
        // Three events are queued but only the first goal is out, as its highlight holds back the
        // rest.
        QCOMPARE(data.MatchEvents.Count(), 1);
        QVERIFY(data.IsPaused && data.LatestHighlightTime == 5);
        // Six seconds outlast the highlight. The pass follows, and then the second goal, which
        // makes 3 events and starts the next pause.
        for (int second = 0; second < 6; ++second) loop.Step(1);
        QCOMPARE(data.MatchEvents.Count(), 3);
        QVERIFY(data.IsPaused);
        queue->Add({goal});
        // Dropping the queue must also end what is still running. Otherwise the waiting goal would
        // turn up in the fresh state during the next twelve seconds.
        queue->Drop();
        state.ResetData();
        for (int second = 0; second < 12; ++second) loop.Step(1);
        QVERIFY(data.MatchEvents.IsEmpty() && !data.IsPaused);
    }

    void whoMayChangePlaces_data() {
        QTest::addColumn<int>("a");
        QTest::addColumn<int>("b");
        QTest::addColumn<TacticsUsage>("from");
        QTest::addColumn<TacticsUsage>("to");
        QTest::addColumn<int>("gone");  // 1: sent off, 2: taken off
        // Empty means the swap is allowed, "-" means refused for whatever reason, and a longer
        // text is how the reason must end.
        QTest::addColumn<QString>("refusal");
        using enum TacticsUsage;
        QTest::newRow("a substitution") << 2 << 3 << LINEUP << SUB << 0 << "";
        QTest::newRow("two on the bench") << 2 << 3 << SUB << SQUAD << 0 << "-";
        QTest::newRow("the keeper") << 1 << 2 << LINEUP << SUB << 0 << " Can't swap GK with outfield player";
        QTest::newRow("sent off, on the pitch") << 2 << 3 << LINEUP << LINEUP << 1 << "";
        QTest::newRow("sent off, to the bench") << 2 << 3 << LINEUP << SUB << 1 << "-";
        QTest::newRow("taken off") << 2 << 3 << LINEUP << SUB << 2 << "-";
        QTest::newRow("a suspended one goes") << 4 << 3 << LINEUP << SUB << 0 << "";
        QTest::newRow("a suspended one comes") << 2 << 4 << LINEUP << SUB << 0 << "-";
    }
    void whoMayChangePlaces() {
        QFETCH(int, a);
        QFETCH(int, b);
        QFETCH(TacticsUsage, from);
        QFETCH(TacticsUsage, to);
        QFETCH(int, gone);
        QFETCH(QString, refusal);
        // Shared by all the rows, so what a row changes has to be set again: the substitutions and
        // the four players.
        static Career ada;
        auto& data = ada.Get<MatchState>().GetData();
        data.HomeTeam.clubUid = "ours";
        data.HomeTeam.subsRemaining = 2;
        // Player 1 is the keeper, 2 and 3 are outfield players, and 4 is suspended. The rows
        // choose their pair by these numbers.
        for (int id = 1; id <= 4; ++id) {
            const auto player = std::make_shared<Player>();
            player->PlayerInstanceId = id;
            player->Contract.emplace();  // without an end
            player->Position = id == 1 ? 1 : 8;
            player->Statuses.Status.Suspension.IsSuspended = id == 4;
            ada.Get<PlayerState>().AddPlayer(player);
        }
        QString reason;
        // The two kinds of leaving go in as separate flags, so a row with 1 sets the one for sent
        // off and a row with 2 the one for taken off.
        const bool can = ada.Get<IMatchRepository>().PositionsCanSwap(reason, "ours", a, b, from, to, gone == 2, false,
                                                                      gone == 1, false);
        QCOMPARE(can, refusal.isEmpty());
        if (refusal.size() > 1) QVERIFY(reason.endsWith(refusal));
        // With none left, even 2 and 3, whom nothing else keeps apart, must be refused, whichever
        // places the row names.
        data.HomeTeam.subsRemaining = 0;
        QVERIFY(
            !ada.Get<IMatchRepository>().PositionsCanSwap(reason, "ours", 2, 3, from, to, false, false, false, false));
        QVERIFY(reason.endsWith(" No more substitutions left"));
    }
};
TEST_CLASS(MatchRepositoryTest);
#include "MatchRepositoryTest.moc"
