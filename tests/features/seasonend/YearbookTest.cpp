#include "../GameAtHand.h"
#include "../OwnLeague.h"
#include "../cups/CupWorld.h"
#include "GameClock.h"
#include "LeagueTabs.h"
#include "application/ApplicationService.h"
#include "gameworld/IGameWorldRepository.h"
#include "leagues/LeagueState.h"
#include "pictures.h"

using namespace std::chrono_literals;
using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

// A manager whose seasons pass within seconds.
struct Career : GameAtHand {
    Career() {
        Open();
        server.Change([this](World& world) {
            last = world.db.Value<Moment>("SELECT max(kickoff) FROM fixtures").value();
            next = world.db.Value<Moment>("SELECT next FROM seasons").value();
            PlayOwnLeagueAlone(world);
        });
    }

    // On the server and in the game, which stays open.
    void PassTimeTo(Moment then) {
        server.SetClock(then);
        server.Change([](World&) {});  // plays all that is due
        Get<GameClock>().Follow(server.Ahead());
        Get<GlobalSettingsScriptable>().fixtureTickerIntervalMs = 20;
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
    bool GoHome() {
        Await(loop, Now().ShowScreen(ScreenViewID::FinancesScreen));
        GoBack();
        return WaitUntil(loop, [&] { return player.Find("season-pass"); });
    }
    void Save(const QString& name) { Draw("season/" + name); }

    Moment last{}, next{};  // the first season's last match, and the season after it
};

}  // namespace

