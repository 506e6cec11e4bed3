#include "../GameAtHand.h"
#include "TutorialController.h"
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
        auto* modal = game->navigator.GetTopModal();
        return IsOpen() && modal->viewModel &&
               modal->viewModel->property("text") == game->Get<ILocalizer>().LocalizeAsync(key);
    }
    bool MayPress(const char* name) { return game->player.Find(name) && !game->player.Find("tour-next"); }
    void Picture(const char* name) { SavePicture(game->game.window, QString("tutorial/") + name); }
    int Stage() {
        auto& tutorials = game->Get<ITutorialsSystem>();
        return tutorials.GetTutorials().at("Onboarding").Current;
    }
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
        WAIT_UNTIL(Loop(), Says("tutorial-squad-ratings") && game->player.Find("ratings"));
        Picture("ratings");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-squad-worst") && game->player.Find("highlighted-row"));
        Picture("worst");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-squad-home") && MayPress("home"));
        game->player.Press("home");
        WAIT_UNTIL(Loop(), Says("tutorial-board-open") && MayPress("tab-tactics"));
        game->player.Press("tab-tactics");
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-pitch") && game->player.Find("pitch"));
        Picture("pitch");
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-swap") && MayPress("place-13"));
        Picture("swap");
        game->Get<Broker<ForceTutorialNextStep>>().Publish({});
        WAIT_UNTIL(Loop(), Says("tutorial-eleven-done") && game->player.Find("tour-next"));
        game->player.Press("tour-next");
        WAIT_UNTIL(Loop(), Tour().tutorialCompleted);
        WAIT_UNTIL(Loop(), game->Get<Preferences>().GetText("OnboardingCompleted") == "true");
    }

    void whoeverTapsElsewhereGoesOnWithoutIt() {
        Begin();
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
        WAIT_UNTIL(Loop(), Says("tutorial-squad-ratings"));
    }

    void whoeverClosesItIsLeftInPeace() {
        Begin();
        game->navigator.CloseTopModal();
        WAIT_UNTIL(Loop(), !game->navigator.GetModalCount());
        game->Visit(FinancesScreen);
        game->Visit(ClubOverviewScreen);
        for (int i = 0; i < 30; ++i) Loop().Step();
        QVERIFY(!IsOpen());
        QCOMPARE(Stage(), 0);
    }

    void aStageThatCannotBeFinishedHoldsNobodyUp() {
        Begin();
        for (const char* next : {"tutorial-welcome-match", "tutorial-welcome-squad"}) {
            WAIT_UNTIL(Loop(), game->player.Find("tour-next"));
            game->player.Press("tour-next");
            WAIT_UNTIL(Loop(), Says(next));
        }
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
