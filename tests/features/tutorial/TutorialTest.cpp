/*
 * Plays the onboarding tour in a whole game, pressing keys and buttons and dragging in its window
 * as a newcomer would. Every test has a game of its own, and those that start with Begin go on
 * from the tour's first text. After that they take turns: wait until Says, IsLit or MayPress
 * reports the expected step, act, then wait for the next one. The game only moves on while its
 * main loop is stepped, so a result that needs time is awaited rather than checked at once.
 */
#include "../GameAtHand.h"
#include "GameEntryPoint.h"
#include "TutorialController.h"
#include "application/ApplicationService.h"
#include "pictures.h"

using UIConstants::ModalViewID;
using enum UIConstants::ScreenViewID;

// The tour, as newcomers go through it and as they leave it.
class TutorialTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    TutorialsScriptableObject& Tour() { return game->Get<TutorialsScriptableObject>(); }
    bool IsOpen() { return game->navigator.GetTopModalID() == ModalViewID::TutorialModal; }
    // What she says, once that is her turn.
    bool Says(const char* key) {
        // The pointer is followed only after IsOpen has found the tour's modal on top. A modal
        // that has no view model yet says nothing, so this can be polled while the modal is still
        // opening.
        auto* modal = game->navigator.GetTopModal();
        return IsOpen() && modal->viewModel &&
               modal->viewModel->property("text") == game->Get<ILocalizer>().LocalizeAsync(key);
    }
    // Looks for the very item that Find returns in the view model's list, not for its name. The
    // modal is used unchecked here, so in a condition Says has to stand before this.
    bool IsLit(const char* name) {
        auto* modal = game->navigator.GetTopModal();
        return modal->viewModel->property("lit").toList().contains(QVariant::fromValue(game->player.Find(name)));
    }
    void Carry(const char* from, const char* to) {
        const QPoint start = game->player.Centre(from), end = game->player.Centre(to);
        QTest::mousePress(&game->game.window, Qt::LeftButton, {}, start);
        // The way is made in four quarters, so the window sees a drag and not a jump. From (100,
        // 200) to (180, 240) the moves go to (120, 210), (140, 220), (160, 230) and (180, 240).
        for (int i = 1; i <= 4; ++i) QTest::mouseMove(&game->game.window, start + (end - start) * i / 4);
        QTest::mouseRelease(&game->game.window, Qt::LeftButton, {}, end);
    }
    // A step that wants something pressed has no next button, so the item must be there and the
    // button must be gone.
    bool MayPress(const char* name) { return game->player.Find(name) && !game->player.Find("tour-next"); }
    void Picture(const char* name) { SavePicture(game->game.window, QString("tutorial/") + name); }
    // The number is 0 while the welcome is unfinished and 1 once it is done.
    int Stage() {
        auto& tutorials = game->Get<ITutorialsSystem>();
        return tutorials.GetTutorials().at("Onboarding").Current;
    }
    // Switches the tour on before the controller looks for unfinished tutorials, and returns when
    // the first text is up, with stage 0 still open.
    void Begin() {
        Tour().skipOnboardingTutorial = false;
        auto& controller = game->navigator.CurrentLifetimeScope()->Get<TutorialController>();
        game->Visit(FinancesScreen);
        QVERIFY(Await(Loop(), controller.CheckForPartiallyCompletedTutorial()));
        WAIT_UNTIL(Loop(), Says("tutorial-welcome-hello"));
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    // Covers both ways of going on, the next button and a press on the item itself, through all
    // the stages to the end.
    void leadsThroughTheClub() {
        Begin();
        WAIT_UNTIL(Loop(), game->player.Find("tour-next"));
        Picture("hello");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-welcome-match"));
        Picture("match");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-welcome-squad") && MayPress("tab-squad"));
        Loop().Step();
        Picture("press");
        game->player.Press("tab-squad");
        WAIT_UNTIL(Loop(), Says("tutorial-squad-team") && game->player.Find("highlighted-table"));
        Picture("team");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-squad-ratings") && game->player.Find("highlighted-ratings"));
        Picture("ratings");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-squad-worst") && game->player.Find("highlighted-row"));
        Picture("worst");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-squad-home") && MayPress("home"));
        game->player.Press("home");
        // By keyboard he is on what he shall press.
        auto& window = game->game.window;
        // A key goes to whatever has the focus, so the focus must have reached the tab before
        // Space is sent.
        WAIT_UNTIL(Loop(), Says("tutorial-board-open") && MayPress("tab-tactics") && window.activeFocusItem() &&
                               window.activeFocusItem()->objectName() == "tab-tactics");
        QTest::keyClick(&window, Qt::Key_Space);
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-pitch") && IsLit("pitch"));
        Picture("pitch");
        game->player.Press("tour-next");
        // Place 10 must still be dark here, as only the following step lights both places.
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-bench") && IsLit("place-13") && !IsLit("place-10"));
        Picture("bench");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-swap") && IsLit("place-13") && IsLit("place-10"));
        Picture("swap");
        // A tap on him opens nothing, and he goes nowhere else.
        game->player.Press("place-13");
        Carry("place-13", "place-9");
        QVERIFY(Says("tutorial-eleven-swap"));
        // Read before the drag, because afterwards someone else stands in place 13.
        const QString substitute = game->player.Text("place-13");
        Carry("place-13", "place-10");
        QCOMPARE(game->player.Text("place-10"), substitute);
        QVERIFY(!game->player.Find("place-10")->property("misfit").toInt());  // it was good advice
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-done") && game->player.Find("tour-next"));
        game->player.Press("tour-next");
        // The end is noted in the tour's own flag and in the preferences, and each gets its own
        // wait as they need not change in the same step.
        WAIT_UNTIL(Loop(), Tour().tutorialCompleted);
        WAIT_UNTIL(Loop(), game->Get<Preferences>().GetText("OnboardingCompleted") == "true");
    }

    // At the step that wants the squad tab, a press on the ticker opens no other screen but brings
    // the next button, and that button ends the stage. The next stage then waits for its own
    // screen.
    void whoeverTapsElsewhereGoesOnWithoutIt() {
        Begin();
        // Waiting for the button before each press and for the new text after it keeps two presses
        // from landing on the same step.
        for (const char* next : {"tutorial-welcome-match", "tutorial-welcome-squad"}) {
            WAIT_UNTIL(Loop(), game->player.Find("tour-next"));
            game->player.Press("tour-next");
            WAIT_UNTIL(Loop(), Says(next));
        }
        WAIT_UNTIL(Loop(), MayPress("news-ticker"));
        game->player.Press("news-ticker");
        QCOMPARE(game->navigator.GetTopScreenID(), ClubOverviewScreen);
        WAIT_UNTIL(Loop(), game->player.Find("tour-next"));
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), !game->navigator.GetModalCount() && Stage() == 1);
        game->Visit(TacticsScreen);  // not the next stage's
        QVERIFY(!IsOpen());
        game->Visit(SquadScreen);
        WAIT_UNTIL(Loop(), Says("tutorial-squad-team"));
    }

    void whoeverClosesItIsLeftInPeace() {
        const auto isAsked = [this] { return game->Get<LoadingSpinnerViewModel>().visible.value(); };
        Begin();
        game->Visit(FinancesScreen);
        WAIT_UNTIL(Loop(), !isAsked());
        // Also when the server is just being asked what is due.
        game->server.DelayNext(std::chrono::seconds(1), "tutorials/list");
        // With the answer held back for a second, the tour can be closed while this visit's
        // request is still under way.
        game->Visit(ClubOverviewScreen);
        WAIT_UNTIL(Loop(), isAsked());
        game->navigator.CloseTopModal();
        QVERIFY(WaitUntil(Loop(), [&] { return !isAsked(); }, Pace::AsInLife));
        QVERIFY(!IsOpen());
        game->Visit(FinancesScreen);
        game->Visit(ClubOverviewScreen);
        // That nothing opens can't be awaited, so the loop gets thirty steps in which a tour could
        // still appear. The stage stays 0, since closing the tour doesn't count as finishing it.
        for (int i = 0; i < 30; ++i) Loop().Step();
        QVERIFY(!IsOpen());
        QCOMPARE(Stage(), 0);
    }

    void aTestersEveryStartIsTheFirstOne() {
        auto& tutorials = game->Get<ITutorialsSystem>();
        // Progress is moved to 1 first, so the 0 at the end can only come from the wipe.
        Await(Loop(), tutorials.UpdateTutorial("Onboarding", 1));
        Tour().skipOnboardingTutorial = false;
        Tour().wipeProgressOnStart = true;
        game->navigator.CurrentLifetimeScope()->Get<GameEntryPoint>().Start();
        WAIT_UNTIL(Loop(), Says("tutorial-welcome-hello"));
        QCOMPARE(Stage(), 0);
    }

    // Its first page is opened by the tour.
    void aNewStartShowsWhatWaits() {
        // The change has no condition and so reaches every player, and it is made before the reset
        // so that the new start finds it.
        game->server.Change([](World& world) { world.db.Run("UPDATE players SET morale = 75"); });
        Await(Loop(), game->Get<IApplicationService>().ResetApp());
        WAIT_UNTIL(Loop(), game->Get<Navigator>().GetTopModalID() == ModalViewID::DailyRewardsModal);
        game->Get<Navigator>().CloseTopModal();
        WAIT_UNTIL(Loop(), game->player.Find("tour-next") && game->player.Find("morale"));
    }

    void aStageThatCannotBeFinishedHoldsNobodyUp() {
        Begin();
        for (const char* next : {"tutorial-welcome-match", "tutorial-welcome-squad"}) {
            WAIT_UNTIL(Loop(), game->player.Find("tour-next"));
            game->player.Press("tour-next");
            WAIT_UNTIL(Loop(), Says(next));
        }
        // Set up before the tab is pressed, because that press ends the welcome stage and sends
        // the update. Despite the refusal the squad screen must open, and neither a modal nor the
        // spinner may remain.
        game->server.RefuseNext(500, "closed", "tutorials/update");
        WAIT_UNTIL(Loop(), MayPress("tab-squad"));
        for (int i = 0; i < 10; ++i) Loop().Step();
        game->player.Press("tab-squad");
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == SquadScreen && Tour().left);
        WAIT_UNTIL(Loop(), !game->navigator.GetModalCount() && !game->Get<LoadingSpinnerViewModel>().visible);
    }
};
TEST_CLASS(TutorialTest);
#include "TutorialTest.moc"
