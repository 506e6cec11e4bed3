/*
 * Plays a small game by hand and checks how views, view models and the loading spinner work
 * together. Tests show views through the navigator, and the view models write lines to a journal
 * that the tests read. Pending work moves on as the main loop is stepped, so a test steps or
 * settles before it looks. Taking the lines empties the journal, so a later check sees just what
 * came since.
 */
#include "BackKey.h"
#include "game.h"
#include "parameters/ModalParams.h"
#include "parameters/SquadParams.h"

using namespace UIConstants;
using enum ScreenViewID;

struct Card {};
struct Deck {};
// Card and Deck are empty, so addresses are all that can tell how the arguments were resolved: the
// flag is true only for two different cards and the same deck twice.
class CardsModel : public BaseModalViewModel {
    Q_OBJECT

public:
    CardsModel(BaseModalView& view, Card& first, Card& second, Deck& a, Deck& b)
        : BaseModalViewModel(view), twoCardsOfOneDeck(&first != &second && &a == &b) {}
    bool twoCardsOfOneDeck;
};

// Takes this or that.
class TransfersModel : public BaseScreenViewModel {
    Q_OBJECT

public:
    TransfersModel(BaseScreenView& view, Journal& journal) : BaseScreenViewModel(view), journal(journal) {}
    Task<> OnShown(TransfersScreenParams params) {
        journal.lines << "tab " + EnumName(params.tabToSelect);
        co_return;
    }
    Journal& journal;
};
class ProfileModel : public BaseModalViewModel {
    Q_OBJECT

public:
    ProfileModel(BaseModalView& view, Journal& journal) : BaseModalViewModel(view), journal(journal) {}
    // An int 6 is written as "player 6", params for player 5 as "record 5". std::get<0> would
    // throw on an int, but the conditional evaluates it only when id is null.
    Task<> OnShown(std::variant<PlayerProfileParams, int> data) {
        const auto* id = std::get_if<int>(&data);
        journal.lines << QString(id ? "player %1" : "record %1").arg(id ? *id : std::get<0>(data).playerID);
        co_return;
    }
    Journal& journal;
};
// Checked at compile time: the exact type counts, so a toast opens with a QString but not with a
// const char*.
static_assert(OpenedWith<QString>::Have(ModalViewID::ToastModal));
static_assert(!OpenedWith<const char*>::Have(ModalViewID::ToastModal));
static_assert(!OpenedWith<QString>::Have(ModalViewID::BoostModal));

// What the framework promises a view model.
class ViewModelsTest : public QObject {
    Q_OBJECT

