#include "../GameAtHand.h"
#include "World.h"
#include "application/ApplicationService.h"
#include "clubs/ClubState.h"
#include "leagues/LeagueState.h"
#include "messages/ClubMessages.h"
#include "pictures.h"

using namespace std::chrono_literals;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

// A manager who opens the game again when the season is over.
struct LastDay : GameAtHand {
    LastDay() {
        Open();
        Moment last{};
        server.Change([&](World& world) {
            last = world.db.Value<Moment>("SELECT max(kickoff) FROM fixtures").value();
            next = world.db.Value<Moment>("SELECT next FROM seasons").value();
        });
        ComeBackAt(last + 1h);
    }
    void ComeBackAt(Moment then) {
        server.SetClock(then);
        server.Change([](World&) {});  // plays all that is due
        Await(loop, Get<IApplicationService>().ResetApp());
    }
    Navigator& Now() { return Get<Navigator>(); }  // each start has its own
    std::shared_ptr<ClubData> Club() { return Get<ClubState>().GetClubByID(Get<UserState>().GetUserId()); }
    // Whatever else greets the player has gone.
    bool IsOpen(ModalViewID id) {
        Get<TutorialsScriptableObject>().skipOnboardingTutorial = true;  // each start has its own
        if (Now().IsLoadingScreenOrModal()) return false;
        if (Now().GetModalCount() && Now().GetTopModalID() != id) Now().CloseAllButSpecificModals({id});
        return Now().GetTopModalID() == id && !Now().IsLoadingTab() && !Get<LoadingSpinnerViewModel>().visible;
    }
    bool TurnTo(const QString& part, TabViewID tab) {
        player.Press(part);
        return WaitUntil(loop, [&] { return Now().GetTopTabID() == tab && !Now().IsLoadingTab(); });
    }
    void Save(const QString& name) {
        int calm = 0;
        WaitUntil(loop, [&] { return (calm = Get<LoadingSpinnerViewModel>().visible ? 0 : calm + 1) > 60; });
        for (const QSize size : {QSize(1280, 720), QSize(900, 420)}) SavePicture(game.window, "season/" + name, size);
    }

    Moment next{};
};

}  // namespace

class YearbookTest : public QObject {
    Q_OBJECT

private slots:
    void aSeasonIsReadAndTheNextOneBegins() {
        LastDay ada;
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::EndOfSeasonModal) && ada.player.Find("season-goals"));
        const auto club = ada.Club();
        const auto amount = [&](const char* name) { return ada.player.Find(name)->property("amount").toString(); };
        const auto league = club->ClubSummary.DomesticLeague.Get();
        QCOMPARE(league->GamesPlayed.Get(), 15);
        QCOMPARE(amount("season-goals"), QString::number(club->ClubSummary.OverallGoals()));
        ada.Save("summary");

        QVERIFY(ada.TurnTo("part-1", TabViewID::EndOfSeason_League));
        const auto standing =
            ada.Get<LeagueState>().GetStanding(club->ClubID, club->competitions.DomesticLeague.LeagueID);
        const QString place = ada.Get<ILocalizer>().LocalizeNumberAsync(standing->Position, NumberFormat::Ordinal);
        QCOMPARE(amount("final-place"), place);
        QVERIFY(!ada.player.Find("last-match"));
        ada.Save("league");
        QVERIFY(ada.TurnTo("part-2", TabViewID::EndOfSeason_Players));
        WAIT_UNTIL(ada.loop, ada.player.Find("award-4"));
        ada.Save("players");
        QVERIFY(ada.TurnTo("part-3", TabViewID::EndOfSeason_DomesticCup));  // the first season has no champions cup
        QVERIFY(!ada.player.Find("part-4") && ada.player.Find("last-match"));
        ada.Save("cup");

        // Closed, it comes back with the next look at the club; finished, it doesn't.
        const auto comeBack = [&] {
            Await(ada.loop, ada.Now().ShowScreen(ScreenViewID::FinancesScreen));
            ada.Now().GoToPrevious(true, ScreenViewID::ClubOverviewScreen);
            return WaitUntil(ada.loop, [&] { return ada.player.Find("season-pass"); });
        };
        ada.player.Press("close");
        WAIT_UNTIL(ada.loop, ada.Now().GetModalCount() == 0);
        QVERIFY(comeBack());
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::EndOfSeasonModal) && ada.player.Find("season-goals"));
        ada.player.Press("finish-season");
        WAIT_UNTIL(ada.loop, ada.Now().GetModalCount() == 0);
        int told = 0;
        const auto ended = ada.Get<Broker<SeasonEndedEvent>>().Subscribe([&](auto&) { ++told; });
        QVERIFY(comeBack());
        QCOMPARE(told, 0);

        Await(ada.loop, ada.Now().ShowModal(ModalViewID::EndOfSeasonReportModal));
        WAIT_UNTIL(ada.loop, ada.player.Find("league") && ada.player.Find("league")->property("text") == place);
        QCOMPARE(ada.player.Text("season-wins"), QString::number(club->ClubSummary.OverallWins()));
        ada.Save("report");
        ada.player.Press("close");

        ada.ComeBackAt(ada.next + 1h);
        WAIT_UNTIL(ada.loop, ada.Club() && ada.Club()->SeasonNumber == 2);
        QVERIFY(EnterGame(ada.game));
        QVERIFY(!ada.Club()->HasUserEndOfSeasonModalFinished());  // its own yearbook will open again
    }
};
TEST_CLASS(YearbookTest);
#include "YearbookTest.moc"
