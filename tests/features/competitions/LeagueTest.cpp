/*
 * Lets a club's first league season pass in a running game and checks that the hub, the table and
 * the dialogs keep up with it. Season adds to GameAtHand what these tests share: PlayRound moves
 * both the game and its server past a round's kick-off, after which a test waits until the open
 * view models show the change. Some requests are refused on purpose, to see that the game
 * recovers. Other tests draw pictures, which nothing here compares.
 */
#include "../GameAtHand.h"
#include "../OwnLeague.h"
#include "CompetitionOverviewScreenViewModel.h"
#include "FixtureTicker.h"
#include "LeagueScreenViewModel.h"
#include "LeagueTabs.h"
#include "pictures.h"

using namespace std::chrono_literals;
using GWDConstants::CompetitionType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

// A club's first season. Its matches are played when the test says.
struct Season : GameAtHand {
    // The ticker's interval is cut to 20 ms, so that a match moved into the past is noticed almost
    // at once.
    Season() {
        Open();
        server.Change(PlayOwnLeagueAlone);
        Get<GlobalSettingsScriptable>().fixtureTickerIntervalMs = 20;
    }
    // Time goes on until that round of the league is over, on the server and in the game.
    void PlayRound(int number) {
        // The set sorts the kick-offs and keeps equal ones once, so the matches of one round give
        // one entry and the n-th entry is round n.
        std::set<Moment> rounds;
        for (const auto& fixture : Get<FixtureState>().GetFixturesByCompetitionType(CompetitionType::League))
            rounds.insert(fixture->DateTimeUTC);
        // number counts from 1 and may not exceed the number of rounds, or std::next would run
        // past the end.
        const Moment kickOff = *std::next(rounds.begin(), number - 1);
        // How far the game has to be moved on. If kick-off is three days ahead, gone is three days
        // and a second, so that match lands one second in the past and one a week later lands just
        // under seven days ahead.
        const Span gone = kickOff + 1s - Get<Clock>().Now();
        // Reckons from DateTimeUTC, which is left as it is, so calling this for round after round
        // doesn't add one shift to the next.
        for (const auto& fixture : Get<FixtureState>().GetAllFixtures())
            fixture->DateTime = fixture->DateTimeUTC.Get() - gone;
        server.SetClock(kickOff + 1h);
        server.Change([](World&) {});  // plays all that is due, for which no request waits
        // The ticker has to take up the schedule again, now that the times have been moved under
        // it.
        navigator.CurrentLifetimeScope()->Get<FixtureTicker>().PopulateScheduledFixtures();
    }
    LeagueScreen_LeagueTableViewModel& OpenTable() {
        // Qt Test's checks leave a function by a plain return, which one that returns a reference
        // can't do; hence qFatal, which ends the whole run. The reference may not outlive the tab,
        // so ask again after coming back to the screen.
        if (!WaitUntil(loop, [&] {
                return navigator.GetTopTabID() == TabViewID::LeagueScreen_LeagueTable &&
                       navigator.GetTopTab()->viewModel && player.Find("standings");
            }))
            qFatal("the league's table doesn't open");
        return *qobject_cast<LeagueScreen_LeagueTableViewModel*>(navigator.GetTopTab()->viewModel);
    }
    // What a row of the table says, from the place to the points.
    QStringList Row(LeagueScreen_LeagueTableViewModel& league, int place) {
        QStringList texts;
        // Entry 0 isn't a club: the places run from 1 to 16, and rowCount, which is 16, leaves
        // that entry out.
        for (const auto& cell : league.standingsPart()->tablePart()->Collection().at(place)->cells) texts << cell.text;
        return texts;
    }
    bool IsAt(ScreenViewID screen) { return navigator.GetTopScreenID() == screen; }
    bool IsOpen(ModalViewID modal) { return navigator.GetTopModalID() == modal; }
    void Save(const QString& name) { Draw("league/" + name); }
};

}  // namespace

