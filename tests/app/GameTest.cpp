/*
 * Plays the whole game in its own window, from the start screen to the facilities. Start makes a
 * Game on a temporary folder and a Person who finds and presses things in its window, and a second
 * Start on the same folder is how a restart is tested. The tests run the game's loop until
 * something can be seen, and meddle with the server, the files or the clock in between.
 * SavePicture keeps pictures of the screens on the way.
 */
#include "Game.h"
#include "GameClock.h"
#include "application.h"
#include "application/ApplicationService.h"
#include "messages/ApplicationMessages.h"
#include "messages/TickMessages.h"
#include "newcomer.h"
#include "pictures.h"
#include "progress/SeasonPassState.h"
#include "test_window.h"
#include "testing.h"
#include "world/World.h"

// The game as a player has it: its own window, and a game server that remembers.
class GameTest : public QObject {
    Q_OBJECT

    std::unique_ptr<QTemporaryDir> folder;
    // The player works on the game's window and the game on the folder, so they are declared in
    // this order and given up in reverse.
    std::unique_ptr<Game> game;
    std::unique_ptr<Person> player;

    // The old player and game go before the new game is made. Assigning alone would build the new
    // one first, while the old one still had the folder, and two games can't share one. An empty
    // path means the temporary folder itself, so calling this again finds the same world.
    void Start(const QString& path = {}, const QString& server = {}, Span day = std::chrono::hours(24)) {
        player.reset();
        game.reset();
        game = std::make_unique<Game>(
            GameOptions{.folder = DataFolder{folder->filePath(path)}, .server = server, .day = day});
        player = std::make_unique<Person>(game->window);
    }
    // The season pass serves as the sign that the start is over and the game is open.
    bool IsOpen() const { return player->Find("season-pass"); }
    // Goes there by the Navigator and not by pressing buttons, then waits for the seats, as the
    // screen takes some frames to appear.
    void SeeFacilities() {
        QVERIFY(EnterGame(*game));
        game->root->Get<Navigator>().ShowScreen(UIConstants::ScreenViewID::FacilitiesOverviewScreen).Detach();
        WAIT_UNTIL(game->loop, player->Find("seats"));
    }
    // Can be called from the start screen as well as from the facilities: it makes the way there
    // only when the seats aren't in sight.
    void Build() {
        if (!player->Find("seats")) SeeFacilities();
        player->Press("Stadium");
        player->Press("build-Stadium_Capacity");
    }
    // The amount comes from the item's property, not from the text on the screen. It is there only
    // once the game shows the cash.
    QString Cash() const { return player->Find("cash")->property("amount").toString(); }

private slots:
    // A new folder for each test, so each begins without a world or a device ID.
    void init() { folder = std::make_unique<QTemporaryDir>(); }
    // Qt calls this after a failed test too. The game is closed here while its folder still
    // exists; the folder itself goes when the next init replaces it.
    void cleanup() {
        player.reset();
        game.reset();
    }
    void anUpgradeTakesTheWholeRoadAndSurvivesARestart() {
        Start();
        SavePicture(game->window, "start");
        SeeFacilities();
        // Read before building, to see that the upgrade has been paid for.
        const QString before = Cash();
        SavePicture(game->window, "facilities");
        player->Press("TrainingGround");
        SavePicture(game->window, "facility");
        QTest::keyClick(&game->window, Qt::Key_Escape);  // as the arrow: from a facility to all of them
        WAIT_UNTIL(game->loop, player->Find("seats"));
        Build();
        WAIT_UNTIL(game->loop, player->Find("remaining"));
        QVERIFY(Cash() != before);
        SavePicture(game->window, "stadium-building");
        // Starts again in the same folder. The time remaining must be there without another press,
        // so it was read from the stored world.
        Start();
        SeeFacilities();
        WAIT_UNTIL(game->loop, player->Find("remaining"));
        SavePicture(game->window, "facilities-building");
    }
    void twoDontPlayInOneFolder() {
        Start();
        // The order decides who comes second: the first game's server is asked for its address
        // before another game is made on the same folder, and the trouble is looked for in the
        // later one.
        game->server->Address();
        Game second({.folder = DataFolder{folder->path()}});
        Person other(second.window);
        WAIT_UNTIL(second.loop, other.Find("trouble"));
        QVERIFY2(other.Text("trouble").contains("another window"), qPrintable(other.Text("trouble")));
    }
    // The address is all that it takes, and stays when the world is opened again.
    void anotherGameJoinsTheWorldAndFindsItAgain() {
        Start("host");
        QVERIFY(EnterGame(*game));
        // The host's world is put three hours back. The guest's clock must then be more than two
        // hours behind the real one, which leaves an hour of play for the time that the test
        // takes.
        game->server->SetClock(Clock().Now() - std::chrono::hours(3));
        Game guest({.folder = DataFolder{folder->filePath("guest")}, .server = game->server->Address().http});
        const Person other(guest.window);
        QVERIFY(EnterGame(guest));
        QVERIFY(guest.root->Get<Clock>().Now() < Clock().Now() - std::chrono::hours(2));  // as in that world
        // Only the server goes, so the guest stays in the game and sees the connection break.
        // Starting the host again in its folder opens the same world, and the guest's message must
        // vanish without a press.
        game->server.reset();
        WAIT_UNTIL(guest.loop, other.Text("message").contains("online again"));
        Start("host");
        WAIT_UNTIL(guest.loop, !other.Find("message"));
    }
    void anOldVersionIsToldToUpdate() {
        // The version belongs to the whole process, so the guard puts it back however the test
        // ends. Otherwise the tests that follow would be told to update as well.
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
        // Both refusals have been used up by now, so trying again has to succeed.
        player->Press("notice-action");
        QVERIFY(EnterGame(*game));
    }
    void aStartThatFailsSaysSoAndGoesOn() {
        Start();
        // The first start runs undisturbed, so that the later ones have a club to load.
        QVERIFY(EnterGame(*game));
        // An empty answer doesn't say that there is no club, and without fixtures he would prepare for the wrong match.
        for (const auto& [status, service] : {std::pair(500, "authenticate"),
                                              {500, "meta/economy"},
                                              {500, "/clubs/"},
                                              {200, "/clubs/"},
                                              {500, "gameworld"},
                                              {500, "/fixtures"}}) {
            // Each case starts anew, and the refusal is set before the loop runs on, so it meets
            // the first request to that service.
            Start();
            game->server->RefuseNext(status, "closed", service);
            // Waiting for the open game as well makes a start that hides its failure fail at the
            // next line, with the name of the service, instead of running out of time.
            WAIT_UNTIL(game->loop, player->Find("notice-action") || IsOpen());
            QVERIFY2(player->Find("notice-action"), service);
            const QString why = player->Text("trouble");
            // The player is told what could not be done, but no address may appear in the text.
            QVERIFY2(why.startsWith("Could not") && !why.contains("://"), qPrintable(why));
            player->Press("notice-action");
            QVERIFY(EnterGame(*game));
        }
        // The steps of all the starts above are in one file. The failed club must be among them,
        // while the refused sign-in isn't written as a failed "AuthDevice".
        const QByteArray steps = ReadFile(folder->filePath("analytics.jsonl"));
        QVERIFY(steps.contains(R"("GetClub":"Failed")") && !steps.contains(R"("AuthDevice":"Failed")"));
        QVERIFY(steps.contains(R"("AttributionService":"Completed")"));
        // Both halves are needed: the key has to be there, and its value must not be a zero read
        // before the wallet was known.
        QVERIFY(steps.contains("startingCash") && !steps.contains(R"("startingCash":"0")"));
    }
    void aDamagedWorldIsSetAside() {
        // Written before the start, so the game meets a file that is no database.
        ReplaceFile(folder->filePath("world.sqlite"), QByteArray(9000, 'x'));
        Start();
        // Optional, to tell "not heard yet" from "heard that it failed". An empty optional doesn't
        // equal false, so the check below also proves that the event came.
        std::optional<bool> started;
        const auto hearing = game->Started.Subscribe([&](bool how) { started = how; });
        WAIT_UNTIL(game->loop, player->Text("notice-action") == "Begin a new world");
        QVERIFY(started == false);
        SavePicture(game->window, "start-damaged");
        // The same screen once more in a low window, 900 by 420.
        SavePicture(game->window, "start-damaged", {900, 420});
        player->Press("notice-action");
        // The confirmation may be found while a loading screen or another modal still covers it,
        // so the press waits until neither is left.
        WAIT_UNTIL(game->loop, player->Find("confirm") && !game->root->Get<Navigator>().IsLoadingScreenOrModal());
        SavePicture(game->window, "start-new-world");
        player->Press("confirm");
        QVERIFY(EnterGame(*game));
        // The damaged world is renamed, not deleted, and exactly once.
        QCOMPARE(QDir(folder->path()).entryList({"damaged-*"}).size(), 1);
    }
    void aFolderThatCannotBeWrittenIsTold() {
        // A plain file stands where the path needs a folder, so "file/club" can't be made.
        ReplaceFile(folder->filePath("file"), "");
        Start("file/club");
        WAIT_UNTIL(game->loop, player->Text("trouble").contains("can't write"));
        // Nor is a club founded in a friend's world that the next start wouldn't find again.
        LocalServer host(DataFolder{folder->filePath("friend")});
        Start("file/club", host.Address().http);
        WAIT_UNTIL(game->loop, player->Text("trouble").contains("can't write"));
    }
    void aStartWithoutANetworkTellsItOnce() {
        Start({}, "http://127.0.0.1:9");
        WAIT_UNTIL(game->loop, player->Text("trouble").contains("online again"));
        // Sixty more frames give a second message time to appear. Then no modal may be open, as
        // the start screen has already told it.
        const int last = game->loop.FrameCount() + 60;
        WAIT_UNTIL(game->loop, game->loop.FrameCount() > last);
        QCOMPARE(game->root->Get<Navigator>().GetModalCount(), 0);
        SavePicture(game->window, "start-offline");
    }
    // Nor are the accepted terms forgotten when the game ends right after the signature.
    void aLostDeviceIdLosesNoClub() {
        Start();
        QVERIFY(EnterGame(*game));
        // Kept as a copy, since the game it came from is gone after the restart. The same ID
        // afterwards shows that the player was recognised without the file.
        const QString me = game->root->Get<UserState>().GetUserId();
        game->root->Get<Founding>().Ask(UIConstants::ScreenViewID::ClubCreationTermsAndConditionsScreen);
        QVERIFY(QFile::remove(folder->filePath("device-id")));
        Start();
        QVERIFY(EnterGame(*game));
        QCOMPARE(game->root->Get<UserState>().GetUserId(), me);
        QVERIFY(!game->root->Get<Founding>().IsKept());
    }
    // As when a match is lost and the player comes back to it: both ask for the way home.
    void whoAsksTwiceChangesTheSceneOnce() {
        using enum UIConstants::ScreenViewID;
        Start();
        QVERIFY(EnterGame(*game));
        const auto& settings = game->root->Get<GlobalSettingsScriptable>();
        const auto& requests = game->root->Get<Broker<RequestSceneChangeEvent>>();
        const auto& views = game->root->Get<Navigator>();
        // Begins once the game is open, so the scene changes of the start itself aren't counted.
        const LogRecorder log;
        for (const auto& [scene, screen] : {std::pair(settings.clubCreationScene, ClubCreationManagerNameScreen),
                                            std::pair(settings.gameScene, ClubOverviewScreen)}) {
            int arrivals = 0;
            // Both requests go out before the loop runs. Each must have its callback called, so
            // there are two arrivals, but the scene changes once. For the two scenes that makes
            // four requests and two lines in the log. The wait also keeps the counter alive until
            // the last callback has used it.
            for (int i = 0; i < 2; ++i) requests.Publish({scene, EnqueueType::ChildOfBase, true, [&] { ++arrivals; }});
            WAIT_UNTIL(game->loop, arrivals == 2 && views.GetTopScreenID() == screen);
        }
        QCOMPARE(log.Count("Changing scene from "), 2);
    }
    // What the server tells by itself comes again, though the player touches nothing, and he reads what has changed
    // meanwhile.
    void aBreakEndsNoConversation() {
        // Listens from before the start, as the first join has to be counted too.
        const LogRecorder log;
        Start();
        SeeFacilities();
        const auto joined = [&] { return log.Count("rpc_join_async_updator"); };
        WAIT_UNTIL(game->loop, joined() == 1);
        const QString seats = player->Text("seats"), cash = Cash();
        // Written straight into the database, past the services, so nothing tells the game about
        // it. It can see the new seats and the 777 cash only by reading them again after the
        // break.
        game->server->Change([me = game->root->Get<UserState>().GetUserId()](World& world) {
            world.db.Run("UPDATE wallet SET amount = 777 WHERE currency = 'cash'");
            world.db.Run("INSERT OR REPLACE INTO facilities VALUES (?, 'Stadium_Capacity', 3, 0, 0)", me);
        });
        // Dropped only after the change, so what the game reads on its return already holds the
        // new values.
        game->server->DropSockets();
        WAIT_UNTIL(game->loop, joined() == 2);
        WAIT_UNTIL(game->loop, player->Text("seats") != seats && Cash() != cash);
    }
    // As after the server was restored from a backup.
    void aForgottenSessionIsReplaced() {
        Start();
        QVERIFY(EnterGame(*game));
        // The game still holds a session that the server no longer knows. The build has to go
        // through all the same, without the player signing in again.
        game->server->Change([](World& world) { world.db.Run("DELETE FROM sessions"); });
        Build();
        WAIT_UNTIL(game->loop, player->Find("remaining"));
    }
    void withoutEnoughCashAPackIsOfferedAndTheUpgradeGoesOn() {
        Start();
        QVERIFY(EnterGame(*game));
        // Sets one currency to an exact amount in the world itself. The game already open wouldn't
        // learn of it, which is why a new start follows.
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
        // Giving up the offer has to free the build button. The next press waits for that, as the
        // button is busy while the offer is open.
        WAIT_UNTIL(game->loop,
                   !player->Find("buy") && !player->Find("build-Stadium_Capacity")->property("busy").toBool());
        player->Press("build-Stadium_Capacity");
        WAIT_UNTIL(game->loop, player->Find("buy"));
        player->Press("buy");
        // The upgrade isn't pressed again after the purchase. That the time remaining appears
        // shows that buying the pack carried on with it.
        WAIT_UNTIL(game->loop, player->Find("remaining") && !player->Find("buy"));
    }
    // It was last read before the device's own was put back.
    void aClockThatIsPutBackStopsNoCountdown() {
        GameClock clock;
        // Two hours ahead of the clock, as if the device had been put back by that much since the
        // last reading.
        const Moment before = clock.Now() + std::chrono::hours(2);
        clock.GoOn({before, before});
        QVERIFY(clock.Now() >= before);
        // The clock has to move on from there and not stand still until the device has caught up.
        // The upper bound then sees that it gained seconds, not another two hours.
        QTRY_VERIFY(clock.Now() > before);
        QVERIFY(clock.Now() < before + std::chrono::minutes(1));
    }
    void aShortDayCountsEverywhere() {
        Start({}, {}, std::chrono::minutes(10));
        QVERIFY(EnterGame(*game));
        const auto& clock = game->root->Get<Clock>();
        // With a day of ten minutes, an hour holds 60 / 10 = 6 days.
        QCOMPARE(clock.InDays(std::chrono::hours(1)), 6.0);
        // The season's end is held against a date from the same clock, so it must follow the short
        // day as well.
        QVERIFY(game->root->Get<SeasonPassState>().SeasonsEnd(clock) <= clock.In(28));
    }
    void thePlayerMayLeaveAtAnyMomentOfTheStart() {
        // Closes the game after 0, 4, 8 and so on up to 56 frames. The next Start does the
        // closing, and cleanup does it for the last one.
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
        bool isPaused = false;
        const auto pausing = game->root->Get<Broker<ApplicationPauseEvent>>().Subscribe(
            [&isPaused](const auto& event) { isPaused = event.IsPaused; });
        // Raise reaches the subscribers before it returns, so the next line can check without
        // running the loop.
        pause.Raise(true);
        QVERIFY(isPaused);
        // Moves the remembered pause eleven minutes back instead of waiting. The limit set for a
        // pause has to lie below that for the game to start anew.
        game->root->Get<GlobalSettingsScriptable>().lastPausedTime -= std::chrono::minutes(11);
        pause.Raise(false);
        WAIT_UNTIL(game->loop, player->Find("loading"));
        QVERIFY(EnterGame(*game));
        // Only one screen may be in the history, so the way back doesn't lead into the game before
        // the pause.
        QCOMPARE(game->root->Get<Navigator>().screenDataHistory.size(), std::size_t(1));

        // A computer that sleeps tells of no pause.
        bool startsAnew = false;
        const auto starting =
            game->root->Get<IApplicationService>().Resetting.Subscribe([&startsAnew] { startsAnew = true; });
        // 0.01 minutes are 0.6 seconds, which the sleep of one second exceeds. qSleep blocks the
        // thread, so no frame runs meanwhile, just as on a computer that sleeps, and the game has
        // to notice the gap itself.
        game->root->Get<GlobalSettingsScriptable>().resetAfterMinutes = 0.01f;
        QTest::qSleep(1000);
        WAIT_UNTIL(game->loop, startsAnew && player->Find("loading"));
        QVERIFY(EnterGame(*game));
    }
    void aLostConnectionIsTold() {
        Start();
        QVERIFY(EnterGame(*game));
        game->server.reset();
        WAIT_UNTIL(game->loop, player->Text("message").contains("online again"));
        SavePicture(game->window, "connection-lost");
        // Escape closes other things, but this message has to stay while the connection is gone.
        // One step of the loop lets the key take effect before the check.
        QTest::keyClick(&game->window, Qt::Key_Escape);
        game->loop.Step();
        QVERIFY(player->Find("message"));
    }
};
TEST_CLASS(GameTest);
#include "GameTest.moc"
