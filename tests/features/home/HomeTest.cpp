/*
 * Plays the game through its front page, its finances page and its club page, and checks what the
 * named items on them show. Each test opens a new game, changes something either in the game's own
 * state or on the server, and then looks through the player at the result. Checks behind
 * WAIT_UNTIL let the loop run until the page has caught up, while a bare QCOMPARE or QVERIFY
 * demands that the change shows at once. State is best written after the first load has been seen,
 * since a late answer from the server would overwrite it.
 */
#include "../GameAtHand.h"
#include "GameClock.h"
#include "LoadingSpinner.h"
#include "economy/FinancesState.h"
#include "fixtures/FixtureState.h"
#include "fixtures/IFixtureRepository.h"
#include "inbox/AssistantManagerState.h"
#include "managers/Wallet.h"
#include "messages/TickMessages.h"
#include "progress/EventLeaderboardsState.h"
#include "progress/SeasonPassState.h"

using namespace std::chrono_literals;
using enum UIConstants::ScreenViewID;

// The club's own pages, as its manager uses them.
class HomeTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    QString Text(const char* name) { return game->player.Text(name); }
    // The club is looked up by the user's own ID: a manager and his club share one.
    std::shared_ptr<ClubData> Club() { return game->Get<ClubState>().GetClubByID(game->Get<UserState>().GetUserId()); }