class LeagueTest : public QObject {
    Q_OBJECT

private slots:
    // From the first table to the last, which stays open all the while.
    void aSeasonPassesWhileOneLooks() {
        Season ada;
        const QString user = ada.Get<UserState>().GetUserId();
        const int starter = ada.Get<ClubState>().GetLineupPlayerIDs(user)[0];
        ada.Press("tab-trophy");
        WAIT_UNTIL(ada.loop, ada.player.Find("league"));
        QCOMPARE(ada.player.Find("league")->property("fact").toString(), "0 of 15 played");
        ada.Press("league");
        auto& league = ada.OpenTable();
        auto& table = *league.standingsPart()->tablePart();
        QCOMPARE(table.rowCount(), 16);
        QCOMPARE(ada.Row(league, 1).mid(3, 8), (QStringList{"0", "0", "0", "0", "0", "0", "0", "0"}));

        for (int round = 1; round <= 15; ++round) {
            if (round == 2) {  // The server is busy when it is asked what the round has changed.
                ada.server.Change([](World& world) { world.db.Run("UPDATE players SET potential = 77"); });
                // One refusal for the players and three for the standings: the waits below pass
                // only if the game asks again until it gets an answer.
                for (const char* path : {"players/hydrated", "standings", "standings", "standings"})
                    ada.server.RefuseNext(500, "busy", path);
            }
            ada.PlayRound(round);
            WAIT_UNTIL(ada.loop, ada.Row(league, 1)[3].toInt() == round && ada.Row(league, 16)[3].toInt() == round);
            if (round == 2) WAIT_UNTIL(ada.loop, ada.Get<PlayerState>().GetPlayerByID(starter)->PlayerPotential == 77);
        }
        // The table tells the same as the club's matches.
        WAIT_UNTIL(ada.loop, !ada.Get<FixtureState>().GetNextFixtureInCompFromState(CompetitionType::League));
        int results[3] = {}, scored = 0, conceded = 0;
        for (const auto& match : ada.Get<FixtureState>().GetFixturesFromComp(CompetitionType::League)) {
            if (!match->HasClub(user)) continue;
            // The result serves as index: 0 is a draw, 1 a win and 2 a defeat, as the comparison
            // with the row below shows.
            ++results[match->GetMatchResultForTeam(user)];
            const bool atHome = match->HomeID.Get() == user;
            scored += atHome ? match->HomeScore : match->AwayScore;
            conceded += atHome ? match->AwayScore : match->HomeScore;
        }
        const int own = league.standingsPart()->own;
        const auto row = ada.Row(league, own);
        const auto text = [](int number) { return QString::number(number); };
        // Wins come before draws in the row. With 8 wins, 4 draws and 3 defeats it reads 15, 8, 4,
        // 3, then goals scored and conceded, and column 10 holds 3 * 8 + 4 = 28.
        QCOMPARE(row.mid(3, 6), (QStringList{"15", text(results[1]), text(results[0]), text(results[2]), text(scored),
                                             text(conceded)}));
        QCOMPARE(row[10], text(3 * results[1] + results[0]));
        QCOMPARE(league.place.value(), ada.Get<ILocalizer>().LocalizeNumberAsync(own, NumberFormat::Ordinal));
        WAIT_UNTIL(ada.loop, ada.player.Find("leader-goals"));

        // The way to a club, and back to the table and the hub.
        const QString champion = table.Collection()[1]->id;
        // pressCell counts the clubs from 0, while Collection has the same club at 1.
        table.pressCell(0, 2);
        WAIT_UNTIL(ada.loop, ada.IsAt(ScreenViewID::ClubProfileScreen));
        // The type is asked first, as any_cast to a wrong type would throw; an empty text makes
        // the comparison fail instead.
        QCOMPARE(ada.navigator.screenDataHistory.back().ScreenData.type() == typeid(QString)
                     ? std::any_cast<QString>(ada.navigator.screenDataHistory.back().ScreenData)
                     : QString(),
                 champion);
        // All change clubs meanwhile.
        const QString last = table.Collection().back()->id;
        // With every player moved to the last club, the top scorer must belong to it too, provided
        // the leaders are fetched anew on the way back. That is why the view model is asked for
        // again through OpenTable.
        ada.server.Change([&](World& world) {
            world.db.Run("UPDATE players SET club = (SELECT number FROM clubs WHERE id = ?)", last);
        });
        ada.Press("back");
        WAIT_UNTIL(ada.loop, (*ada.OpenTable().leadersPart()->goals.begin())->club.value()["id"].toString() == last);
        ada.Press("back");
        WAIT_UNTIL(ada.loop, ada.player.Find("pyramid"));
        QCOMPARE(ada.player.Find("league")->property("fact").toString(), "15 of 15 played");
    }

