#include "../GameAtHand.h"
#include "GameClock.h"
#include "MatchDayScreenViewModel.h"
#include "MatchReportTabs.h"
#include "MatchRoad.h"
#include "TacticsBackEnds.h"
#include "application.h"
#include "fixtures/IFixtureRepository.h"
#include "pictures.h"
#include "season/LiveMatch.h"

using namespace std::chrono_literals;
using enum ServerTypes::MatchEventCategory;
using ServerTypes::Matchevent;
using Status = MatchStateData::MatchStatus;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

// A manager on the day of the next match, which goes as the test says. The club is side 0 of the script.
struct MatchDay : GameAtHand {
    explicit MatchDay(std::vector<Matchevent> script) {
        Open();
        user = Get<UserState>().GetUserId();
        fixture = Get<IFixtureRepository>().GetClubsNextFixtureFromState(user);
        side = fixture->HomeID.Get() == user ? 0 : 1;
        for (auto& event : script) event.TeamId = event.TeamId == side ? 0 : 1;
        const Moment kickOff = fixture->DateTimeUTC;
        server.Change([&, id = fixture->ID.Get()](World& world) {  // everybody else plays another day
            world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id <> ?", kickOff + 24h, id);
            StageMatch(world, id, script);
        });
        server.SetClock(kickOff - 20s);  // enough for a busy machine to get there
        Get<MatchRoad>().joinMatch(fixture->ID);
        WaitUntil(loop, [this] { return !navigator.GetTopScreen(); });
        GoBack();  // to nowhere: the match is on its way
        const auto isReady = [this] { return IsOpen(ScreenViewID::MatchDayScreen) && !navigator.IsLoadingTab(); };
        if (!WaitUntil(loop, isReady)) qFatal("no match to see");
    }
    bool IsOpen(ScreenViewID id) { return navigator.GetTopScreenID() == id && !navigator.IsLoadingScreenOrModal(); }
    bool IsOpen(TabViewID id) { return navigator.GetTopTabID() == id && !navigator.IsLoadingTab(); }
    MatchDayScreenViewModel& Screen() {
        return *qobject_cast<MatchDayScreenViewModel*>(navigator.GetTopScreen()->viewModel);
    }
    MatchTeamData& Team(int of) { return of == side ? match.HomeTeam : match.AwayTeam; }
    std::shared_ptr<Player> At(int of, int place) { return Team(of).squad.Lineup[place]->Player; }
    // By the real clock, as the match goes on while highlights are shown.
    bool PlayTo(int minute) {
        server.SetSpeed(60);
        const bool there = WaitUntil(loop, [&] { return Screen().boardPart()->minute >= minute; });
        server.SetSpeed(1);
        return there;
    }
    void GoBack() { QTest::keyClick(&game.window, Qt::Key_Escape); }
    int Goals(int of) { return of == side ? Screen().boardPart()->homeGoals : Screen().boardPart()->awayGoals; }
    void Picture(const char* name, QSize size = {1280, 720}) {
        server.SetSpeed(0);
        SavePicture(game.window, QString("live-") + name, size);
    }
    void Frames(int count) {
        const int last = loop.FrameCount() + count;
        WaitUntil(loop, [&] { return loop.FrameCount() >= last; });
    }

    MatchStateData& match = Get<MatchState>().GetData();
    QString user;
    std::shared_ptr<Fixture> fixture;
    int side = 0;
};

}  // namespace

