#include "Game.h"
#include "World.h"
#include "application.h"
#include "messages/TickMessages.h"
#include "newcomer.h"
#include "pictures.h"
#include "test_window.h"
#include "testing.h"

// The game as a player has it: its own window, and a game server that remembers.
class GameTest : public QObject {
    Q_OBJECT

    std::unique_ptr<QTemporaryDir> folder;
    std::unique_ptr<Game> game;
    std::unique_ptr<Person> player;

    void Start() {
        player.reset();
        game.reset();
        game = std::make_unique<Game>(GameOptions{.folder = DataFolder{folder->path()}});
        player = std::make_unique<Person>(game->window);
    }
    bool IsOpen() const { return player->Find("season-pass"); }
    void SeeFacilities() {
        QVERIFY(EnterGame(*game));
        game->root->Get<Navigator>().ShowScreen(UIConstants::ScreenViewID::FacilitiesOverviewScreen).Detach();
        WAIT_UNTIL(game->loop, player->Find("seats"));
    }
    void Build() {
        if (!player->Find("seats")) SeeFacilities();
        player->Press("Stadium");
        player->Press("build-Stadium_Capacity");
    }
    QString Cash() const { return player->Find("cash")->property("amount").toString(); }

private slots:
    void init() { folder = std::make_unique<QTemporaryDir>(); }
    void cleanup() {
        player.reset();
        game.reset();
    }
    void anUpgradeTakesTheWholeRoadAndSurvivesARestart() {
        Start();
        SavePicture(game->window, "start");
        SeeFacilities();
        const QString before = Cash();
        SavePicture(game->window, "facilities");
        player->Press("TrainingGround");
        SavePicture(game->window, "facility");
        player->Press("back");
        Build();
        WAIT_UNTIL(game->loop, player->Find("remaining"));
        QVERIFY(Cash() != before);
        SavePicture(game->window, "stadium-building");
        Start();
        SeeFacilities();
        WAIT_UNTIL(game->loop, player->Find("remaining"));
        SavePicture(game->window, "facilities-building");
    }
    void twoDontPlayInOneFolder() {
        Start();
        game->server->Address();
        Game second({.folder = DataFolder{folder->path()}});
        Person other(second.window);
        WAIT_UNTIL(second.loop, other.Find("trouble"));
        QVERIFY2(other.Text("trouble").contains("another window"), qPrintable(other.Text("trouble")));
    }
    void anOldVersionIsToldToUpdate() {
        QCoreApplication::setApplicationVersion("0.0.1");
        const auto restored = qScopeGuard([] { QCoreApplication::setApplicationVersion(GOALWARD_VERSION); });
        Start();
        WAIT_UNTIL(game->loop, player->Find("notice-action"));
        QCOMPARE(player->Text("notice-action"), "Get the update");
    }
    // It can't say for a moment which version is the oldest that may play. An update helps nobody.
    void aBusyServerMakesNoGameOld() {
        Start();
        game->server->RefuseNext(503, "busy", "liveops/flags");  // which features are on: the game has its own mind
        game->server->RefuseNext(503, "busy", "liveops/flags");  // which version may play
        WAIT_UNTIL(game->loop, player->Find("notice-action"));
        QVERIFY(player->Text("notice-action") != "Get the update");
        player->Press("notice-action");
        QVERIFY(EnterGame(*game));
    }
    void aStartThatFailsSaysSoAndGoesOn() {
        Start();
        QVERIFY(EnterGame(*game));
        for (const char* service : {"authenticate", "meta/economy", "/clubs/", "gameworld"}) {
            Start();
            game->server->RefuseNext(500, "closed", service);
            WAIT_UNTIL(game->loop, player->Find("notice-action") || IsOpen());
            QVERIFY2(player->Find("notice-action"), service);
            QVERIFY(player->Text("trouble").startsWith("Could not"));
            player->Press("notice-action");
            QVERIFY(EnterGame(*game));
        }
    }
    // As after the server was restored from a backup.
    void aForgottenSessionIsReplaced() {
        Start();
        QVERIFY(EnterGame(*game));
        game->server->Change([](World& world) { world.db.Run("DELETE FROM sessions"); });
        Build();
        WAIT_UNTIL(game->loop, player->Find("remaining"));
    }
    void withoutEnoughCashAPackIsOfferedAndTheUpgradeGoesOn() {
        Start();
        QVERIFY(EnterGame(*game));
        const auto wallet = [&](const char* currency, qint64 amount) {
            game->server->Change([&](World& world) {
                world.db.Run("UPDATE wallet SET amount = ? WHERE currency = ?", amount, currency);
            });
        };
        wallet("cash", 1000);
        wallet("credits", 500);
        Start();
        Build();
        WAIT_UNTIL(game->loop, player->Find("buy"));
        SavePicture(game->window, "insufficient-currency");
        QTest::keyClick(&game->window, Qt::Key_Escape);
        WAIT_UNTIL(game->loop,
                   !player->Find("buy") && !player->Find("build-Stadium_Capacity")->property("busy").toBool());
        player->Press("build-Stadium_Capacity");
        WAIT_UNTIL(game->loop, player->Find("buy"));
        player->Press("buy");
        WAIT_UNTIL(game->loop, player->Find("remaining") && !player->Find("buy"));
    }
    void thePlayerMayLeaveAtAnyMomentOfTheStart() {
        for (int moment = 0; moment < 60; moment += 4) {
            Start();
            int frames = 0;
            WAIT_UNTIL(game->loop, frames++ >= moment);
        }
    }
    void afterALongPauseTheGameStartsAnew() {
        Start();
        int seconds = 0;
        const auto ticking = game->root->Get<Broker<TickSecondEvent>>().Subscribe([&](auto&) { ++seconds; });
        QVERIFY(EnterGame(*game));
        WAIT_UNTIL(game->loop, seconds > 0);
        const auto& pause = game->root->Get<ApplicationSignals>().Pause;
        pause.Raise(true);
        game->root->Get<GlobalSettingsScriptable>().lastPausedTime -= std::chrono::minutes(11);
        pause.Raise(false);
        WAIT_UNTIL(game->loop, player->Find("loading"));
        QVERIFY(EnterGame(*game));
        QCOMPARE(game->root->Get<Navigator>().screenDataHistory.size(), std::size_t(1));
    }
    void aLostConnectionIsTold() {
        Start();
        QVERIFY(EnterGame(*game));
        game->server.reset();
        WAIT_UNTIL(game->loop, player->Text("message").contains("online again"));
        SavePicture(game->window, "connection-lost");
        QTest::keyClick(&game->window, Qt::Key_Escape);
        game->loop.Step();
        QVERIFY(player->Find("message"));
    }
};
TEST_CLASS(GameTest);
#include "GameTest.moc"
