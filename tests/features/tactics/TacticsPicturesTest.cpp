/*
 * Walks once through the tactics screen and saves a picture at each stop, from the whole squad to
 * a single opened player. Each step starts from what the one before has left on the screen, so
 * their order matters.
 */
#include "../GameAtHand.h"
#include "pictures.h"

// Pictures of the tactics editor, for people to look at.
class TacticsPicturesTest : public QObject {
    Q_OBJECT

    GameAtHand game;

    void Save(const char* name) { SavePictures(game.game.window, name); }

private slots:
    void pictures() {
        game.Open();
        Await(game.loop, game.navigator.ShowScreen(UIConstants::ScreenViewID::TacticsScreen));
        WAIT_UNTIL(game.loop, game.player.Find("place-10"));
        Save("tactics/squad");
        for (const QString tab : {"formation", "roles", "orders"}) {
            game.player.Press("tactics-" + tab);
            Save(qPrintable("tactics/" + tab));
        }
        game.player.Press("panel");
        Save("tactics/pitch");
        game.player.Press("panel");
        auto& window = game.game.window;
        const QPoint start = game.player.Centre("place-14"), end = game.player.Centre("place-9");
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        // The pointer stops at four fifths of the way, so the picture catches the player in the
        // air. Letting go at the start then takes him back to where he came from.
        for (int i = 1; i <= 4; ++i) QTest::mouseMove(&window, start + (end - start) * i / 5);
        SavePicture(window, "tactics/carry");
        QTest::mouseRelease(&window, Qt::LeftButton, {}, start);
        game.player.Press("place-9");
        WAIT_UNTIL(game.loop, game.player.Find("strip-0"));
        Save("tactics/player");
    }
};
TEST_CLASS(TacticsPicturesTest);
#include "TacticsPicturesTest.moc"
