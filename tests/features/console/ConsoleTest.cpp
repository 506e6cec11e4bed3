/*
 * Drives the debug console inside a started game that has a server of its own, partly by pressing
 * named items on the screen and partly by calling a tool's press directly. Enter sets the server's
 * features before the game opens, and Tool then looks a button up by its label. What a tool does
 * often shows only after some turns of the loop, so tests wait for a balance, a log line or a
 * scene before they judge. Two tests at the end do without a game and put a TickButton on a bare
 * loop.
 */
#include "../GameAtHand.h"
#include "TSIngameDebugConsole.h"
#include "TutorialsScriptableObject.h"
#include "inbox/AssistantManagerState.h"
#include "pictures.h"
#include "players/IPlayerRepository.h"

#include <QDesktopServices>

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

class ConsoleTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;
    // Filled by open when the game hands a file address to the desktop; savesTheLog reads the file
    // from there.
    QUrl opened;

    // QDesktopServices calls its handler by name through the meta-object, so this has to stay
    // invokable and keep the name that init passes.
    Q_INVOKABLE void open(const QUrl& address) { opened = address; }

    // Called without arguments it switches on all three features; with {} the game starts with
    // none of them set here.
    void Enter(std::initializer_list<const char*> features = {"DevConsoleEnabled", "DevConsoleDebugButtons",
                                                              "DebugTabsEnabled"}) {
        game = std::make_unique<GameAtHand>();
        for (const char* feature : features) game->server.SetFeature(feature, true);
        game->Open();
    }
    // Asked of the game on each call, because a test may have left the game and entered again
    // since the last one.
    TSIngameDebugConsole& Console() { return game->Get<TSIngameDebugConsole>(); }
    // Comes back empty when the page has no such label. toolsGoWithTheirScene waits on just that,
    // while the other tests dereference it and so need the tool to be there.
    std::shared_ptr<TickButton> Tool(const char* label) {
        return Console().tools.GetOrAddPage()->TryGetButtonWithLabel(label);
    }
    void Save(const char* name) { SavePictures(game->game.window, QString("console/") + name); }
    // Needs a game that has stopped: callers first wait until HasStarted is false.
    bool EntersAgain() { return EnterGame(game->game); }
    QString UserId() { return game->Get<UserState>().GetUserId(); }

