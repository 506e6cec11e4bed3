/*
 * Sends the navigator screen and modal requests that overlap, fail or arrive while another is
 * running, and checks what the player ends up with. Show waits for a request, while a detached
 * ShowScreen or ShowModal only starts one; Step then lets a chosen number of frames pass before
 * the next request, and Settle lets the work come to rest. Results are read from three places that
 * have to agree: the journal written by the view models, the screen that is seen in the window,
 * and the navigator's screenDataHistory, which stepping back relies on. Tests with a _data
 * function repeat this for a whole range of frames.
 */
#include "game.h"

using namespace UIConstants;
using enum ScreenViewID;
using Modal = ModalViewID;

class NavigatorTest : public QObject {
    Q_OBJECT

private slots:
    void aScreenOpensInItsOrder() {
        Game game;
        game.Show(ClubOverviewScreen);
        // Holds the subscriptions for the rest of the test; they are gathered here because note
        // returns nothing.
        Subscriptions listening;
        const auto note = [&](auto& broker, const QString& name) {
            // The name is a parameter of note and has to be copied, since the handler is called
            // after note has returned.
            listening += broker.Subscribe([&game, name](auto& event) {
                // An event may come without one of its two screens, and its pointer is then null.
                const auto nameOf = [](auto* view) { return view ? view->identifier : QString("none"); };
                game.journal.lines << name + " " + nameOf(event.enterScreen) + " " + nameOf(event.exitScreen);
            });
        };
        note(game.Get<Broker<BeforeScreenPushEvent>>(), "before");
        note(game.Get<Broker<AfterScreenPushEvent>>(), "after");
        // Take hands over the lines and empties the journal, so the comparison below sees only the
        // opening of SquadScreen.
        game.journal.Take();
        game.Show(SquadScreen, "injured");
        // The new screen is created and given its data before the old one is closed, and the two
        // events enclose that closing.
        QCOMPARE(game.journal.Take(), (QStringList{"created SquadScreen", "shown SquadScreen injured",
                                                   "before SquadScreen ClubOverviewScreen", "closed ClubOverviewScreen",
                                                   "after SquadScreen ClubOverviewScreen", "showScreen SquadScreen"}));
        QCOMPARE(game.window.Text("SquadScreen"), "injured");
        // The screen is already the current one, so the request is dropped, even though its data
        // differs.
        game.Show(SquadScreen, "again");
        QCOMPARE(game.journal.Take(), QStringList());
    }
    void steppingBackShowsEachScreenWithItsData() {
        Game game;
        game.Show(ClubOverviewScreen);
        game.Show(SquadScreen, "injured");
        game.Show(LeagueScreen);
        game.Show(SquadScreen, "fit");
        game.journal.Take();
        // The history is Club, Squad "injured", League, Squad "fit". Three steps lead back to
        // Club; the fourth finds nothing further and stays on the screen given as the second
        // argument.
        for (const char* expected : {"LeagueScreen", "SquadScreen", "ClubOverviewScreen", "ClubOverviewScreen"}) {
            game.navigator.GoToPrevious(false, ClubOverviewScreen);
            game.navigator.GoToPrevious(false, ClubOverviewScreen);  // a second tap
            // Nobody sees it before it knows what it shows.
            WAIT_UNTIL(game.loop, game.Seen() == expected);
            QVERIFY(!game.journal.lines.filter(QString("shown ") + expected).isEmpty());
            game.Settle();
            QCOMPARE(game.Seen(), expected);
        }
        // Squad comes back with the data of its earlier visit and not with "fit", which was shown
        // last.
        QVERIFY(game.journal.lines.contains("shown SquadScreen injured"));
        // Stepping back uses the pages that are still there and creates none.
        QCOMPARE(game.journal.lines.filter("created").size(), 0);
    }
    void theVisibleScreenMayBeShownAgain() {
        Game game;
        game.Show(ClubOverviewScreen);
        // With an empty history the visible screen no longer counts as the current one, so the
        // next request for it is carried out and not dropped.
        game.navigator.ClearScreenDataHistory();
        game.journal.Take();
        game.Show(ClubOverviewScreen, "news");
        QCOMPARE(game.Seen(), "ClubOverviewScreen");
        // The same view is closed and shown again without being created anew.
        QCOMPARE(game.journal.Take(), (QStringList{"closed ClubOverviewScreen", "shown ClubOverviewScreen news",
                                                   "showScreen ClubOverviewScreen"}));
        game.window.Press("ClubOverviewScreen-button");
        QVERIFY(game.journal.lines.contains("pressed ClubOverviewScreen"));
        QCOMPARE(game.navigator.screenDataHistory.size(), 1u);
    }
    // Two requests at every possible distance: one screen is seen, it is the current one, and it can be used and left.
    void quickTapsNeverLeaveABlankScreen_data() {
        QTest::addColumn<int>("frames");
        QTest::addColumn<bool>("known");
        // Frames 0 to 13, each with and without a SquadScreen that was opened before, make 28
        // rows.
        for (int frames = 0; frames < 14; ++frames)
            for (const bool known : {false, true}) QTest::addRow("%d %d", frames, known) << frames << known;
    }
    void quickTapsNeverLeaveABlankScreen() {
        QFETCH(int, frames);
        QFETCH(bool, known);
        Game game;
        game.Show(LeagueScreen);
        game.Show(ClubOverviewScreen);
        if (known) {
            game.Show(SquadScreen);
            game.Show(ClubOverviewScreen);
        }
        // Two equal requests, as from a double tap. The second must not produce another
        // SquadScreen.
        game.navigator.ShowScreen(SquadScreen).Detach();
        game.navigator.ShowScreen(SquadScreen).Detach();
        game.Step(frames);
        game.navigator.ShowScreen(LeagueScreen, std::any("late")).Detach();
        game.Settle();
        // Twenty frames more, so that anything that goes on after settling still has time to do
        // its harm before the checks.
        game.Step(20);
        // Which request wins depends on the distance between them, so the checks compare the
        // history, the navigator and the window with each other and not with a fixed name.
        QCOMPARE(game.navigator.screenDataHistory.back().screenViewID, game.navigator.GetTopScreenID());
        QCOMPARE(game.Seen(), EnumName(game.navigator.GetTopScreenID()));
        // League, Club and Squad, one page of each.
        QCOMPARE(game.pages.Views().size(), 3u);
        game.window.Press(game.Seen() + "-button");
        QVERIFY(game.journal.Take().contains("pressed " + game.Seen()));
        // Read before stepping back, since that takes the last entry off. League and Club were
        // opened at the start, so there are at least two entries.
        const auto below = game.navigator.screenDataHistory[game.navigator.screenDataHistory.size() - 2].screenViewID;
        game.navigator.GoToPrevious(false, ClubOverviewScreen);
        game.Settle();
        QCOMPARE(game.Seen(), EnumName(below));
    }
    void twoErrorsInARowAreBothShown() {
        Game game;
        // The second request starts while the first is still on its way. The any holds only a
        // pointer, which is enough here because string literals last as long as the program.
        for (const char* words : {"first", "second"})
            game.navigator.ShowModal(Modal::ErrorModal, std::any(words)).Detach();
        WAIT_UNTIL(game.loop, game.journal.lines.contains("shown ErrorModal first"));
        WAIT_UNTIL(game.loop, game.journal.lines.contains("shown ErrorModal second"));
    }
    // One that finds nothing to show.
    void aModalMayCloseItselfAsItIsShown() {
        Game game;
        // Runs while the modal is still being shown, so the close request falls inside the opening
        // it is meant to undo.
        game.journal.onShown["SettingsModal"] = [&]() -> Task<> {
            game.navigator.CloseTopModal();
            return All(std::vector<Task<>>());
        };
        game.Show(Modal::SettingsModal);
        game.Settle();
        QCOMPARE(game.navigator.GetModalCount(), 0);
        // The view model must be destroyed too; an empty modal stack alone would not show that.
        QVERIFY(game.journal.lines.contains("SettingsModal gone"));
    }
    // Also when the first one opens a page that has yet to be read.
    void theLastTapWins() {
        Game game;
        // TacticsScreen is not known to the game by default, so it is registered here with an
        // empty page. It has not been opened before and takes longer than SquadScreen, which is
        // ready.
        game.Get<UIRegistry>().RegisterDependency<ScreenModel>(TacticsScreen, "Tests/Empty");
        game.Show(SquadScreen);
        game.Show(ClubOverviewScreen);
        game.navigator.ShowScreen(TacticsScreen).Detach();
        game.navigator.ShowScreen(SquadScreen).Detach();
        game.Settle();
        game.Step(20);
        QCOMPARE(game.Seen(), "SquadScreen");
    }
    void aFingerThatIsLiftedDuringAChangePressesNothing() {
        Game game;
        game.Show(SquadScreen);
        game.Show(ClubOverviewScreen);
        const auto button = game.window.Centre("ClubOverviewScreen-button");
        QTest::mousePress(&game.window, Qt::LeftButton, {}, button);
        // The change starts between press and release. A button clicks on release, so that release
        // must no longer reach it.
        game.navigator.ShowScreen(SquadScreen).Detach();
        QTest::mouseRelease(&game.window, Qt::LeftButton, {}, button);
        QVERIFY(!game.journal.lines.contains("pressed ClubOverviewScreen"));
    }
    void aFailedViewLeavesThePlayerWhereHeIs() {
        Game game;
        game.Show(ClubOverviewScreen);
        // The second round makes sure that the first failure left nothing behind that changes the
        // outcome of the next try.
        for (int attempt = 0; attempt < 2; ++attempt) {
            const LogRecorder log;
            // ShopScreen and TermsModal fail with an exception that reaches the caller.
            // TacticsScreen and BoostModal are not found, which is only logged, so those calls
            // return normally.
            QVERIFY_THROWS_EXCEPTION(std::runtime_error, game.Show(ShopScreen));
            QVERIFY_THROWS_EXCEPTION(std::runtime_error, game.Show(Modal::TermsModal));
            game.Show(TacticsScreen);
            game.Show(Modal::BoostModal);
            QVERIFY(log.Has("Can't find screen TacticsScreen"));
            QVERIFY(log.Has("Can't find modal BoostModal"));
            game.Settle();
            QCOMPARE(game.Seen(), "ClubOverviewScreen");
            game.journal.Take();
            game.window.Press("ClubOverviewScreen-button");
            QCOMPARE(game.journal.Take(), QStringList("pressed ClubOverviewScreen"));
            QCOMPARE(game.navigator.GetModalCount(), 0);
            // A screen that could not be shown must not enter the history, or stepping back would
            // lead to it.
            QCOMPARE(game.navigator.screenDataHistory.size(), 1u);
        }
        game.Show(SquadScreen);
        QCOMPARE(game.Seen(), "SquadScreen");
    }
    // The scene changes at every possible frame of a push and a pop, also from inside a view model's first step.
    void aSceneChangeLeavesNothingBehind_data() {
        QTest::addColumn<int>("frames");
        // The row -1 stands for a change from inside the creation of SquadScreen; 0 to 13 are the
        // frames that pass before a change from outside.
        for (int frames = -1; frames < 14; ++frames) QTest::addRow("%d", frames) << frames;
    }
    void aSceneChangeLeavesNothingBehind() {
        QFETCH(int, frames);
        Game game;
        const auto changeScene = [&] {
            game.navigator.CloseAllModals();
            game.navigator.ResetNavigator(true);
        };
        game.Show(ClubOverviewScreen);
        game.Show(Modal::SettingsModal);
        game.Show(Modal::TacticsModal);
        if (frames < 0)
            game.journal.onCreated["SquadScreen"] = [&]() -> Task<> {
                changeScene();
                return All(std::vector<Task<>>());
            };
        // A screen opening, a modal opening and a modal closing are all under way when the scene
        // changes.
        game.navigator.ShowScreen(SquadScreen).Detach();
        game.navigator.ShowModal(Modal::ErrorModal).Detach();
        game.navigator.CloseTopModal();
        // The row -1 has no frames to wait for and is treated as 0.
        game.Step(std::max(frames, 0));
        if (frames >= 0) changeScene();
        game.Step(20);
        QVERIFY(!game.navigator.IsLoadingScreenOrModal());
        QCOMPARE(game.navigator.GetTopScreenID(), ScreenViewID::None);
        QVERIFY(game.navigator.screenDataHistory.empty());
        if (frames >= 0) QCOMPARE(game.modals.Views().size() + game.pages.Views().size(), 0u);
        // Every view model that was created must also have been destroyed, including those whose
        // view was not finished.
        QCOMPARE(game.journal.lines.filter("created").size(), game.journal.lines.filter("gone").size());
        // After the reset the navigator has to work as before.
        game.Show(LeagueScreen);
        game.window.Press("LeagueScreen-button");
        QCOMPARE(game.journal.lines.last(), "pressed LeagueScreen");
    }
    void messagesOpenTheirModals() {
        Game game;
        int retries = 0;
        game.Get<Broker<InsufficientCurrencyEvent>>().Publish({{.OriginCost = 40, .OriginAction = [&] { ++retries; }}});
        WAIT_UNTIL(game.loop, game.navigator.GetTopModalID() == Modal::InsufficientCurrencyModal);
        // A reference into the open modal's view model, good only while that modal exists.
        const auto& lack = game.ModelOf<ModalModel>(game.navigator.GetTopModal()).GetViewModelData();
        // The pointer form of any_cast gives null for another type, hence the check before it is
        // used.
        const auto* params = std::any_cast<InsufficientCurrencyModalParams>(&lack);
        QVERIFY(params);
        QCOMPARE(params->OriginCost, 40);
        // Calls the function that was published, which shows that it came through the event and
        // the modal unharmed.
        params->OriginAction();
        QCOMPARE(retries, 1);
        const LogRecorder log;
        // The message is appended to the heading as it is, so it brings its own colon.
        game.Get<Broker<ApiResponseExceptionEvent>>().Publish({": no"});
        QVERIFY(log.Has("Api Response Exception: no"));
    }
};
TEST_CLASS(NavigatorTest);
#include "NavigatorTest.moc"
