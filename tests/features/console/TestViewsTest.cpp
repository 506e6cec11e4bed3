/*
 * Opens the test screens and modals in a game that is made anew for each test, presses what is on
 * them and checks the text or entries that follow. Several pictures are saved on the way. Changes
 * of view take some turns of the loop, so the tests wait for the new view, and often for the end
 * of loading, before they go on.
 */
#include "../GameAtHand.h"
#include "pictures.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

// The screens that testers try things on.
class TestViewsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    void Save(const char* name) { SavePictures(game->game.window, QString("console/") + name); }
    // A modal's ID tells that it is on top, not that loading is over. Pictures and presses that
    // follow a change of modal wait here first.
    void Settle() { WAIT_UNTIL(game->loop, !game->navigator.IsLoadingScreenOrModal()); }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void fillsAListAndEmptiesIt() {
        game->Visit(ScreenViewID::TestScreen);
        game->player.Press("Add 10 players");
        Save("players");
        game->player.Press("entry");
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::TestModal);
        Settle();
        Save("plain");
        game->navigator.CloseAllModals();
        // The button for removing lies on the screen beneath, so the modal has to be gone before
        // it is pressed.
        Settle();
        game->player.Press("Remove 10 players");
        // As many are removed as were added, so not a single entry may remain.
        QVERIFY(!game->player.Find("entry"));
    }

    void drawsALadder() {
        game->Visit(ScreenViewID::TestScreen2);
        Save("ladder");
    }

    void showsWhatARequestBrings() {
        game->Visit(ScreenViewID::APITestScreen);
        for (const char* method : {"GET", "PUT", "PATCH", "DELETE"}) {
            game->player.Press(method);
            // The text grows with each request, and this line of it names the method. The answers
            // are waited for together below.
            WAIT_UNTIL(game->loop, game->player.Text("debug-text").contains(QString("Request: %1").arg(method)));
        }
        // One such field comes back for each of the four methods, so the count is 4 once the last
        // answer is in.
        WAIT_UNTIL(game->loop, game->player.Text("debug-text").count("field=manager\"") == 4);
        game->player.Press("POST");
        // POST is the one that is turned down, and the page has to show both the field and the
        // reason.
        WAIT_UNTIL(game->loop, game->player.Text("debug-text").contains("name : a user needs a name"));
        Save("requests");
    }

    void turnsSheets() {
        game->navigator.ShowModal(ModalViewID::TabbedModal).Detach();
        WAIT_UNTIL(game->loop, game->player.Text("sheet") == "Sheet 1");
        Settle();
        // The comma makes each look at the condition press first and then compare, so a press that
        // comes to nothing is simply repeated.
        WAIT_UNTIL(game->loop, (game->player.Press("part-1"), game->player.Text("sheet") == "Sheet 2"));
        Save("tabs");
    }

    void opensAnyView() {
        game->Visit(ScreenViewID::TestScreen);
        game->player.Press("open-tab");
        // The button to close can be found while the tab is still loading, so both are asked.
        WAIT_UNTIL(game->loop, game->player.Find("close-tab") && !game->navigator.IsLoadingTab());
        Save("tab");
        game->player.Press("close-tab");
        game->player.Press("open-modal");
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::TestModal);
    }
};
TEST_CLASS(TestViewsTest);
#include "TestViewsTest.moc"