private slots:
    // Qt Test calls this before every test function and before every row of a data-driven one, so
    // no row sees what another has left.
    void init() { game = std::make_unique<GameAtHand>(); }
    // Without this the assignment in init would build the next game while the last one was still
    // alive.
    void cleanup() { game.reset(); }

    void theFrontPageOpensWhateverFails() {
        game->Open();
        // Both events are refused once, and only when the page is opened again: the first calls have been answered.
        const auto& events = game->Get<EventLeaderboardsState>().GetData().leaderboards;
        // An entry without a name is one whose details have not come yet, so counting the named
        // ones tells when both events have been answered.
        const auto isKnown = [](const auto& event) { return !event->name.Get().isEmpty(); };
        WAIT_UNTIL(Loop(), std::ranges::count_if(events, isKnown) == 2);
        // The leaderboards stand here twice because a refusal is used up by one call, and there
        // are two events to refuse.
        for (const char* service : {"store", "news", "leaderboards", "leaderboards", "cosmetics"})
            game->server.RefuseNext(500, "closed", service);
        game->Visit(FinancesScreen);
        game->GoBack();
        // While the page is being built there is no such item; an empty title then just keeps the
        // wait going.
        const auto event = [&] {
            const auto* shown = game->player.Find("event");
            return shown ? shown->property("title").toString() : QString();
        };
        WAIT_UNTIL(Loop(), event() == "Error");
        // The season pass and the match must show although the calls around them have failed.
        WAIT_UNTIL(Loop(), game->player.Find("season-pass") && game->player.Find("fixture"));
        QVERIFY(!Text("fixture").isEmpty());
        // What failed comes later, though nobody leaves the page.
        game->Get<Broker<TickMinuteEvent>>().Publish({});
        WAIT_UNTIL(Loop(), event() == "Weekly cup");
    }

    void theFrontPageNamesNoMailThatHasBeenSeen() {
        game->Open();
        // This takes for granted that the item exists, so whoever calls it while the page may be
        // changing has to ask Find first, as the last wait below does.
        const auto mail = [&] { return game->player.Find("mail")->property("text").toString(); };
        auto& inbox = game->Get<AssistantManagerState>();
        WAIT_UNTIL(Loop(), inbox.GetData().initialised && game->player.Find("mail"));
        inbox.GenerateMessage(game->Get<Clock>().Now());
        WAIT_UNTIL(Loop(), mail() == "Test message.");
        // Opening the inbox is what marks the message as seen; back on the front page it must no
        // longer be quoted.
        game->Visit(AssistantManagerScreen);
        game->GoBack();
        WAIT_UNTIL(Loop(), game->player.Find("mail") && mail() == "Nothing new");
    }

    // Also when it was put right while he was elsewhere.
    void whatNoLongerWaitsLeavesNoGap() {
        game->Open();
        const int keeper = game->Get<ClubState>().GetLineupPlayerIDs(Club()->ClubID).at(0);
        // Taken by reference, so that the writes below change the player in the state and not a
        // copy.
        auto& fitness = game->Get<PlayerState>().GetPlayerByID(keeper)->Statuses.Status.Fitness;
        QVERIFY(WaitUntil(Loop(), [&] {
            fitness = 40;  // again after what was on its way
            return game->player.Find("fitness");
        }));
        game->Visit(FinancesScreen);
        // The front page has to be gone before the fitness is put right, or this would only test a
        // change under his eyes.
        WAIT_UNTIL(Loop(), !game->player.Find("mail"));
        fitness = 100;
        game->GoBack();
        // At y 0 the mail has moved to the top, into the room that the fitness notice took.
        WAIT_UNTIL(Loop(), game->player.Find("mail") && game->player.Find("mail")->y() == 0);
    }

    void theSeasonPassShowsTheWayToTheNextLevel_data() {
        QTest::addColumn<QList<int>>("sums");  // experience, and what the levels around it take
        QTest::addColumn<QString>("text");
        QTest::addColumn<double>("progress");
        // The bar shows the part of the way between two levels: (150 - 100) / (300 - 100) = 0.25.
        // The text has the whole sum against the next level.
        QTest::newRow("in between") << QList<int>{150, 100, 300} << "150/300" << 0.25;
        // Here both levels are 0, so there is no span to divide by; the bar has to stay empty.
        QTest::newRow("nothing is known") << QList<int>{0, 0, 0} << "0/0" << 0.0;
        // By the same sum this would be (50 - 100) / 200 = -0.25, and the bar must stop at 0.
        QTest::newRow("below its level") << QList<int>{50, 100, 300} << "50/300" << 0.0;
        // Two equal levels above 0 mean that nothing follows, unlike the row with nothing but
        // zeros.
        QTest::newRow("no further level") << QList<int>{300, 300, 300} << "Completed" << 1.0;
    }
    void theSeasonPassShowsTheWayToTheNextLevel() {
        QFETCH(QList<int>, sums);
        game->Open();
        auto& pass = game->Get<SeasonPassState>();
        pass.SetSeasonPassPreviousLevelXp(sums[1]);
        pass.SetSeasonPassNextLevelXp(sums[2]);
        pass.SetSeasonPassXp(sums[0]);
        WAIT_UNTIL(Loop(), game->player.Find("xp"));
        QTEST(Text("xp"), "text");
        QTEST(game->player.Find("xp-bar")->property("targetAmount").toDouble(), "progress");
    }

    void theNextMatchTakesTheCoverWhenOneIsOver() {
        game->Open();
        WAIT_UNTIL(Loop(), game->player.Find("fixture"));
        auto& fixtures = game->Get<IFixtureRepository>();
        // Kept as a pointer, so that the same match can be finished here and set back to scheduled
        // at the end.
        const auto first = fixtures.GetClubsNextFixtureFromState(Club()->ClubID);
        const QString before = Text("fixture");
        for (const auto status : {GWDConstants::FixtureStatus::InProgress, GWDConstants::FixtureStatus::Completed})
            first->FixtureStatus = status;
        const auto next = fixtures.GetClubsNextFixtureFromState(Club()->ClubID);
        // The repository has to pass over the finished match at once; the page may take a moment
        // longer.
        QVERIFY(next && next != first);
        WAIT_UNTIL(Loop(), Text("fixture") != before);
        // As when a cup's next round is drawn: there is an earlier match after all.
        first->FixtureStatus = GWDConstants::FixtureStatus::Scheduled;
        WAIT_UNTIL(Loop(), Text("fixture") == before);
    }

    void aSeasonEndsWithItsReport() {
        game->Open();
        // Has to be declared before the subscription, whose callback writes to it for as long as
        // it lasts.
        int told = 0;
        const auto ended = game->Get<Broker<SeasonEndedEvent>>().Subscribe([&](auto&) { ++told; });
        const auto comeBack = [&] {
            game->Visit(FinancesScreen);
            game->GoBack();
            return WaitUntil(Loop(), [&] { return game->player.Find("season-pass"); });
        };
        // Waits for the modal to be there and done with loading before it closes it. If none
        // appears the result is false, so the caller's QVERIFY also proves that the report came.
        const auto closeYearbook = [&] {
            auto& navigator = game->navigator;
            const auto isOpen = [&] { return navigator.GetModalCount() && !navigator.IsLoadingScreenOrModal(); };
            if (!WaitUntil(Loop(), isOpen)) return false;
            navigator.CloseAllModals();
            return WaitUntil(Loop(), [&] { return !navigator.GetModalCount(); });
        };
        Club()->SeasonStatus = ServerTypes::SeasonStatus::Completed;
        // The event is raised while the status is being set, without a turn of the loop.
        QCOMPARE(told, 1);
        QVERIFY(!game->player.Find("fixture")->isEnabled());
        // The report was closed but not marked as finished, so coming back to the front page has
        // to announce the end a second time.
        QVERIFY(closeYearbook() && comeBack());
        WAIT_UNTIL(Loop(), told == 2);
        QVERIFY(closeYearbook());
        // From here on the season counts as dealt with, and the next return must leave the counter
        // at 2.
        Club()->SetUserEndOfSeasonModalFinished(true);
        QVERIFY(comeBack());
        QCOMPARE(told, 2);
        // Without any match there is nothing to count down to.
        game->Get<FixtureState>().ResetData();
        QVERIFY(comeBack());
    }

    void theBooksAddUp() {
        game->Open();
        game->Visit(FinancesScreen);
        WAIT_UNTIL(Loop(), game->player.Find("TV_Revenue"));
        auto& books = game->Get<FinancesState>().GetData();
        // Season: 10,000 - 12,500 = -2,500, shown as "- 2.5K". Today: 1,500 - 0, shown as "+1.5K
        // today". Only the minus is followed by a space.
        books.DailyTransactions.Total.In = 1'500;
        books.DailyTransactions.Total.Out = 0;
        books.SeasonalTransactions.Total.In = 10'000;
        books.SeasonalTransactions.Total.Out = 12'500;
        QCOMPARE(Text("balance-season"), "- 2.5K");
        QCOMPARE(Text("balance-today"), "+1.5K today");
        QVERIFY(!game->player.Find("sponsors"));
        game->player.Press("TV_Revenue");
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == FacilitiesOverviewScreen);
    }

    // Also for whoever stays on the page while a match ends, and over midnight.
    void theBooksGoWithTheTime() {
        game->Open();
        game->Visit(FinancesScreen);
        // The first sheet must have come before money is earned, or the later change could not be
        // told from it.
        WAIT_UNTIL(Loop(), Text("balance-today") == "0 today");
        const Clock& clock = game->Get<Clock>();
        game->server.Change([manager = Club()->ClubID.Get()](World& world) {
            world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000");  // which would pay as well
            Earn(world, manager, "cash", 1'500, "ticketSales");
        });
        // The page is neither left nor opened again; fetching the wallet is enough to make it show
        // the new sum.
        Await(Loop(), game->Get<IEconomySystem>().RefreshWallet());
        WAIT_UNTIL(Loop(), Text("balance-today") == "+1.5K today");
        // One minute past the next midnight: at 15:00 this sets the clock to 00:01 of the
        // following day.
        game->server.SetClock(clock.StartOfDay(clock.Now()) + 24h + 1min);
        // The server's clock moves first, then the game's follows it, and only then does the tick
        // make the page look at the date.
        game->Get<GameClock>().Follow(game->server.Ahead());
        game->Get<Broker<TickMinuteEvent>>().Publish({});
        WAIT_UNTIL(Loop(), Text("balance-today") == "0 today");
        QCOMPARE(Text("balance-season"), "+1.5K");
    }

    void aSheetThatDidNotComeIsNotAnEmptyOne() {
        game->Open();
        game->server.RefuseNext(500, "closed", "balance_sheet");
        game->Visit(FinancesScreen);
        WAIT_UNTIL(Loop(), game->player.Find("notice-action") && game->player.Find("TV_Revenue"));
        // A dash stands for figures that are not known, while "0" is a true balance and comes only
        // after the second try.
        QCOMPARE(Text("balance-season"), "–");
        game->player.Press("notice-action");
        WAIT_UNTIL(Loop(), Text("balance-season") == "0");
    }

    void theClubShowsItsElevenAndItsRooms() {
        game->Open();
        game->Visit(ClubHomeScreen);
        WAIT_UNTIL(Loop(), Text("club-rating").toInt() > 0);
        QVERIFY(game->player.Find("attack")->property("value").toInt() > 0);
        // As the details of a match tell it.
        QCOMPARE(game->player.Find("defence")->property("value").toInt(),
                 qRound(Club()->Statistics.DefenseAverageRating));
        // 71.6 is rounded to 72, not cut to 71, and the page shows it without a wait.
        Club()->Statistics.TeamAverageRating = 71.6f;  // as the server tells it
        QCOMPARE(Text("club-rating"), "72");
        game->player.Press("profile");
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == ClubProfileScreen);
    }
    void theBuildersLeaveWhileTheManagerLooksOn() {
        game->Open();
        game->Build();
        WAIT_UNTIL(Loop(), game->IsBuilding());
        // The work ends two seconds from now by the server's time. Nothing is pressed afterwards,
        // so the stadium has to change by itself.
        game->server.Change([](World& world) { world.db.Run("UPDATE facilities SET ends = ?", world.now + 2s); });
        game->Visit(ClubHomeScreen);
        WAIT_UNTIL(Loop(), game->player.Find("stadium")->property("source") == "Start Upgrade");
    }
};
TEST_CLASS(HomeTest);
#include "HomeTest.moc"
