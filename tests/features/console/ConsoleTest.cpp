#include "../GameAtHand.h"
#include "TSIngameDebugConsole.h"
#include "pictures.h"

using GWDConstants::CurrencyType;

class ConsoleTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    void Enter(std::initializer_list<const char*> features) {
        game = std::make_unique<GameAtHand>();
        for (const char* feature : features) game->server.SetFeature(feature, true);
        game->Open();
    }
    void Save(const char* name) {
        for (const QSize size : {QSize(900, 420), QSize(1280, 720)})
            SavePicture(game->game.window, QString("console/") + name, size);
    }

private slots:
    void cleanup() { game.reset(); }

    void grantsMoneyAtThePressOfAButton() {
        Enter({"DevConsoleEnabled", "DevConsoleDebugButtons", "DebugTabsEnabled"});
        Save("closed");
        game->player.Press("open-console");
        Save("log");
        game->player.Press("tools");
        game->player.Press("category-Currency");
        const int cash = game->Balance(CurrencyType::cash);
        game->player.Press("Add Cash");
        WAIT_UNTIL(game->loop, game->Balance(CurrencyType::cash) > cash);
        Save("tools");
        game->player.Press("close-console");
        QVERIFY(!game->player.Find("tools"));
    }
};
TEST_CLASS(ConsoleTest);
#include "ConsoleTest.moc"
