/*
 * Drives the page stack and the modal stack of a running test game and checks which views are
 * open, in what order they lie, and which of them gets a tap or a key. The first tests push and
 * pop pages directly on game.pages, which needs a scope and a model published for each page. The
 * later ones go through the navigator and read the outcome from the journal, where the view models
 * note what happens to them. A view change runs over several frames, so a test has to await it or
 * call Settle before it looks at the result.
 */
#include "DoubleTap.h"
#include "game.h"

using namespace UIConstants;
using Modal = ModalViewID;

// The containers by themselves, and what they do to the player's taps and keys.
class ContainersTest : public QObject {
    Q_OBJECT

    static auto WithModel(Game& game) {
        // The callable keeps a reference to the game, so it must not be used after the game is
        // gone. It hands the new view to whoever resolves its dependencies, with the game's root
        // as the parent scope.
        return [&game](const QString&, BaseScreenView& view) {
            game.Get<Broker<ResolveScreenDependenciesEvent<BaseScreenView>>>().Publish(
                {view.ViewID(), &view, game.root, {}});
        };
    }
    // The page name serves as the view id too, which is why Views().at("LeagueScreen") finds the
    // page later. Await runs the loop until the push has ended and lets its exception through,
    // which the checks for failures rely on.
    static void Push(Game& game, const QString& page, bool stack = true) {
        Await(game.loop, game.pages.Push(page, stack, page, WithModel(game)));
    }
    // The timestamp is set by hand, so the distance between two clicks is exact and does not
    // depend on how fast the test runs. As Qt expects, the release reports no button as still
    // held.
    static void Click(Game& game, QPointF place, quint64 time) {
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, place, place, Qt::LeftButton,
                              type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton, {});
            event.setTimestamp(time);
            QCoreApplication::sendEvent(&game.window, &event);
        }
    }
    // Gives the ids in the order of the stack with the newest page last, for example "SquadScreen
    // LeagueScreen".
    static QString Stack(Game& game) {
        QStringList ids;
        for (const auto& [id, page] : game.pages.Views()) ids << id;
        return ids.join(' ');
    }