class YearbookTest : public QObject {
    Q_OBJECT

private slots:
    // While the game stays open: from the first table to the yearbook, and into the next season.
    void aSeasonPassesAndTheNextOneBegins() {
        Career ada;
        // Another one has been read in a friend's world, and stays so there.
        const QString read = "another-club/1";
        auto& preferences = ada.Get<Preferences>();
        preferences.Set("FinishedSeason", read);
        Await(ada.loop, ada.Get<IGameWorldRepository>().InitialiseClub(ada.Club()->ClubID));
        QCOMPARE(preferences.GetText("FinishedSeason"), read);
        // A tester has been through its yearbook long before.
        ada.Get<IGameWorldRepository>().FinishSeason();
        Await(ada.loop, ada.Get<IGameWorldRepository>().InitialiseClub(ada.Club()->ClubID));
        ada.Visit(ScreenViewID::LeagueScreen);
        WAIT_UNTIL(ada.loop, ada.player.Find("standings") && ada.Now().GetTopTab()->viewModel);
        auto& league = *qobject_cast<LeagueScreen_LeagueTableViewModel*>(ada.Now().GetTopTab()->viewModel);
        const auto played = [&] { return league.standingsPart()->tablePart()->Collection().at(1)->cells[3].text; };
        QCOMPARE(played(), "0");
        ada.PassTimeTo(ada.last + 1h);
        WAIT_UNTIL(ada.loop, played() == "15");
        const QString place = league.place;
        ada.player.Press("home");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::EndOfSeasonModal) && ada.player.Find("season-goals"));
        const auto club = ada.Club();
        const auto amount = [&](const char* name) { return ada.player.Find(name)->property("amount").toString(); };
        QCOMPARE(club->ClubSummary.DomesticLeague.Get()->GamesPlayed.Get(), 15);
        QCOMPARE(amount("season-goals"), QString::number(club->ClubSummary.OverallGoals()));
        ada.Save("summary");

        QVERIFY(ada.TurnTo("part-1", TabViewID::EndOfSeason_League));
        QCOMPARE(amount("final-place"), place);
        QVERIFY(!ada.player.Find("last-match"));
        ada.Save("league");
        const int guest = club->AllPlayers[0];  // with one good day
        ada.server.Change([guest](World& world) {
            world.db.Run("UPDATE statistics SET performance = 7.48 * played");
            world.db.Run("UPDATE statistics SET played = 1, performance = 9 WHERE player = ?", guest);
        });
        QVERIFY(ada.TurnTo("part-2", TabViewID::EndOfSeason_Players));
        WAIT_UNTIL(ada.loop, ada.player.Find("award-4"));
        QCOMPARE(amount("award-2"), "7.5");
        const int best = (*club->ClubSeasonSummary.Find(1))->bestPerformer.playerId;
        const auto seasons = Await(ada.loop, ada.Get<IPlayerRepository>().GetHistory(best)).HistoryData;
        QCOMPARE(seasons[0]->AverageRating.Get(), 75);  // as his profile and the squad tell it
        ada.Save("players");
        QVERIFY(ada.TurnTo("part-3", TabViewID::EndOfSeason_DomesticCup));  // the first season has no champions cup
        QVERIFY(!ada.player.Find("part-4"));
        ada.Save("cup");
        ada.player.Press("last-match");
        WAIT_UNTIL(ada.loop, ada.Now().GetTopModalID() == ModalViewID::MatchReportModal);
        ada.Now().CloseTopModal();

        // Closed, it comes back with the next look at the club; finished, it doesn't, not even after a new start.
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::EndOfSeasonModal));
        ada.player.Press("close");
        WAIT_UNTIL(ada.loop, ada.Now().GetModalCount() == 0);
        QVERIFY(ada.GoHome());
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::EndOfSeasonModal) && ada.player.Find("season-goals"));
        ada.player.Press("finish-season");
        WAIT_UNTIL(ada.loop, ada.Now().GetModalCount() == 0);
        int told = 0;
        const auto ended = ada.Get<Broker<SeasonEndedEvent>>().Subscribe([&](auto&) { ++told; });
        Await(ada.loop, ada.Get<IApplicationService>().ResetApp());
        WAIT_UNTIL(ada.loop, !ada.Club());
        QVERIFY(EnterGame(ada.game));
        QVERIFY(ada.GoHome());
        QVERIFY(told == 0 && ada.Club()->HasClubsSeasonEnded());

        Await(ada.loop, ada.Now().ShowModal(ModalViewID::EndOfSeasonReportModal));
        WAIT_UNTIL(ada.loop, ada.player.Find("league") && ada.player.Find("league")->property("text") == place);
        QCOMPARE(ada.player.Text("season-wins"), QString::number(ada.Club()->ClubSummary.OverallWins()));
        ada.Save("report");
        ada.player.Press("close");

        // What the place has earned is paid, and the new season's yearbook will open again: who finishes the old one
        // only now hasn't been through it.
        const int gold = ada.Balance(CurrencyType::credits), behind = 16 - place.chopped(2).toInt();
        Await(ada.loop, ada.Now().ShowModal(ModalViewID::EndOfSeasonModal));
        WAIT_UNTIL(ada.loop, ada.player.Find("season-goals"));
        ada.PassTimeTo(ada.next + 1h);
        WAIT_UNTIL(ada.loop, ada.Club()->SeasonNumber == 2 && ada.player.Find("finish-season"));
        QVERIFY(ada.TurnTo("part-2", TabViewID::EndOfSeason_Players));
        WAIT_UNTIL(ada.loop, ada.player.Find("award-4"));  // still of the season that it is about
        ada.player.Press("finish-season");
        WAIT_UNTIL(ada.loop, !ada.Club());
        QVERIFY(EnterGame(ada.game));
        QVERIFY(!ada.Club()->HasUserEndOfSeasonModalFinished());
        WAIT_UNTIL(ada.loop, ada.Balance(CurrencyType::credits) == gold + behind * behind);
    }

    // The server tells only how the new one goes.
    void aSeasonThatEndsInALongSleepHasNoYearbook() {
        Career ada;
        int told = 0;
        const auto ended = ada.Get<Broker<SeasonEndedEvent>>().Subscribe([&](auto&) { ++told; });
        ada.server.Change([](World& world) { world.db.Run("UPDATE fixtures SET played = 1, home_goals = 1"); });
        ada.PassTimeTo(ada.next + 1h);
        WAIT_UNTIL(ada.loop, !ada.Club());
        QCOMPARE(told, 0);
    }

    // The game learns a little later that the next season has begun, and turns to it.
    void aYearbookTellsOfNoOtherSeason() {
        Career ada;
        ada.PassTimeTo(ada.next + 1s);
        Await(ada.loop, ada.Now().ShowModal(ModalViewID::EndOfSeasonModal));
        WAIT_UNTIL(ada.loop, !ada.Club() || ada.player.Find("season-goals"));
        QVERIFY(!ada.Club());
    }

    // Each page says so, and fetches them when asked.
    void aYearbookWithoutFiguresTriesAgain() {
        Career ada;
        const QString club = ada.Club()->ClubID;
        ada.server.Change([&](World& world) { CupWorld::Qualify(world, club); });
        Await(ada.loop, ada.Get<IGameWorldRepository>().InitialiseClub(club));
        ada.server.RefuseNext(500, "busy", "performanceSummary");
        Await(ada.loop, ada.Now().ShowModal(ModalViewID::EndOfSeasonModal));
        WAIT_UNTIL(ada.loop, ada.player.Find("notice-action"));
        ada.Save("summary-failed");
        QVERIFY(ada.TurnTo("part-1", TabViewID::EndOfSeason_League));
        WAIT_UNTIL(ada.loop, ada.Now().GetTopModalID() == ModalViewID::ToastModal);
        ada.Now().CloseTopModal();
        ada.Save("league-failed");
        QVERIFY(!ada.player.Find("part-4"));  // nobody knows of the champions cup yet
        ada.player.Press("notice-action");
        WAIT_UNTIL(ada.loop, ada.player.Find("final-place") && ada.player.Find("part-4"));
        ada.Save("league-first");
        QVERIFY(ada.TurnTo("part-0", TabViewID::EndOfSeason_Summary));
        WAIT_UNTIL(ada.loop, ada.player.Find("season-goals"));
        ada.Save("summary-first");
        ada.Get<Localizer>().SelectLocale("de");
        ada.Save("summary-german");
        QVERIFY(ada.TurnTo("part-2", TabViewID::EndOfSeason_Players));
        ada.Save("players-german");
        QVERIFY(ada.TurnTo("part-4", TabViewID::EndOfSeason_DomesticCup));
        ada.Save("cup-german");
    }
};
TEST_CLASS(YearbookTest);
#include "YearbookTest.moc"
