#include "Game.h"
#include "pictures.h"
#include "test_window.h"
#include "testing.h"

// The game as a player has it: its own window, and a game server that remembers.
class GameTest : public QObject {
    Q_OBJECT

    QTemporaryDir folder;
    std::unique_ptr<Game> game;
    std::unique_ptr<Person> player;

    void Start() {
        player.reset();
        game.reset();
        game = std::make_unique<Game>(GameOptions{.folder = DataFolder{folder.path()}});
        player = std::make_unique<Person>(game->window);
    }
    QString Cash() const { return player->Find("cash")->property("amount").toString(); }

private slots:
    void anUpgradeTakesTheWholeRoadAndSurvivesARestart() {
        Start();
        WAIT_UNTIL(game->loop, player->Find("level"));
        const QString before = Cash();
        SavePicture(game->window, "facilities");
        player->Press("upgrade");
        WAIT_UNTIL(game->loop, player->Text("upgrade") == "Building");
        QVERIFY(Cash() != before);
        SavePicture(game->window, "facilities-building");
        Start();
        WAIT_UNTIL(game->loop, player->Text("upgrade") == "Building");
    }
};
TEST_CLASS(GameTest);
#include "GameTest.moc"