private slots:
    void init() { QDesktopServices::setUrlHandler("file", this, "open"); }
    // The desktop keeps a pointer to this object as its handler, so it is unset after each test. A
    // test that never called Enter has no game, and reset does nothing then.
    void cleanup() {
        QDesktopServices::unsetUrlHandler("file");
        game.reset();
    }

    void grantsMoneyAtThePressOfAButton() {
        Enter();
        Save("closed");
        game->player.Press("open-console");
        Save("log");
        game->player.Press("tools");
        game->player.Press("category-Currency");
        const int cash = game->Balance(CurrencyType::cash);
        game->player.Press("Add Cash");
        // The balance doesn't follow within the press, hence a wait for any rise above the sum
        // noted before.
        WAIT_UNTIL(game->loop, game->Balance(CurrencyType::cash) > cash);
        Save("tools");
        game->player.Press("close-console");
        QVERIFY(!game->player.Find("tools"));
    }

    void everyToolDoesItsWork() {
        Enter();
        // These end the run, or the scene that the others belong to.
        const QStringList last{"Load Scenes", "Services", "Scenes", "Commands"};
        // Failures are gathered and not checked one by one, so a single run names all the tools
        // that went wrong.
        QStringList failed;
        for (const auto& category : Console().tools.GetOrAddPage()->categories)
            for (const auto& tool : category->buttons) {
                // Skips the whole of those four categories except for "Log Club Data", which ends
                // nothing.
                if (last.contains(category->title.value()) && tool->label.value() != "Log Club Data") continue;
                const auto errors = [this] {  // a page that isn't there is told of, and no fault of the tool
                    return game->log.Count(LogLevel::Error) - game->log.Count("Can't find ");
                };
                const int before = errors();
                // The comparison counts as 0 or 1: a Tick tool is pressed twice, any other once.
                // Ten frames follow each press, so a ticking tool gets to run at both speeds.
                for (int press = 0; press <= (tool->variant == TickButton::Tick); ++press) {
                    tool->press();
                    for (int frame = 0; frame < 10; ++frame) game->loop.Step();
                }
                // What it asks of the server is answered before the next one.
                for (int frame = 0; frame < 30; ++frame) {
                    // Thirty rounds of 5 ms give answers at least 150 ms of real time; stepping
                    // the loop alone would pass too quickly for them.
                    QTest::qWait(5);
                    game->loop.Step();
                }
                // Counted after the wait, so that a late error is put down to the tool that caused
                // it and not to the next one.
                if (errors() > before) failed << tool->label;
                // A modal left open would lie over whatever the next tool shows.
                game->navigator.CloseAllModals();
            }
        QVERIFY2(failed.isEmpty(), qPrintable(failed.join(", ")));
        // No errors could also mean that nothing happened, so three traces of work done are looked
        // for as well.
        QVERIFY(game->log.Has("LeagueID: "));
        QVERIFY(game->Get<TutorialsScriptableObject>().left);
        QVERIFY(game->log.Has("Fields of current type is as Follow: "));
    }

    void theServerGrantsNothingToPlayers() {
        Enter({"DevConsoleDebugButtons"});
        const int cash = game->Balance(CurrencyType::cash);
        // The button is there with this one feature; it is the server that has to say no.
        Tool("Add Cash")->press();
        // Without waiting for the refusal the balance would be unchanged merely because no answer
        // had come yet.
        WAIT_UNTIL(game->loop, game->log.Has("this is for testers"));
        QCOMPARE(game->Balance(CurrencyType::cash), cash);
    }

    void endsACareer() {
        Enter();
        Console().showLogWindow();
        Console().tools.shown = true;
        game->navigator.Toast(QString("Your match has begun"));
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::ToastModal &&
                                   !game->navigator.IsLoadingScreenOrModal());
        QVERIFY(Console().isOpen);  // it came by itself
        // The tool only asks; the career ends once the modal it opens is confirmed.
        Tool("Retire (Lineup)")->press();
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::CustomModal &&
                                   !game->navigator.IsLoadingScreenOrModal());
        game->player.Press("confirm");
        QCOMPARE(game->Get<IPlayerRepository>().GetRetiredPlayers().size(), 1u);
        // The player has to be counted as retired and not, in addition, as one whose contract ran
        // out.
        QCOMPARE(game->Get<IPlayerRepository>().GetExpiredContractPlayers().size(), 0u);
    }

    void signsInAsAnotherDeviceAndBack() {
        Enter();
        const QString me = UserId();
        game->player.Press("open-console");
        // This tool changes nothing yet: it writes the command into the input line, with a word in
        // place of the id.
        Tool("Change DeviceID")->press();
        QCOMPARE(game->player.Find("command")->property("text").toString(), "ChangeDeviceID parameter");
        Console().input = "ChangeDeviceID";
        game->player.Press("run-command");
        QVERIFY(game->log.Has("it takes 1 values"));
        // One more than the 128 characters allowed, to try the limit itself.
        Console().input = "ChangeDeviceID " + QString(129, 'x');
        game->player.Press("run-command");
        QVERIFY(game->log.Has("an id has 1 to 128 characters"));
        Console().input = "ChangeDeviceID somebody-elses-phone";
        game->player.Press("run-command");
        // A new id ends the running game. Entering again then signs in as whoever belongs to that
        // id, so the user differs.
        WAIT_UNTIL(game->loop, !game->game.HasStarted());
        QVERIFY(EntersAgain());
        QVERIFY(UserId() != me);
        Tool("Reinstate DeviceID")->press();
        WAIT_UNTIL(game->loop, !game->game.HasStarted());
        QVERIFY(EntersAgain());
        QCOMPARE(UserId(), me);
        // This time the device's own id is back in use, yet after unlinking it no longer leads to
        // the first user.
        Tool("Unlink Device from User")->press();
        WAIT_UNTIL(game->loop, !game->game.HasStarted());
        QVERIFY(EntersAgain());
        QVERIFY(UserId() != me);
    }

    void toolsGoWithTheirScene() {
        Enter();
        Tool("Show Expire/Retire Buttons")->press();
        Tool("ClubCreationScene")->press();
        // The tool belongs to the scene that was left, and its label is no longer found; "Get IP"
        // stays through the change.
        WAIT_UNTIL(game->loop, !Tool("Show Expire/Retire Buttons"));
        QVERIFY(Tool("Get IP"));
        Tool("GameScene")->press();
        WAIT_UNTIL(game->loop, Tool("Show Expire/Retire Buttons"));
        QVERIFY(Tool("Show Expire/Retire Buttons")->isOn);  // it still is
    }

    void measuresTheDeviceAtTheGrounds() {
        Enter();
        Tool("Show Performance Options")->press();
        // Switching the option on shows nothing by itself: the figures appear once the facilities
        // screen is open.
        QVERIFY(!game->player.Find("device"));
        game->Visit(ScreenViewID::FacilitiesOverviewScreen);
        WAIT_UNTIL(game->loop, game->player.Find("device"));
        Save("performance");
    }

    void savesTheLog() {
        Enter({});
        Log.Info("a line to keep");
        // No wait is needed, as the file is written and its address handed to open before press
        // returns.
        Tool("Save As")->press();
        QVERIFY(ReadFile(opened.toLocalFile()).contains("a line to keep"));
    }

    void saysWhyAToolCantDoItsWork() {
        LogRecorder log;
        MainLoop loop;
        TickButton tool(loop);
        tool.OnPressed = [] { throw std::runtime_error("There is no club yet."); };
        // press has to catch what OnPressed throws and log its text; otherwise the exception would
        // leave the test here.
        tool.press();
        QVERIFY(log.Has("There is no club yet."));
    }

    void ticksFasterWithEachPress() {
        MainLoop loop;
        TickButton tool(loop);
        int ticks = 0;
        tool.OnTick = [&] { ++ticks; };
        // With a top speed of 3, three presses go up through the speeds, the fourth stops the
        // ticking and the fifth begins again at the first.
        tool.Setup(TickButton::Tick, "", 3, false);
        // In two seconds at each speed.
        for (const int expected : {1, 2, 4, 0, 1}) {
            ticks = 0;
            tool.press();
            // 33 steps of 1/16 second make 2.0625 seconds, a step past the two, so a tick due at
            // the very end is counted. The speeds double: 1, 2 and then 4 ticks in that time.
            for (int step = 0; step < 33; ++step) loop.Step(0.0625);
            QCOMPARE(ticks, expected);
        }
        tool.Setup(TickButton::Tick, "", 9, false);
        // A top speed of 9 is cut down to 6.
        QCOMPARE(tool.tickSpeedMax.value(), 6);
    }
};
TEST_CLASS(ConsoleTest);
#include "ConsoleTest.moc"