    static Task<> WaitFor(Answer<> answer) { co_await answer; }

private slots:
    void aScreenIsShownOnceItIsCreated() {
        Game game;
        // These hold the screen at its creation and at its showing until the test gives the
        // answers.
        Answer<> created, shown;
        game.journal.onCreated["SquadScreen"] = [&] { return WaitFor(created); };
        game.journal.onShown["SquadScreen"] = [&] { return WaitFor(shown); };
        auto& spinner = game.Get<LoadingSpinnerViewModel>();
        game.Show(SquadScreen, "first");
        QVERIFY(spinner.visible);
        QElapsedTimer wait;
        wait.start();
        WAIT_UNTIL(game.loop, game.window.Find("loading-spinner"));
        QVERIFY(wait.elapsed() > 200);  // it doesn't flash up for every moment
        game.Show(LeagueScreen);
        game.Show(SquadScreen, "second");
        // Drops the lines so far, so that the comparison below proves a single showing after the
        // creation, with the newer data "second" and not "first".
        game.journal.Take();
        created.Give();
        game.Step(2);
        QCOMPARE(game.journal.Take(), QStringList("shown SquadScreen second"));
        QVERIFY(spinner.visible);
        game.Show(LeagueScreen);  // ends what the showing still waits for
        game.Step(2);
        QVERIFY(!spinner.visible);
        WAIT_UNTIL(game.loop, !game.window.Find("loading-spinner"));
        // This answer comes after the screen was left. The showing that waited for it has ended,
        // so it doesn't get to write "done".
        shown.Give();
        QVERIFY(!game.journal.lines.contains("done SquadScreen"));
        // Shown without data, the screen gets its last data again. The earlier line was taken
        // above, so this "second" is a new one.
        game.Show(SquadScreen);
        QVERIFY(game.journal.lines.contains("shown SquadScreen second"));
    }
    void aViewGetsItsOwnData() {
        Game game;
        const LogRecorder log;
        game.Get<UIRegistry>().RegisterDependency<TransfersModel>(TransfersScreen, "Tests/Empty");
        game.Get<UIRegistry>().RegisterModalDependencyWithData<ProfileModel>(ModalViewID::PlayerProfileModal,
                                                                             "Tests/Empty");
        // Lets the views finish, then keeps only the lines of the two models registered here;
        // others, such as "shown LeagueScreen", are dropped.
        const auto told = [&] {
            game.Settle();
            game.Step(2);
            return game.journal.Take().filter(QRegularExpression("^(tab|player|record) ")).join(", ");
        };
        Await(game.loop,
              game.navigator.ShowScreen(TransfersScreen, TransfersScreenParams{TabViewID::TransfersScreen_BuyNow}));
        QCOMPARE(told(), "tab TransfersScreen_BuyNow");
        Await(game.loop,
              game.navigator.ShowModal(ModalViewID::PlayerProfileModal, PlayerProfileParams(5, TabViewID::None)));
        QCOMPARE(told(), "record 5");
        Await(game.loop, game.navigator.ShowModal(ModalViewID::PlayerProfileModal, 6));
        QCOMPARE(told(), "player 6");
        // From a notification.
        game.Show(ModalViewID::PlayerProfileModal, json::value(7));
        QCOMPARE(told(), "player 7");
        // Leaves the transfers screen, so that the next call shows it anew. The number 1401 in the
        // JSON becomes the tab TransfersScreen_Auction.
        game.Show(LeagueScreen);
        game.Show(TransfersScreen, json::value{{"tabToSelect", 1401}});
        QCOMPARE(told(), "tab TransfersScreen_Auction");
        QCOMPARE(log.Count("can't show its data"), 0);
        // Text fits neither the params nor the int. The modal is still shown, with the first
        // alternative at its default, player 0, and one message is logged.
        game.Show(ModalViewID::PlayerProfileModal, json::value("soon"));
        QCOMPARE(told(), "record 0");
        QCOMPARE(log.Count("can't show its data"), 1);
    }
    void aFailureStopsNothing() {
        Game game;
        const LogRecorder log;
        // Without co_await or co_return this lambda is no coroutine: it throws while Created()
        // calls it, and the task of Created() carries the failure on.
        game.journal.onCreated["SquadScreen"] = []() -> Task<> { throw std::runtime_error("no server"); };
        game.Show(SquadScreen);
        QVERIFY(log.Has("Loading Spinner Task: no server"));
        QVERIFY(game.journal.lines.contains("shown SquadScreen"));
        QVERIFY(!game.Get<LoadingSpinnerViewModel>().visible);
    }
    void subscriptionsEndWithTheShowing() {
        Game game;
        Reactive<int> money = 1;
        int seen = 0;
        game.Show(SquadScreen);
        auto* squad = game.navigator.GetTopScreen();
        squad->CreateSubscription(money, [&](int value) { seen = value; });
        money = 2;
        QCOMPARE(seen, 2);
        // Leaving the screen ends the subscription, so the 3 set next isn't seen.
        game.Show(LeagueScreen);
        money = 3;
        QCOMPARE(seen, 2);
        game.Show(SquadScreen);
        // Subscribing hands over the current value, which takes seen from 2 to 3. The reset ends
        // this subscription, and the one made after it on the closed screen delivers nothing, so
        // the 4 doesn't arrive.
        squad->CreateSubscription(money, [&](int value) { seen = value; });
        game.navigator.ResetNavigator(true);
        money = 4;
        squad->CreateSubscription(money, [&](int value) { seen = value; });
        QCOMPARE(seen, 3);
    }
    void rowsListenUntilTheTabGoes() {
        Game game;
        Reactive<int> price = 1;
        int seen = 0;
        game.Show(ModalViewID::SettingsModal);
        auto& container = game.journal.tabs["SettingsModal"]->container;
        game.navigator.ShowTab(container, TabViewID::LeagueScreen_LeagueTable);
        game.Settle();
        game.navigator.GetTopTab()->CreateCellSubscription(3, price, [&](int value) { seen = value; });
        // Changing to another tab doesn't end the cell subscription of the first: the 2 still
        // arrives. Closing the modal does end it, so the 3 doesn't.
        game.navigator.ShowTab(container, TabViewID::LeagueScreen_LeagueStats);
        game.Settle();
        price = 2;
        QCOMPARE(seen, 2);
        game.navigator.CloseAllModals();
        game.Settle();
        price = 3;
        QCOMPARE(seen, 2);
    }
    void aViewModelGetsItsExtraObjects() {
        Game game;
        // The extra types name what the constructor takes besides the view: a transient card is
        // made for each parameter, a scoped deck is shared by both.
        game.Get<UIRegistry>().RegisterModalDependencyWithData<CardsModel, Transient<Card>, Scoped<Deck>>(
            ModalViewID::BoostModal, "Tests/Empty");
        game.Show(ModalViewID::BoostModal);
        QVERIFY(game.ModelOf<CardsModel>(game.navigator.GetTopModal()).twoCardsOfOneDeck);
    }
    void theBackKeyReachesTheScene() {
        Game game;
        BackKey backKey(game.window);
        const auto listening = backKey.Pressed.Subscribe([&] {
            if (!game.navigator.GetModalCount()) game.navigator.GoToPrevious(false, ClubOverviewScreen);
        });
        // The history is now club overview, squad, league, so the first key leads back to the
        // squad and the second to the overview.
        for (const auto id : {ClubOverviewScreen, SquadScreen, LeagueScreen}) game.Show(id);
        for (const auto& [key, expected] :
             {std::pair(Qt::Key_Escape, "SquadScreen"), {Qt::Key_Back, "ClubOverviewScreen"}}) {
            QTest::keyClick(&game.window, key);
            game.Settle();
            QCOMPARE(game.Seen(), expected);
        }
    }
    void theSpinnerTurnsWhileAnythingIsPending() {
        MainLoop loop;
        const auto spinner = MakeOwner<LoadingSpinnerViewModel>(loop);
        struct Work {
            static Task<int> Number(Answer<int> answer) { co_return co_await answer; }
            static Task<> Nothing() { co_return; }
            static Task<> Failure() {
                // The co_return below is out of reach but makes this a coroutine, so the exception
                // goes through the task instead of straight out of the call.
                throw std::runtime_error("worse");
                co_return;
            }
        };
        const LogRecorder log;
        const auto turns = [&] {
            loop.Step();
            return spinner->visible.value();
        };
        Answer<int> first, second;
        const auto a = spinner->ShowSpinner(Work::Number(first)), b = spinner->ShowSpinner(Work::Number(second));
        spinner->ShowSpinner(Work::Nothing()).Detach();
        QVERIFY(turns());
        // One of the two tasks is done; the other keeps the spinner turning.
        first.Give(3);
        QVERIFY(turns());
        second.Fail(std::make_exception_ptr(std::runtime_error("bad")));
        QVERIFY(!turns());
        QCOMPARE(Await(loop, a), 3);
        // The failure was logged and not passed on, so whoever awaits gets a default int, 0.
        QCOMPARE(Await(loop, b), 0);
        QVERIFY(log.Has("Loading Spinner Task: bad"));
        // Showings by type are counted: two of them need two hidings, and a third hiding is only
        // logged.
        spinner->ShowSpinner(typeid(Work));
        spinner->ShowSpinner(typeid(Work));
        spinner->HideSpinner(typeid(Work));
        QVERIFY(turns());
        spinner->HideSpinner(typeid(Work));
        QVERIFY(!turns());
        spinner->HideSpinner(typeid(Work));
        QVERIFY(log.Has("Attempted to hide spinner from unregistered object of type: "));
        // With true as the second argument the failure reaches whoever awaits it.
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, Await(loop, spinner->ShowSpinner(Work::Failure(), true)));
    }
};
TEST_CLASS(ViewModelsTest);
#include "ViewModelsTest.moc"