class LiveMatchDayTest : public QObject {
    Q_OBJECT

private slots:
    // While the server thinks over whether he may join, he taps on what he still sees.
    void nobodyTouchesThePageThatGoes() {
        GameAtHand ada;
        ada.Open();
        const auto next = ada.Get<IFixtureRepository>().GetClubsNextFixtureFromState(ada.Get<UserState>().GetUserId());
        const QPoint pass = ada.player.Centre("season-pass");
        ada.server.DelayNext(1s, "rpcJoinMatch");
        ada.Get<MatchRoad>().joinMatch(next->ID);
        QTest::mouseClick(&ada.game.window, Qt::LeftButton, {}, pass);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal);  // he is days too early
        QCOMPARE(ada.navigator.GetTopScreenID(), ScreenViewID::ClubOverviewScreen);
        ada.player.Press("season-pass");
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopScreenID() == ScreenViewID::ShopScreen);
    }

    // His line is open by then, but he isn't in.
    void whoIsRefusedAtTheDoorKnocksAgain() {
        GameAtHand ada;
        ada.Open();
        const auto next = ada.Get<IFixtureRepository>().GetClubsNextFixtureFromState(ada.Get<UserState>().GetUserId());
        ada.server.SetClock(next->DateTimeUTC.Get() + 1s);
        ada.server.RefuseNext(500, "busy", "match/join");
        ada.Get<MatchRoad>().joinMatch(next->ID);
        WAIT_UNTIL(ada.loop, ada.player.Text("toast").endsWith("busy"));
        ada.Get<MatchRoad>().joinMatch(next->ID);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopScreenID() == ScreenViewID::MatchDayScreen);
    }

    // As an event's does when its server was started anew.
    void aMatchThatBeginsAgainHasNoGoals() {
        MatchDay ada({{0, 2, {9, 7}, CAT_EVENT_GOAL}});
        ada.server.SetSpeed(6);  // or it may be over before a busy machine has told of the goal
        WAIT_UNTIL(ada.loop, ada.Goals(0) == 1);
        ada.server.SetSpeed(1);
        ada.server.Change([id = ada.fixture->ID.Get()](World& world) {
            world.live.clear();
            world.db.Run("DELETE FROM live");
            world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id = ?", world.now + 50s, id);
        });
        ada.server.DropSockets();
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::CountdownToKickOff);
        QCOMPARE(ada.Goals(0), 0);
    }

    // From the tunnel to the shoot-out and home again, then once more in its moments.
    void aWholeMatch() {
        MatchDay ada({{0, 10, {9, 7}, CAT_EVENT_GOAL},
                      {1, 30, {5, 3}, CAT_EVENT_BOOKED},
                      {1, 58, {9, 7}, CAT_EVENT_GOAL},
                      {0, 0, {9}, CAT_EVENT_PENALTY_GOAL},
                      {0, 0, {9}, CAT_EVENT_PENALTY_GOAL},
                      {0, 0, {9}, CAT_EVENT_PENALTY_GOAL},
                      {1, 0, {9}, CAT_EVENT_PENALTY_SAVED},
                      {1, 0, {9}, CAT_EVENT_PENALTY_SAVED},
                      {1, 0, {9}, CAT_EVENT_PENALTY_SAVED}});
        auto& screen = ada.Screen();
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Overview) && screen.breakSeconds > 0);
        ada.Picture("kick-off");
        ada.Picture("kick-off", {900, 420});
        QVERIFY(!ada.player.Find("match-ratings")->isEnabled());

        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, screen.voicePart()->barPart()->beat == 1);
        QCOMPARE(ada.Goals(0), 0);  // nobody knows yet
        ada.Picture("chance");
        ada.server.SetSpeed(1);
        WAIT_UNTIL(ada.loop, ada.Goals(0) == 1);
        ada.server.Change(RepeatMatches);
        ada.Frames(60);
        QCOMPARE(ada.Goals(0), 1);
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, screen.boardPart()->minute >= 35);
        ada.Picture("overview");
        ada.Picture("overview", {900, 420});
        ada.server.DelayNext(1s, "rpcJoinOrCreateMatch");
        ada.Get<IMatchRepository>().ApplyFormationChangeToState({ada.side == 0, "4-4-2"});  // on its way to the server
        ada.server.DropSockets();
        WAIT_UNTIL(ada.loop, screen.lost && ada.player.Text("toast").contains("Check whether"));
        ada.Picture("lost");
        ada.server.SetSpeed(1);
        WAIT_UNTIL(ada.loop, !screen.lost && ada.match.Initialized);
        for (const auto& [name, id] : {std::pair{"match-figures", TabViewID::MatchDayScreen_MatchStats},
                                       {"match-ratings", TabViewID::MatchDayScreen_Ratings},
                                       {"match-timeline", TabViewID::MatchDayScreen_Timeline}}) {
            ada.player.Press(name);
            WAIT_UNTIL(ada.loop, ada.IsOpen(id));
            ada.Picture(name);
            ada.Picture(name, {900, 420});
        }

        // A pause in added time is over before the second half.
        ada.match.CurrentMatchTimeInMins = 45.5;
        for (const Status now : {Status::TacticsPause, Status::InProgress}) ada.match.CurrentMatchStatus = now;
        QCOMPARE(screen.status.value(), "First half");
        ada.server.SetSpeed(10);  // a busy machine would miss breaks of half a second
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::HalfTime);
        ada.server.SetSpeed(0);
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Tactics));
        ada.Frames(60);
        ada.Picture("half-time");
        ada.Picture("half-time", {900, 420});

        ada.server.SetSpeed(10);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::InProgress);
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Overview));
        ada.player.Press("tactics");
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::TacticsPause);
        ada.server.SetSpeed(0);
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Tactics));
        QCOMPARE(screen.pauses.value(), 3);
        ada.Frames(60);
        ada.match.IsPaused = true;  // the last highlight is still on
        ada.Frames(5);
        QCOMPARE(screen.timer.value(), QString::number(ada.match.TacticsPauseCountdown));
        ada.match.IsPaused = false;
        ada.Picture("pause");
        // Who looks at the timeline in his last pause comes back.
        ada.match.UsersRemainingPauses = 0;
        ada.player.Press("match-timeline");
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Timeline));
        ada.player.Press("tactics");
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Tactics));

        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::PenaltyShootout);
        ada.server.SetSpeed(5);
        WAIT_UNTIL(ada.loop, ada.match.HomeTeam.penaltyShootoutScore + ada.match.AwayTeam.penaltyShootoutScore >= 2);
        WAIT_UNTIL(ada.loop, screen.voicePart()->barPart()->beat == 0);
        ada.Picture("shoot-out");
        ada.Picture("shoot-out", {900, 420});
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::EndOfMatchModal);
        WAIT_UNTIL(ada.loop, ada.player.Find("match-score"));
        QCOMPARE(ada.player.Text("match-score"), ada.side ? "0–3" : "3–0");
        QCOMPARE(ada.player.Text("match-result"), "Won on penalties");
        ada.Picture("end");
        ada.Picture("end", {900, 420});
        ada.player.Press("close");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::MatchDayScreen) && ada.navigator.GetModalCount() == 0);
        ada.server.SetSpeed(1);
        // Whoever stays for a while hears how the others have played.
        const auto all = ada.Get<FixtureState>().GetAllFixtures();
        const auto other = *std::ranges::find_if(all, [&](const auto& one) {
            return one != ada.fixture && one->DateTime.Get() == ada.fixture->DateTime.Get();
        });
        ada.server.Change(
            [id = other->ID.Get()](World& world) { world.db.Run("UPDATE fixtures SET played = 1 WHERE id = ?", id); });
        ada.Get<GameClock>().Set(ada.fixture->DateTimeUTC);
        ada.player.Press("fixtures");
        WAIT_UNTIL(ada.loop, other->HasFinished());
        ada.player.Press("leave");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::ClubOverviewScreen));
        QVERIFY(ada.fixture->HasFinished());

        ada.Get<MatchRoad>().watchHighlights(ada.fixture->ID);
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::MatchDayScreen));
        WAIT_UNTIL(ada.loop, ada.match.MatchEvents.Count() == 2 && ada.Screen().voicePart()->barPart()->beat == 1);
        QCOMPARE(ada.Goals(0), 0);  // nobody knows yet
        WAIT_UNTIL(ada.loop, ada.Goals(0) == 1);
        ada.Picture("replay");
        ada.server.SetSpeed(1);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::FullTime);
        QCOMPARE(ada.Goals(1), 1);
        ada.GoBack();
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::ClubOverviewScreen));
        QVERIFY(!ada.match.Initialized);  // the replay didn't go on after him
    }

    // Goals and cards belong to who has earned them, also after he has been replaced, and in the report as in the
    // match.
    void oneMatchIsToldTheSameEverywhere() {
        using Stats = MatchTeamData::MatchStats;
        MatchDay ada({{0, 5, {9, 7}, CAT_EVENT_GOAL},
                      {0, 6, {5}, CAT_EVENT_SENTOFF},
                      {1, 7, {6}, CAT_EVENT_BOOKED},
                      {1, 8, {3, 9}, CAT_EVENT_OWNGOAL},
                      {0, 80, {10, 6}, CAT_EVENT_GOAL}});
        auto& board = *ada.Screen().boardPart();
        WAIT_UNTIL(ada.loop, ada.Team(1).squad.Lineup.Count() == 16 && ada.At(0, 9));
        const QString scorer = ada.At(0, 9)->Surname, unlucky = ada.At(0, 3)->Surname, last = ada.At(0, 10)->Surname;
        const QStringList told{ada.At(0, 9)->GetShortenedFullName(), ada.At(0, 3)->GetShortenedFullName(),
                               ada.At(0, 10)->GetShortenedFullName()};
        QVERIFY(ada.PlayTo(20));
        const auto figure = [&](int of, Stats key) {
            return board.figures.value()[of == ada.side ? 0 : 1].toList()[int(key)].toInt();
        };
        WAIT_UNTIL(ada.loop, figure(1, Stats::YellowCards) == 1);
        QVERIFY(figure(1, Stats::RedCards) == 0 && figure(0, Stats::RedCards) == 1 &&
                figure(0, Stats::YellowCards) == 0);

        int reserve = 11;
        while (ada.At(0, reserve)->IsGK()) ++reserve;
        auto& handler = ada.navigator.CurrentLifetimeScope()->Get<MatchTacticsHandler>();
        Await(ada.loop, handler.PopulatePlayers());
        Await(ada.loop,
              handler.OnLineUpChange(9, ada.At(0, 9)->PlayerInstanceId, reserve, ada.At(0, reserve)->PlayerInstanceId));
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::EndOfMatchModal);
        const auto scorers = board.scorers.value();
        QVERIFY2(scorers[ada.side].contains(scorer) && scorers[ada.side].contains(last), qPrintable(scorers[ada.side]));
        QVERIFY2(scorers[1 - ada.side].contains(unlucky), qPrintable(scorers[1 - ada.side]));

        ada.server.SetSpeed(1);
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchReportModal, ada.fixture->ID.Get()));
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchReport_Summary));
        auto& summary = *qobject_cast<MatchReport_SummaryTabViewModel*>(ada.navigator.GetTopTab()->viewModel);
        WAIT_UNTIL(ada.loop, !summary.events.value().isEmpty());
        QStringList reported;
        for (const auto& event : summary.events.value())
            if (event.toMap()["kind"] == "goal") reported << event.toMap()["who"].toString();
        QCOMPARE(reported, told);
    }

    // Whoever comes on for the other side stands on the pitch, in the place of whom he replaced.
    void rivalsComeOnToo() {
        MatchDay ada({{1, 5, {12, 7}, CAT_EVENT_SUBMADE}});
        const auto isChange = [&](const Matchevent& event) {
            return event.cat == CAT_EVENT_SUBMADE && MatchBoard::SideOf(event) != ada.side;
        };
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, std::ranges::any_of(ada.match.MatchEvents.list(), isChange));
        ada.server.SetSpeed(1);
        const auto change = *std::ranges::find_if(ada.match.MatchEvents.list(), isChange);
        const auto& lineup = ada.Team(1).squad.Lineup;
        const auto placeOf = [&](std::size_t which) {
            const auto man = ada.Screen().boardPart()->PlayerOf(change, which);
            return std::ranges::find(lineup.list(), man, [](const auto& entry) { return entry->Player; }) -
                   lineup.begin();
        };
        QVERIFY(placeOf(0) < 11 && placeOf(1) >= 11);
    }

    // The bench finds somebody for an injured player, and he comes on.
    void theBenchHelps() {
        MatchDay ada({{1, 3, {4, 3}, CAT_EVENT_INJURED}, {0, 5, {4, 3}, CAT_EVENT_INJURED}});
        ada.server.SetSpeed(60);
        const auto injuries = [&] {
            return std::ranges::count(ada.match.MatchEvents, CAT_EVENT_INJURED, &Matchevent::cat);
        };
        WAIT_UNTIL(ada.loop, injuries() == 2);
        ada.server.SetSpeed(1);  // the half would be over before a busy machine has found somebody
        WAIT_UNTIL(ada.loop, ada.player.Find("offer"));
        ada.match.IsPaused = true;  // nor does the offer run out meanwhile
        QCOMPARE(ada.match.MatchEvents.list().back().TeamId, ada.side);
        ada.Picture("offer");
        const auto& team = ada.side ? ada.match.AwayTeam : ada.match.HomeTeam;
        const int injured = team.squad.Lineup[4]->PlayerInstanceId;
        ada.player.Press("accept");
        ada.match.IsPaused = false;
        WAIT_UNTIL(ada.loop, team.subsRemaining == 4 && !ada.match.AwaitingTacticalChange);
        QVERIFY(team.squad.Lineup[4]->PlayerInstanceId != injured);
        WAIT_UNTIL(ada.loop, !ada.player.Find("offer"));
    }

    // Who asked for a pause in vain may ask again.
    void aPauseWithoutAnswer() {
        MatchDay ada({{0, 1, {5}, CAT_EVENT_BOOKED}});
        QVERIFY(ada.PlayTo(2));
        ada.server.DelayNext(1min, "match/data");
        ada.player.Press("tactics");
        WAIT_UNTIL(ada.loop, !ada.player.Find("tactics")->isEnabled());
        for (int second = 0; second < 12; ++second) ada.loop.Step(1);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal);
        QVERIFY(ada.player.Find("tactics")->isEnabled());
    }

    // The end comes before he has made up his mind whether to give the match up.
    void nobodyForfeitsWhatIsOver() {
        MatchDay ada({});
        ada.match.Mode = MatchStateData::MatchMode::EventMatch;
        QVERIFY(!ada.game.window.close());  // it asks as the button does
        QVERIFY(!ada.game.window.close());  // once, also after a double click
        WAIT_UNTIL(ada.loop, ada.player.Find("confirm") && !ada.navigator.IsLoadingScreenOrModal());
        QVERIFY(!ada.game.window.close());  // however slow that was
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::EndOfMatchModal);
        WAIT_UNTIL(ada.loop, ada.navigator.GetModalCount() == 1);
        for (const Status now : {Status::InProgress, Status::Done}) ada.match.CurrentMatchStatus = now;
        QCOMPARE(ada.Screen().status.value(), "Full time");  // also to who missed the whistle
        for (const Status now : {Status::PenaltyShootout, Status::Done}) ada.match.CurrentMatchStatus = now;
        QCOMPARE(ada.Screen().status.value(), "Penalties");
    }

    // A result that can't be saved never comes; the player can go all the same.
    void nobodyWaitsForALostResult() {
        MatchDay ada({{0, 10, {9, 7}, CAT_EVENT_GOAL}});
        ada.server.SetSpeed(0);
        // Who lost the line before the kick-off comes back for the shoot-out.
        ada.match.CurrentMatchStatus = Status::PenaltyShootout;
        QVERIFY(ada.player.Find("match-ratings")->isEnabled());
        // Another server names the teams first, and tells some time later how far the match is.
        ada.match.CurrentMatchTimeInMins = 60;
        ada.match.StateUpToDate = true;
        ada.match.CurrentMatchStatus = Status::InProgress;
        QCOMPARE(ada.Screen().status.value(), "Second half");
        auto& spinner = ada.Get<LoadingSpinnerViewModel>();
        WaitUntil(ada.loop, [&] {
            ada.match.CurrentMatchStatus = Status::FullTime;  // again after what was on its way
            return bool(spinner.visible);
        });
        ada.Get<IMatchService>().ReceivedMatchState.Raise(
            {"", qint64(ServerTypes::OpCode::DONE), R"({"reportSaveStatus": 3})", {}});
        WAIT_UNTIL(ada.loop, !spinner.visible);
        ada.server.SetSpeed(1);
        ada.server.DelayNext(300ms, "/standings");
        ada.player.Press("leave");
        WAIT_UNTIL(ada.loop, !ada.Get<IMatchService>().IsConnected());
        ada.Get<ApplicationSignals>().Focus.Raise(true);  // nor does a glance at another window call him back
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::ClubOverviewScreen));
        QCOMPARE(ada.navigator.GetModalCount(), 0);
    }
};
TEST_CLASS(LiveMatchDayTest);
#include "LiveMatchDayTest.moc"