private slots:
    void pagesPileUpAndGo() {
        Game game;
        game.pages.scope = game.root;
        Push(game, "LeagueScreen");
        Push(game, "SquadScreen");
        Push(game, "ClubOverviewScreen", false);
        // The stack is Squad, League, Club, and Club was pushed with stack = false. Bringing
        // League back to the top therefore drops Club and moves League behind Squad.
        Await(game.loop, game.pages.PushExisting(game.pages.Views().at("LeagueScreen"), "LeagueScreen"));
        QCOMPARE(Stack(game), "SquadScreen LeagueScreen");  // the unstacked page went
        Push(game, "ClubOverviewScreen");
        // Three pages are open, so four cannot be popped. A name that is not on the stack is
        // refused as well, and neither failure may change the stack.
        QVERIFY_THROWS_EXCEPTION(std::logic_error, Await(game.loop, game.pages.Pop(4)));
        QVERIFY_THROWS_EXCEPTION(std::logic_error, Await(game.loop, game.pages.Pop("ShopScreen")));
        // Popping by name goes back to that page: League and Club above it are removed, and Squad
        // itself stays.
        Await(game.loop, game.pages.Pop("SquadScreen"));
        QCOMPARE(Stack(game), "SquadScreen");
        QCOMPARE(game.Seen(), "SquadScreen");
        Push(game, "SquadScreen");  // the older one gives way
        QCOMPARE(Stack(game), "SquadScreen");
        // Without a scope the push fails with an exception. The last check makes sure that the
        // failed push has not left the pages locked against input.
        game.pages.scope.reset();
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, Push(game, "LeagueScreen"));
        QVERIFY(game.pages.Interactable());
    }
    void theStepsOfALifeRunByPriority() {
        Game game;
        game.pages.scope = game.root;
        QStringList steps;
        // A static function and not a capturing lambda, because a coroutine copies its parameters
        // into its own frame, while captures stay in the lambda object and can be gone when it
        // resumes.
        struct Steps {
            static Task<> Slow(MainLoop* loop, QStringList* steps, QString name) {
                co_await loop->Frames(3);
                *steps << name;
            }
        };
        Await(game.loop, game.pages.Push("SquadScreen", true, {}, [&](const QString& id, BaseScreenView& view) {
            WithModel(game)(id, view);
            const auto add = [&](const QString& name, int priority) {
                // The name is copied, since the parameter of add has ended by the time the step
                // runs; steps and game belong to the test body. For every step other than
                // WillPushEnter the empty All gives a task with nothing to wait for.
                view.AddLifecycleEvent(
                    [&, name](ViewStep step) {
                        return step == ViewStep::WillPushEnter ? Steps::Slow(&game.loop, &steps, name)
                                                               : All(std::vector<Task<>>());
                    },
                    priority);
            };
            add("0", 0);
            add("10", 10);
            add("-10", -10);
            add("also 0", 0);
            // With -20 this one comes before all the others. It is no coroutine, so the exception
            // leaves the call itself before there is a task to await. The push must still succeed
            // and the other four steps must still run.
            view.AddLifecycleEvent([](ViewStep) -> Task<> { throw std::runtime_error("a bad step"); }, -20);
        }));
        // Lower numbers run first, and equal ones keep the order in which they were added: "0"
        // before "also 0".
        QCOMPARE(steps, (QStringList{"-10", "0", "also 0", "10"}));
    }
    void modalsLieInTheirOrder() {
        Game game;
        // Reads the z of the backdrop and of the modal itself, so each check shows both places at
        // once.
        const auto order = [&] {
            const auto* modal = game.navigator.GetTopModal();
            return QString("%1 %2").arg(modal->backdrop->z()).arg(modal->Item()->z());
        };
        game.Show(Modal::SettingsModal);
        // Counting starts at 400. The backdrop takes 401 and the modal 402.
        QCOMPARE(order(), "401 402");
        game.Show(Modal::ToastModal);
        // A toast lies at 3000, far above the others, but its backdrop still takes the next
        // number, 403.
        QCOMPARE(order(), "403 3000");
        game.navigator.CloseTopModal();
        game.Settle();
        game.Show(Modal::TacticsModal);
        // Closing the toast gave its numbers back, so this pair follows 402 again.
        QCOMPARE(order(), "403 404");
        game.navigator.CloseSpecificModal(Modal::SettingsModal);
        game.Settle();
        game.Show(Modal::ErrorModal);
        QCOMPARE(order(), "405 406");  // above the one that is still open
        game.navigator.CloseAllModals();
        game.Settle();
        QCOMPARE(game.modals.CurrentSortingOrder(), 400);
    }
    void chosenModalsClose() {
        Game game;
        // SettingsModal is open twice, with TacticsModal in between, so closing by id has to
        // choose one of the two.
        for (const auto id : {Modal::SettingsModal, Modal::TacticsModal, Modal::SettingsModal}) game.Show(id);
        const auto* upper = game.navigator.GetTopModal();
        game.navigator.CloseSpecificModal(Modal::SettingsModal);
        game.Settle();
        // The lower of the two has gone; the one on top is still the same object.
        QCOMPARE(game.navigator.GetTopModal(), upper);
        game.Show(Modal::ErrorModal);
        game.navigator.CloseAllButSpecificModals({Modal::TacticsModal});
        game.Settle();
        QCOMPARE(game.navigator.GetModalCount(), 1);
        QCOMPARE(game.navigator.GetTopModalID(), Modal::TacticsModal);
        // One line for each of the two: the lower closed by id, the upper by
        // CloseAllButSpecificModals.
        QCOMPARE(game.journal.lines.filter("closed SettingsModal").size(), 2);
    }
    void aTapBesideAModalClosesItUnlessItMustBeAnswered() {
        Game game;
        game.Show(ScreenViewID::ClubOverviewScreen);
        game.Show(Modal::SettingsModal);
        game.Show(Modal::TacticsModal);
        // The pages of this game fill the window: these leave a part of it free.
        const auto tapBeside = [&] {
            // A left margin of 300 leaves the point (150, 20) outside the modals. It is set before
            // each tap because new modals may have opened since the last one.
            for (const auto& [id, modal] : game.modals.Views()) {
                QQmlProperty::write(modal->Item(), "anchors.leftMargin", 300);
            }
            QTest::mouseClick(&game.window, Qt::LeftButton, {}, {150, 20});
            game.Settle();
            return game.navigator.GetModalCount();
        };
        // Two were open and one tap closes just the upper one.
        QCOMPARE(tapBeside(), 1);
        game.Show(Modal::ToastModal);
        // The toast lies over SettingsModal. The tap passes it by and closes the modal below, so
        // one of two is left.
        QCOMPARE(tapBeside(), 1);
        QCOMPARE(game.navigator.GetTopModalID(), Modal::ToastModal);  // it goes by itself
        game.Show(Modal::SettingsModal);
        game.Show(Modal::ErrorModal);
        // Toast, Settings and Error are open, and the tap closes none: the error has to be
        // answered, and it also shields what lies below it.
        QCOMPARE(tapBeside(), 3);
        game.navigator.CloseTopModal();
        game.Settle();
        QCOMPARE(tapBeside(), 1);
        QCOMPARE(game.journal.lines.filter("pressed").size(), 0);  // nothing went through to the screen
    }
    void nothingCanBeTouchedWhileViewsChange() {
        Game game;
        game.Show(ScreenViewID::ClubOverviewScreen);
        game.Show(ScreenViewID::SquadScreen);
        // Detached and not awaited, so the press and the key that follow arrive in the middle of
        // the change.
        game.navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
        QVERIFY(game.navigator.IsLoadingScreen());
        game.window.Press("SquadScreen-button");
        QTest::keyClick(&game.window, Qt::Key_Space);
        game.Settle();
        QCOMPARE(game.journal.lines.filter("pressed").size(), 0);
        // The same key works once the change is over, which shows that it was the change that held
        // the first one back.
        QTest::keyClick(&game.window, Qt::Key_Space);
        QCOMPARE(game.journal.lines.last(), "pressed ClubOverviewScreen");
    }
    void aDoubleClickPressesOneView() {
        Game game;
        game.Show(ScreenViewID::ClubOverviewScreen);
        // The place is worked out once, before the screen changes, so all three clicks hit the
        // same point of the window.
        const auto click = [&, place = game.window.Centre("ClubOverviewScreen-button")](quint64 time) {
            Click(game, place, time);
        };
        game.journal.onPress["ClubOverviewScreen"] = [&] {
            game.navigator.ShowScreen(ScreenViewID::SquadScreen).Detach();
        };
        click(1000);
        game.Settle();
        // This click comes 200 ms after the one that opened SquadScreen and counts as the second
        // half of a double click. The one at 1400 is taken as a new press.
        click(1200);
        QVERIFY(!game.journal.lines.contains("pressed SquadScreen"));
        click(1400);
        QVERIFY(game.journal.lines.contains("pressed SquadScreen"));
    }
    void aDoubleClickIsNotForWhatLiesBelow() {
        Game game;
        const DoubleTap doubleTap(game.window);
        QQmlComponent component(&game.Get<PageEngine>());
        // The inner area covers the outer one and hides itself when clicked, so the next click at
        // the same point lands on the outer one, which counts it.
        component.setData(R"(import QtQuick
            MouseArea { property int bought; width: 100; height: 100; onClicked: ++bought
                MouseArea { anchors.fill: parent; onClicked: visible = false } })",
                          QUrl("qrc:/test.qml"));
        const std::unique_ptr<QObject> page(component.create());
        // This only makes the page visible in the window; the unique_ptr still owns it.
        qobject_cast<QQuickItem*>(page.get())->setParentItem(game.window.contentItem());
        for (const int time : {1000, 1200}) Click(game, {50, 50}, time);
        // The click at 1000 hides the cover, and the one at 1200 is kept from the area that has
        // come to light.
        QCOMPARE(page->property("bought"), 0);
        for (const int time : {1500, 1700}) Click(game, {50, 50}, time);
        // These two are just as close together, but both fall on the same area, so both count.
        QCOMPARE(page->property("bought"), 2);
    }
    void theKeyboardBelongsToTheTopmostView() {
        Game game;
        game.Show(ScreenViewID::ClubOverviewScreen);
        const auto answers = [&] {
            QTest::keyClick(&game.window, Qt::Key_Space);
            return game.journal.lines.last();
        };
        game.Show(Modal::SettingsModal);
        game.Show(Modal::ToastModal);
        // The toast is on top but takes no keys, so they go to the modal below it.
        QCOMPARE(answers(), "pressed SettingsModal");
        // A screen that opens under the modals must not draw the keyboard to itself.
        game.Show(ScreenViewID::SquadScreen);
        QCOMPARE(answers(), "pressed SettingsModal");
        game.navigator.CloseAllModals();
        game.Settle();
        QCOMPARE(answers(), "pressed SquadScreen");
    }
    void textsOfPagesFollowTheLanguage() {
        Game game;
        QQmlComponent page(&game.Get<PageEngine>());
        page.setData(
            "import QtQuick\nimport Goalward.Screens\n"
            "Text { text: Texts.of('monetary-millions', {number: 3}) + Texts.of('league') }",
            {});
        const std::unique_ptr<QObject> text(page.create());
        QVERIFY2(text, qPrintable(page.errorString()));
        QCOMPARE(text->property("text").toString(), "3MLeague");
        // The text object is not made again: its binding has to notice the new language by itself.
        game.Get<Localizer>().SelectLocale("de");
        QCOMPARE(text->property("text").toString(), "3 Mio.Liga");
        // The default locale belongs to the whole process, so it is set to English again for the
        // tests that follow.
        QLocale::setDefault(QLocale("en"));
    }
};
TEST_CLASS(ContainersTest);
#include "ContainersTest.moc"
