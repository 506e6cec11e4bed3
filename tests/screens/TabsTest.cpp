/*
 * Opens, switches, hides and restores tabs inside screens and modals and checks that the tab in
 * view, the mark on the strip and the navigator's memory of it agree. A strip is a
 * TabbedScreenController: once initialized it asks the navigator to show a tab in its container,
 * and the screen's last history entry remembers that tab for the way back. Most tests start from
 * LeagueGame, which initializes the league strip each time that screen is shown, if wanted some
 * frames late. Several tests run once per row of frames, so that the next request meets the one
 * before it at different stages.
 */
#include "game.h"

using namespace UIConstants;
using enum TabViewID;
using Screen = ScreenViewID;

// Tabs on the league screen, whose view model sets its strip up at every showing.
class TabsTest : public QObject {
    Q_OBJECT

    struct LeagueGame : Game {
        // The hook is set before the first Show, since the league screen needs its strip set up at
        // its very first showing. The number of frames delays that set-up.
        explicit LeagueGame(int framesUntilShown = 0) {
            journal.onShown["LeagueScreen"] = [this, framesUntilShown] { return SetUp(this, framesUntilShown); };
            Show(Screen::ClubOverviewScreen);
            Show(Screen::LeagueScreen);
            Settle();
        }
        // Static, so that the game and the number are parameters and live in the coroutine's frame
        // for as long as it waits.
        static Task<> SetUp(LeagueGame* game, int frames) {
            if (frames) co_await game->loop.Frames(frames);
            // With an empty first argument the strip opens its tabs through the navigator. A
            // function given there is asked instead, as in theOwnerMayShowATabItself.
            game->Strip().Initialize({}, game->navigator);
        }
        // Those of another view, which sets its strip up as well.
        void SetUpTabs(const QString& name) {
            // The strip is looked up when the view is shown and not here, so this can be called
            // before the view exists.
            journal.onShown[name] = [this, name]() -> Task<> {
                journal.tabs[name]->Initialize({}, navigator);
                return All(std::vector<Task<>>());
            };
        }
        // Needs a league screen that has already been created, since its strip is what is entered
        // under that name.
        TabbedScreenController& Strip() { return *journal.tabs["LeagueScreen"]; }
        // The tab that is seen, if it is also the one that is marked.
        QString Tab() {
            // Gives "none" when there is no tab, when it is hidden, or when the strip marks a
            // different one, so one comparison covers all three.
            const auto* tab = navigator.GetTopTab();
            if (!tab || !tab->Item()->isVisible() || Strip().CurrentSelectedTab() != tab->ViewID()) return "none";
            return tab->identifier;
        }
    };

private slots:
    void aTapShowsATab() {
        LeagueGame game;
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueTable");
        QStringList told;
        // Both subscriptions are kept in variables so that they last until the end of the test.
        const auto a =
            game.Get<Broker<TabShownTutorialEvent>>().Subscribe([&](auto& e) { told << e.enterTab->identifier; });
        const auto b = game.Get<Broker<SelectTabEvent>>().Subscribe([&](auto& e) { told << EnumName(e.ViewID); });
        game.journal.Take();
        game.window.Press("stats");
        game.Settle();
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueStats");
        QCOMPARE(told, (QStringList{"LeagueScreen_LeagueStats", "LeagueScreen_LeagueStats"}));
        // The new tab is created while the old one is still open; only then is the old one closed
        // and the new one told to show itself.
        QCOMPARE(game.journal.Take(),
                 (QStringList{"showTab LeagueScreen_LeagueStats", "created LeagueScreen_LeagueStats",
                              "closed LeagueScreen_LeagueTable", "shown LeagueScreen_LeagueStats"}));
        // A tap on the tab that is already chosen does nothing at all.
        game.window.Press("stats-selected");
        game.Settle();
        QCOMPARE(game.journal.Take(), QStringList());
        // Selecting the same tab from code with data is different: it is closed and shown again so
        // that it receives "goals".
        game.Strip().SelectTab(LeagueScreen_LeagueStats, true, std::any("goals"));
        game.Settle();
        QCOMPARE(game.journal.Take(),
                 (QStringList{"closed LeagueScreen_LeagueStats", "shown LeagueScreen_LeagueStats goals"}));
        // With false the strip moves its mark but opens nothing, so the navigator still has the
        // old tab.
        game.Strip().SelectTab(LeagueScreen_LeagueTable, false);
        QCOMPARE(game.navigator.GetTopTabID(), LeagueScreen_LeagueStats);  // only marked
    }
    // However long the screen takes to be shown.
    void steppingBackBringsTheTabBack_data() {
        QTest::addColumn<int>("frames");
        // The numbers are the frames by which the strip is set up late, from at once to well after
        // the screen is there.
        for (const int frames : {0, 1, 2, 3, 4, 6, 20}) QTest::addRow("%d", frames) << frames;
    }
    void steppingBackBringsTheTabBack() {
        QFETCH(int, frames);
        LeagueGame game(frames);
        // Ten frames more than the delay, so that the strip is ready before it is tapped.
        game.Step(frames + 10);
        game.window.Press("stats");
        game.Settle();
        game.Show(Screen::SquadScreen);
        game.window.Press("SquadScreen-button");
        game.journal.Take();
        game.navigator.GoToPrevious(false, Screen::ClubOverviewScreen);
        game.Settle();
        game.Step(frames + 10);
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueStats");
        // The strip is set up again on the way back, up to 20 frames late, and yet the remembered
        // tab is shown just once.
        QCOMPARE(game.journal.lines.filter("shown LeagueScreen_LeagueStats").size(), 1);
        game.window.Press("table");
        game.Settle();
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueTable");
    }
    void quickTapsEndOnOneTab_data() {
        QTest::addColumn<int>("frames");
        // Twelve rows, 0 to 11. Two other tests below use the same rows.
        for (int frames = 0; frames < 12; ++frames) QTest::addRow("%d", frames) << frames;
    }
    void quickTapsEndOnOneTab() {
        QFETCH(int, frames);
        LeagueGame game;
        game.window.Press("stats");
        game.Step(frames);
        // Stats, table, stats: each request may meet the one before it unfinished, and the last
        // one has to win.
        game.Strip().SelectTab(LeagueScreen_LeagueTable);
        game.Step(frames);
        game.Strip().SelectTab(LeagueScreen_LeagueStats);
        game.Settle();
        game.Step(20);
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueStats");
        // One sheet for each tab, although stats was asked for twice and possibly while it was
        // still being made.
        QCOMPARE(game.Strip().container.Sheets().size(), 2u);
    }
    // The modal with the tabs closes at every possible frame.
    void tabsEndWithTheirModal_data() { quickTapsEndOnOneTab_data(); }
    void tabsEndWithTheirModal() {
        QFETCH(int, frames);
        Game game;
        game.Show(ModalViewID::SettingsModal);
        // The strip belongs to the modal's view model, so this reference must not be used once the
        // modals are closed.
        auto& strip = game.ModelOf<ModalModel>(game.navigator.GetTopModal()).tabs;
        strip.Initialize({}, game.navigator);
        game.Step(frames);
        game.navigator.ShowTab(strip.container, LeagueScreen_LeagueStats);
        game.Step(frames);
        game.navigator.CloseAllModals();
        game.Step(20);
        QCOMPARE(game.navigator.GetTopTab(), nullptr);
        QVERIFY(!game.navigator.IsLoadingTab());
        // A tab that was still being made when the modal closed must be destroyed as well.
        QCOMPARE(game.journal.lines.filter("created").size(), game.journal.lines.filter("gone").size());
    }
    void aFailedTabCanBeTriedAgain() {
        LeagueGame game;
        // Tried twice, because a failure must not leave the container believing that the tab is
        // there or still on its way.
        for (int attempt = 0; attempt < 2; ++attempt) {
            // Registering the tab directly passes the exception to the caller. ShowTab below keeps
            // it to itself: nothing is thrown, loading ends, and the old tab stays both visible
            // and marked.
            QVERIFY_THROWS_EXCEPTION(std::runtime_error,
                                     Await(game.loop, game.Strip().container.Register("MatchReport_Info")));
            game.navigator.ShowTab(game.Strip().container, MatchReport_Info);
            game.navigator.ShowTab(game.Strip().container, MatchReport_Debug);
            game.Settle();
            QVERIFY(!game.navigator.IsLoadingTab());
            QCOMPARE(game.Tab(), "LeagueScreen_LeagueTable");
        }
        game.window.Press("stats");
        game.Settle();
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueStats");
    }
    void onlySomeTabsAreShownAgain() {
        LeagueGame game;
        auto& container = game.Strip().container;
        // Ends on Settings_Data, which is thus opened twice, with stats in between.
        for (const auto id : {Settings_Data, LeagueScreen_LeagueStats, Settings_Data}) {
            game.navigator.ShowTab(container, id, std::any("new"));
            game.Settle();
        }
        game.navigator.InvokeOnShowForTab(Settings_Data, container, {});
        game.navigator.InvokeOnShowForTab(LeagueScreen_LeagueStats, container, {});
        game.Settle();
        QVERIFY(game.navigator.IsTabActive(Settings_Data, container));
        // One showing in all: neither the second opening nor the call to InvokeOnShowForTab
        // repeats it for this tab.
        QCOMPARE(game.journal.lines.filter("shown Settings_Data").size(), 1);
        // Stats is not the active tab when it is invoked, so nothing is added to its one showing.
        QCOMPARE(game.journal.lines.filter("shown LeagueScreen_LeagueStats").size(), 1);
    }
    void tabsBelowAModalAreNotRemembered() {
        LeagueGame game;
        game.Show(ModalViewID::SettingsModal);
        game.navigator.ShowTab(game.Strip().container, LeagueScreen_LeagueStats);
        game.Settle();
        // The tab was changed on the screen under an open modal, and the history keeps the one
        // from before.
        QCOMPARE(game.navigator.screenDataHistory.back().tab->tabViewID, LeagueScreen_LeagueTable);
        game.navigator.ClearScreenDataHistory();
        game.navigator.CloseAllModals();
        game.Settle();
        game.navigator.ShowTab(game.Strip().container, LeagueScreen_LeagueTable);  // there is nowhere to write it down
        game.Settle();
        QCOMPARE(game.navigator.GetTopTabID(), LeagueScreen_LeagueTable);
    }
    // The player leaves while it still has to be made.
    void aTabBelongsToItsScreen_data() {
        QTest::addColumn<bool>("back");
        QTest::newRow("with the back key") << true;
        QTest::newRow("by the menu") << false;
    }
    void aTabBelongsToItsScreen() {
        QFETCH(bool, back);
        LeagueGame game;
        // SquadScreen gets tabs of its own, so that one of them can still be loading when the
        // player leaves.
        game.SetUpTabs("SquadScreen");
        game.Show(Screen::SquadScreen);
        game.Settle();
        // Not settled on purpose: the stats tab of SquadScreen is still under way when the next
        // screen is asked for.
        game.window.Press("stats");
        if (back)
            game.navigator.GoToPrevious(false, Screen::ClubOverviewScreen);
        else
            game.navigator.ShowScreen(Screen::LeagueScreen).Detach();
        game.Settle();
        QCOMPARE(game.Seen(), "LeagueScreen");
        const auto& remembered = game.navigator.screenDataHistory.back().tab;
        // Either no tab is noted yet or it is one of the league's. A late tab of SquadScreen
        // written into this entry would later be restored on the wrong screen.
        QVERIFY(!remembered || remembered->container == &game.Strip().container);
    }
    void aModalThatOpensDuringAStepBackHasItsTab() {
        LeagueGame game;
        game.SetUpTabs("SettingsModal");
        game.Show(Screen::SquadScreen);
        game.navigator.GoToPrevious(false, Screen::ClubOverviewScreen);
        // Asked for while the step back is still running, so the tabs of the screen and those of
        // the modal are set up at nearly the same time.
        game.navigator.ShowModal(ModalViewID::SettingsModal).Detach();
        game.Settle();
        game.Step(20);
        QVERIFY(game.journal.tabs["SettingsModal"]->container.ActiveSheet());
        // The modal has its tab, but the history entry of the screen must hold the league's
        // container and not the modal's.
        QCOMPARE(game.navigator.screenDataHistory.back().tab->container.data(), &game.Strip().container);
    }
    // A view model sets its strip up, and then opens the first tab with data of its own.
    void aTabIsShownWithItsLatestData_data() { quickTapsEndOnOneTab_data(); }
    void aTabIsShownWithItsLatestData() {
        QFETCH(int, frames);
        Game game;
        // A plain Game without the hook, so the strip is set up by hand and the frames until the
        // next request can be chosen.
        game.Show(Screen::LeagueScreen);
        auto& strip = *game.journal.tabs["LeagueScreen"];
        strip.Initialize({}, game.navigator);
        game.Step(frames);
        // Initialize has already asked for this tab without data. The same tab is now wanted with
        // "goals", perhaps before the first showing has ended, and must not be dropped as a
        // repetition.
        strip.SelectTab(LeagueScreen_LeagueTable, true, std::any("goals"));
        game.Settle();
        game.Step(20);
        // Only the last showing counts; an earlier one without data is allowed.
        QCOMPARE(game.journal.lines.filter("shown LeagueScreen_LeagueTable").last(),
                 "shown LeagueScreen_LeagueTable goals");
    }
    // Nobody sets it up again when another tab gives way to it; with its screen it is shown anew.
    void aTabThatIsShownOnceGoesOnListening() {
        LeagueGame game;
        auto& container = game.Strip().container;
        const auto open = [&](TabViewID id) {
            game.navigator.ShowTab(container, id);
            game.Settle();
        };
        Reactive<int> money = 1;
        int seen = 0;
        open(Settings_Data);
        // The subscription is tied to the Settings_Data sheet, which is the active one at this
        // moment.
        container.ActiveSheet()->CreateSubscription(money, [&](int value) { seen = value; });
        open(LeagueScreen_LeagueStats);
        open(Settings_Data);
        money = 2;
        // The tab was hidden and opened again without being set up anew, so its subscription has
        // to have survived the switch.
        QCOMPARE(seen, 2);
        game.Show(Screen::SquadScreen);
        money = 3;
        // Leaving the screen does end the subscription: money is 3 by now, but seen stays at 2.
        QCOMPARE(seen, 2);
        game.navigator.GoToPrevious(false, Screen::ClubOverviewScreen);
        game.Settle();
        game.Step(20);
        // Once when it was first opened and once when its screen came back. Switching to it from
        // stats did not count as a showing.
        QCOMPARE(game.journal.lines.filter("shown Settings_Data").size(), 2);
    }
    void aCoveredScreenAndItsTabComputeNothing() {
        LeagueGame game;
        Reactive<int> money{1};
        int computed = 0;
        // The comma counts the computation and then returns the money, so each evaluation of a
        // binding is noticed.
        const auto figure = [&] { return ++computed, money.value(); };
        auto& screen = game.ModelOf<ScreenModel>(game.navigator.GetTopScreen()).figure;
        auto& tab = game.ModelOf<TabModel>(game.navigator.GetTopTab()).figure;
        screen.setBinding(figure);
        tab.setBinding(figure);
        game.Show(Screen::SquadScreen);
        money = 2;
        money = 3;
        // One computation for each of the two bindings when they were set. The changes to 2 and 3
        // caused none, because SquadScreen covers both views.
        QCOMPARE(computed, 2);
        // A covered view keeps its old value, even when it is read.
        QCOMPARE(screen.value(), 1);
        game.navigator.GoToPrevious(false, Screen::ClubOverviewScreen);
        game.Settle();
        // On return both catch up with the latest value, 3.
        QCOMPARE(screen.value(), 3);
        QCOMPARE(tab.value(), 3);
    }
    void singleTabsCanBeHiddenAndLocked() {
        LeagueGame game;
        // A locked tab stays in the strip, but pressing it changes nothing.
        game.Strip().SetTabInteractable(LeagueScreen_LeagueStats, false);
        game.window.Press("stats");
        game.Settle();
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueTable");
        game.Strip().SetTabInteractable(LeagueScreen_LeagueStats, true);
        // Hiding a tab takes it off the strip, even though it is the chosen one; the other can
        // still be opened.
        game.Strip().SetTabActive(LeagueScreen_LeagueTable, false);
        QVERIFY(!game.window.Find("table-selected"));
        game.window.Press("stats");
        game.Settle();
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueStats");
        // After Dispose the strip no longer answers to presses. The table tab is made active again
        // so that there is a button to press, and stats must stay.
        game.Strip().Dispose();
        game.Strip().SetTabActive(LeagueScreen_LeagueTable, true);
        game.window.Press("table");
        game.Settle();
        QCOMPARE(game.Tab(), "LeagueScreen_LeagueStats");
    }
    void theOwnerMayShowATabItself() {
        Game game;
        game.Show(ModalViewID::SettingsModal);
        View& view = *game.navigator.GetTopModal();
        // A second strip on the view of an open modal. The flag on the first entry makes it the
        // tab that Initialize asks for.
        TabbedScreenController strip(view, {{LeagueScreen_LeagueTable, "a", true}, {LeagueScreen_LeagueStats, "b"}});
        QStringList asked;
        // With this function the strip only reports which tab is wanted and leaves the opening to
        // its owner.
        strip.Initialize([&](TabViewID id, auto, auto) { asked << EnumName(id); }, game.navigator);
        strip.SelectTab(LeagueScreen_LeagueStats);
        game.Settle();
        strip.SelectTab(LeagueScreen_LeagueStats);
        // The first entry comes from Initialize and the second from the first selection. Selecting
        // the same tab again without data asks for nothing.
        QCOMPARE(asked, (QStringList{"LeagueScreen_LeagueTable", "LeagueScreen_LeagueStats"}));
        // The strip was built on this view, so it is disposed of before the view closes.
        strip.Dispose();
        view.Close();
    }
};
TEST_CLASS(TabsTest);
#include "TabsTest.moc"
