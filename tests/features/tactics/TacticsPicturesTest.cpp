#include "../GameAtHand.h"
#include "pictures.h"

// Pictures of the tactics editor, for people to look at.
class TacticsPicturesTest : public QObject {
    Q_OBJECT

private slots:
    void pictures() {
        GameAtHand game;
        game.Open();
        Await(game.loop, game.navigator.ShowScreen(UIConstants::ScreenViewID::TacticsScreen));
        WAIT_UNTIL(game.loop, game.player.Find("place-10"));
        SavePicture(game.game.window, "tactics");
        for (const char* tab : {"formation", "roles", "orders"}) {
            game.player.Press((QString("tactics-") + tab));
            SavePicture(game.game.window, QString("tactics-") + tab);
        }
        SavePicture(game.game.window, "tactics", {900, 420});
    }
};
TEST_CLASS(TacticsPicturesTest);
#include "TacticsPicturesTest.moc"
