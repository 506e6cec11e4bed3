#include "../GameAtHand.h"
#include "LiveMatch.h"
#include "MatchDayScreenViewModel.h"
#include "MatchRoad.h"
#include "fixtures/IFixtureRepository.h"
#include "pictures.h"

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
        server.SetClock(kickOff - 8s);
        Get<MatchRoad>().joinMatch(fixture->ID);
        if (!WaitUntil(loop, [this] { return IsOpen(ScreenViewID::MatchDayScreen); })) qFatal("no match to see");
    }
    bool IsOpen(ScreenViewID id) { return navigator.GetTopScreenID() == id && !navigator.IsLoadingScreenOrModal(); }
    bool IsOpen(TabViewID id) { return navigator.GetTopTabID() == id && !navigator.IsLoadingTab(); }
    MatchDayScreenViewModel& Screen() {
        return *qobject_cast<MatchDayScreenViewModel*>(navigator.GetTopScreen()->viewModel);
    }
    int Goals(int of) { return of == side ? Screen().Board()->homeGoals : Screen().Board()->awayGoals; }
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
        QVERIFY(!ada.player.Find("match-ratings")->isEnabled());

        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, screen.Voice()->Bar()->beat == 1);
        QCOMPARE(ada.Goals(0), 0);  // nobody knows yet
        ada.Picture("chance");
        ada.server.SetSpeed(1);
        WAIT_UNTIL(ada.loop, ada.Goals(0) == 1);
        ada.server.Change(RepeatMatches);
        ada.Frames(60);
        QCOMPARE(ada.Goals(0), 1);
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, screen.Board()->minute >= 35);
        ada.Picture("overview");
        ada.Picture("overview", {900, 420});
        for (const auto& [name, id] : {std::pair{"match-figures", TabViewID::MatchDayScreen_MatchStats},
                                       {"match-ratings", TabViewID::MatchDayScreen_Ratings},
                                       {"match-timeline", TabViewID::MatchDayScreen_Timeline}}) {
            ada.player.Press(name);
            WAIT_UNTIL(ada.loop, ada.IsOpen(id));
            ada.Picture(name);
            ada.Picture(name, {900, 420});
        }

        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::HalfTime);
        ada.server.SetSpeed(0);
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Tactics));
        ada.Frames(60);
        ada.Picture("half-time");

        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::InProgress);
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Overview));
        ada.player.Press("tactics");
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::TacticsPause);
        ada.server.SetSpeed(0);
        WAIT_UNTIL(ada.loop, ada.IsOpen(TabViewID::MatchDayScreen_Tactics));
        QCOMPARE(screen.pauses.value(), 3);
        ada.Frames(60);
        ada.Picture("pause");

        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::PenaltyShootout);
        ada.server.SetSpeed(5);
        WAIT_UNTIL(ada.loop, ada.match.HomeTeam.penaltyShootoutScore + ada.match.AwayTeam.penaltyShootoutScore >= 2);
        WAIT_UNTIL(ada.loop, screen.Voice()->Bar()->beat == 0);
        ada.Picture("shoot-out");
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::EndOfMatchModal);
        WAIT_UNTIL(ada.loop, ada.player.Find("match-score"));
        QCOMPARE(ada.player.Text("match-score"), ada.side ? "0 - 3" : "3 - 0");
        QCOMPARE(ada.player.Text("match-result"), "Won on penalties");
        ada.Picture("end");
        ada.Picture("end", {900, 420});
        ada.player.Press("close");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::MatchDayScreen) && ada.navigator.GetModalCount() == 0);
        ada.server.SetSpeed(1);
        ada.player.Press("leave");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::ClubOverviewScreen));
        QVERIFY(ada.fixture->HasFinished());

        ada.Get<MatchRoad>().watchHighlights(ada.fixture->ID);
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::MatchDayScreen));
        WAIT_UNTIL(ada.loop, ada.Goals(0) == 1);
        ada.Picture("replay");
        ada.server.SetSpeed(1);
        WAIT_UNTIL(ada.loop, ada.match.CurrentMatchStatus == Status::FullTime);
        QCOMPARE(ada.Goals(1), 1);
    }

    // The bench finds somebody for an injured player, and he comes on.
    void theBenchHelps() {
        MatchDay ada({{1, 3, {4, 3}, CAT_EVENT_INJURED}, {0, 5, {4, 3}, CAT_EVENT_INJURED}});
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.player.Find("offer"));
        QCOMPARE(ada.match.MatchEvents.list().back().TeamId, ada.side);
        ada.Picture("offer");
        ada.server.SetSpeed(1);
        const auto& team = ada.side ? ada.match.AwayTeam : ada.match.HomeTeam;
        const int injured = team.squad.Lineup[4]->PlayerInstanceId;
        ada.player.Press("accept");
        WAIT_UNTIL(ada.loop, team.subsRemaining == 4 && !ada.match.AwaitingTacticalChange);
        QVERIFY(team.squad.Lineup[4]->PlayerInstanceId != injured);
        WAIT_UNTIL(ada.loop, !ada.player.Find("offer"));
    }

    // A result that can't be saved never comes; the player can go all the same.
    void nobodyWaitsForALostResult() {
        MatchDay ada({{0, 10, {9, 7}, CAT_EVENT_GOAL}});
        ada.server.SetSpeed(0);
        ada.match.CurrentMatchStatus = Status::FullTime;
        auto& spinner = ada.Get<LoadingSpinnerViewModel>();
        WAIT_UNTIL(ada.loop, spinner.visible);
        ada.Get<IMatchService>().ReceivedMatchState.Raise(
            {"", qint64(ServerTypes::OpCode::DONE), R"({"reportSaveStatus": 3})", {}});
        WAIT_UNTIL(ada.loop, !spinner.visible);
        ada.server.SetSpeed(1);
        ada.player.Press("leave");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::ClubOverviewScreen));
    }
};
TEST_CLASS(LiveMatchDayTest);
#include "LiveMatchDayTest.moc"
