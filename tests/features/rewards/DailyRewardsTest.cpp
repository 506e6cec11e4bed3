/*
 * Checks the daily tickets from the server's streak to the modal: how they are shown, claimed and
 * paid, and what happens when the player leaves, comes late or is refused. The tests set up the
 * streak either by changing the server's table and reading it again, or by moving the clocks of
 * server and game together. Leaving or closing the modal claims the ticket too, so several checks
 * look at StreakState and not at the button.
 */
#include "../GameAtHand.h"
#include "GameClock.h"
#include "messages/TickMessages.h"
#include "parameters/ModalParams.h"
#include "pictures.h"
#include "progress/IStreaksRepository.h"
#include "progress/StreakState.h"

class DailyRewardsTest : public QObject {
    Q_OBJECT

    static QStringList States(GameAtHand& game) {
        QStringList states;
        // Goes from day-1 upwards until no ticket is found, so the length of the list is the
        // number of tickets. Claimed is asked before today, so today's ticket reads "claimed" once
        // it is taken.
        for (int day = 1; auto* ticket = game.player.Find("day-" + QString::number(day)); ++day)
            states << (ticket->property("claimed").toBool() ? "claimed"
                       : ticket->property("today").toBool() ? "today"
                                                            : "to come");
        return states;
    }

private slots:
    void todaysTicketIsTornOffOnce() {
        GameAtHand game;
        game.Open();
        // Two of three days claimed leaves the third as today's. The game learns of it only by the
        // PopulateStreak that follows.
        game.server.Change([](World& world) { world.db.Run("UPDATE streaks SET count = 3, claimed = 2"); });
        Await(game.loop, game.Get<IStreaksRepository>().PopulateStreak("daily_login"));
        int closed = 0;
        DailyRewardsModalParameters params{3, [&] { ++closed; }};
        game.navigator.ShowModal(UIConstants::ModalViewID::DailyRewardsModal, params).Detach();
        WAIT_UNTIL(game.loop, game.player.Find("claim") && !game.navigator.IsLoadingScreenOrModal());
        QCOMPARE(States(game),
                 QStringList({"claimed", "claimed", "today", "to come", "to come", "to come", "to come"}));
        SavePictures(game.game.window, "daily-rewards");
        // A known balance shows how often the reward was paid: 1,000 and one reward of 150,000
        // make 151,000, while paying for both presses would make 301,000.
        game.SetBalance("cash", 1000);
        game.player.Press("claim");
        game.player.Press("claim");
        WAIT_UNTIL(game.loop, States(game).value(2) == "claimed");
        SavePicture(game.game.window, "daily-rewards-claimed");
        // The ticket already shows as claimed, but the callback must wait until the modal has
        // closed by itself, and then run once.
        QCOMPARE(closed, 0);
        WAIT_UNTIL(game.loop, !game.navigator.GetModalCount());
        QCOMPARE(closed, 1);
        QCOMPARE(game.Balance(GWDConstants::CurrencyType::cash), 151'000);
    }

    void whoLeavesTheGameOpenGetsTomorrowsTicket() {
        GameAtHand game;
        game.Open();
        const auto sleep = [&](int days) {
            // The server's clock moves first, since the game then follows the server's lead. The
            // tests below expect the second ticket after sleep(1), the third after sleep(2) and
            // the fourth after sleep(3).
            game.server.SetClock(Clock().Now() + std::chrono::hours(24 * days));
            game.Get<GameClock>().Follow(game.server.Ahead());
        };
        sleep(1);
        // Sent by hand, so that the test needn't wait for a real minute to pass.
        game.Get<Broker<TickMinuteEvent>>().Publish({});
        WAIT_UNTIL(game.loop, game.player.Find("claim"));
        QCOMPARE(States(game).value(1), "today");
        // Also when a message leads him elsewhere.
        WAIT_UNTIL(game.loop, !game.IsLoading());
        game.navigator.LeaveModalsFor(UIConstants::ScreenViewID::SquadScreen, std::any()).Detach();
        WAIT_UNTIL(game.loop, !game.Get<StreakState>().GetStreakByType(StreakType::DailyLogin)->CanClaim);
        // The next one waits until he is home.
        sleep(2);
        game.navigator.ShowScreen(UIConstants::ScreenViewID::ClubOverviewScreen).Detach();
        // No tick is sent this time; coming home has to bring the ticket. value(2) is day 3, and
        // merely empty while no tickets are there.
        WAIT_UNTIL(game.loop, States(game).value(2) == "today");
        game.navigator.CloseAllModals();
        const auto streak = game.Get<StreakState>().GetStreakByType(StreakType::DailyLogin);
        WAIT_UNTIL(game.loop, !streak->CanClaim);
        // Nor does one follow him that comes late.
        sleep(3);
        // Set before the tick, so that the streak's answer comes when he is already on his way to
        // the squad.
        game.server.DelayNext(std::chrono::milliseconds(500), "streaks");
        game.Get<Broker<TickMinuteEvent>>().Publish({});
        game.Visit(UIConstants::ScreenViewID::SquadScreen);
        // CanClaim was false before as well; only the count of 4 proves that the new day has
        // arrived and was claimed.
        WAIT_UNTIL(game.loop, streak->CurrentCount == 4 && !streak->CanClaim);
    }

    void aRefusedTicketWaitsForTheNextStart() {
        GameAtHand game;
        game.Open();
        game.server.Change([](World& world) { world.db.Run("UPDATE streaks SET count = 3, claimed = 2"); });
        Await(game.loop, game.Get<IStreaksRepository>().PopulateStreak("daily_login"));
        game.navigator.ShowModal(UIConstants::ModalViewID::DailyRewardsModal, DailyRewardsModalParameters{3, {}})
            .Detach();
        WAIT_UNTIL(game.loop, game.player.Find("claim") && !game.navigator.IsLoadingScreenOrModal());
        // Has to be in place before the key is pressed, because closing sends the claim.
        game.server.RefuseNext(500, "the tickets are out", "streaks/claim");
        QTest::keyClick(&game.game.window, Qt::Key_Escape);  // who closes it takes the ticket along
        WAIT_UNTIL(game.loop, game.player.Text("toast").startsWith("The reward was not claimed"));
        WAIT_UNTIL(game.loop, !game.navigator.GetModalCount());
        // The modal is gone in spite of the refusal, but the ticket must still be there to claim.
        QVERIFY(game.Get<StreakState>().GetStreakByType(StreakType::DailyLogin)->CanClaim);
    }
};
TEST_CLASS(DailyRewardsTest);
#include "DailyRewardsTest.moc"