    void theHubShowsWhatComesNext() {
        Season ada;
        ada.Visit(ScreenViewID::CompetitionOverview);
        auto& hub = *qobject_cast<CompetitionOverviewScreenViewModel*>(ada.navigator.GetTopScreen()->viewModel);
        WAIT_UNTIL(ada.loop, hub.later.shown.value().size() == 3 && hub.later.shown.value()[0]->rating > 0);
        // The opponent is as good as on his own page.
        const auto& match = *hub.later.shown.value()[0];
        const QString opponent = match.subject->GetClubOppositionID(ada.Get<UserState>().GetUserId());
        // Copied before the opponent's players are fetched, so that the fetch can't be what puts
        // the rating right.
        const int rating = match.rating;
        Await(ada.loop, ada.Get<IPlayerRepository>().GetClubsPlayers(opponent));
        QCOMPARE(rating, ada.Get<IClubRepository>().GetAverageRating(opponent));
        QCOMPARE(hub.championsCup.value(), "Next season");
        QVERIFY(hub.later.shown.value()[0]->text.value().endsWith("M"));  // as the card of the next one writes it
        // Plain copies, as the hub moves on under them: after round one the second match must be
        // the next, and the later list must start with another.
        const int first = hub.nextId, second = hub.later.shown.value()[0]->FixtureId();
        ada.Press("next-match");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::MatchPreviewModal));
        ada.navigator.CloseAllModals();
        ada.PlayRound(1);
        WAIT_UNTIL(ada.loop, hub.nextId != first);
        QVERIFY(hub.nextId == second && hub.later.shown.value()[0]->FixtureId() != second);
        ada.Press("next-match");
        const auto& preview = ada.Top<BaseViewModel>(ModalViewID::MatchPreviewModal);
        QCOMPARE(std::any_cast<int>(preview.GetViewModelData()), second);
        ada.navigator.CloseAllModals();

        // Without the league its pennant says less, and everything still leads on.
        ada.Get<LeagueState>().ResetData();
        QCOMPARE(ada.player.Find("league")->property("fact").toString(), "");
        for (const auto& [name, screen] : {std::pair{"league", ScreenViewID::LeagueScreen},
                                           {"all-fixtures-more", ScreenViewID::FixtureResultsScreen}}) {
            ada.Press(name);
            WAIT_UNTIL(ada.loop, ada.IsAt(screen));
            ada.Press("back");
            WAIT_UNTIL(ada.loop, ada.IsAt(ScreenViewID::CompetitionOverview));
        }
    }

    // Nobody needs to have seen the hub before.
    void everyDivisionHasItsPrizes() {
        Season ada;
        ada.Press("menu");
        // The entry is pressed once its left edge is at x = 0, when the menu has come to rest; a
        // press on the way there could miss it.
        WAIT_UNTIL(ada.loop, ada.player.Find("menu-competitions") &&
                                 ada.player.Find("menu-competitions")->mapToScene({}).x() == 0);
        ada.player.Press("menu-competitions");
        ada.Press("menu-LeagueScreen");
        ada.OpenTable();
        ada.Press("all-divisions");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::LeagueTablePyramidModal));
        ada.Press("rules-10");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::LeagueInfoModal) && ada.player.Find("points-for-draw"));
        const auto rule = [&](const char* name) { return ada.player.Find(name)->property("amount").toString(); };
        QCOMPARE((QStringList{rule("points-for-win"), rule("points-for-draw"), rule("league-matches"),
                              rule("clubs-going-up"), rule("clubs-going-down")}),
                 (QStringList{"3", "1", "15", "3", "0"}));
        // Closes the rules alone, since the pyramid beneath is needed for the next press.
        ada.navigator.CloseTopModal();
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::LeagueTablePyramidModal));
        ada.Press("prizes-9");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::LeaguePrizesModal) && ada.player.Find("prize-1"));
        QCOMPARE(ada.player.Find("prize-1")->property("amounts").toStringList(), (QStringList{"22500", "225", "15"}));
        ada.navigator.CloseAllModals();
        // Opened directly with 11, for which there are no prizes; the dialog has to say so instead
        // of staying empty.
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::LeaguePrizesModal, 11));
        WAIT_UNTIL(ada.loop, ada.player.Find("no-prizes"));
    }

    void aTableThatCannotBeFetchedIsTriedAgain() {
        Season ada;
        // Empties what the game holds, as a table from before would hide that the request failed.
        ada.Get<LeagueState>().ResetData();
        ada.server.RefuseNext(500, "busy", "standings");
        ada.Visit(ScreenViewID::LeagueScreen);
        ada.Press("notice-action");
        QCOMPARE(ada.OpenTable().standingsPart()->tablePart()->rowCount(), 16);
    }

    void sampleLeadersFillTwoLists() {
        // Needs no game: the component is shown in a bare window. The engine is declared first so
        // that it outlives the window.
        QQmlEngine engine;
        engine.addImportPath(":/");
        TestWindow window;
        window.Show(engine, "import Goalward.Competitions\nSampleLeaders { anchors { fill: parent; margins: 20 } }");
        SavePicture(window, "league/sample-leaders");
        QCOMPARE(window.Find("Emeka Okonjwo")->property("amount").toString(), "11");
        QVERIFY(window.Find("Samuel Ashgrove"));
    }

    // Whether it looks right is for people to say.
    void draws() {
        Season ada;
        // On a phone not all divisions fit: it opens at the club's.
        ada.game.window.resize(900, 420);
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::LeagueTablePyramidModal));
        WAIT_UNTIL(ada.loop, ada.player.Find("rules-10"));
        SavePicture(ada.game.window, "league/pyramid-phone", {900, 420});
        ada.navigator.CloseAllModals();
        ada.Visit(ScreenViewID::CompetitionOverview);
        ada.Save("hub-first");
        ada.Visit(ScreenViewID::LeagueScreen);
        ada.OpenTable();
        ada.Save("table-first");
        for (int round = 1; round <= 6; ++round) {
            ada.PlayRound(round);
            WAIT_UNTIL(ada.loop, ada.Row(ada.OpenTable(), 16)[3].toInt() == round);
        }
        ada.Save("table");
        ada.Press("leaders");
        WAIT_UNTIL(ada.loop, ada.player.Find("hero-0"));
        ada.Save("leaders");
        ada.Visit(ScreenViewID::CompetitionOverview);
        ada.Save("hub");
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::LeagueTablePyramidModal));
        ada.Save("pyramid");
        // Rules and prizes are opened without closing the pyramid, and all are closed together
        // before the next screen.
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::LeagueInfoModal, 10));
        ada.Save("rules");
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::LeaguePrizesModal, 10));
        ada.Save("prizes");
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::LeaguePrizesModal, 11));
        ada.Save("prizes-none");
        ada.navigator.CloseAllModals();
        ada.Visit(ScreenViewID::FixtureResultsScreen);
        ada.Save("fixtures");
        // Comes last, since it empties the league that the pictures before it need.
        ada.Get<LeagueState>().ResetData();
        ada.server.RefuseNext(500, "busy", "standings");
        ada.Visit(ScreenViewID::LeagueScreen);
        WAIT_UNTIL(ada.loop, ada.player.Find("notice-action"));
        ada.Save("table-failed");
    }
};
TEST_CLASS(LeagueTest);
#include "LeagueTest.moc"
