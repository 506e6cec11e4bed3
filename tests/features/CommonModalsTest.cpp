/*
 * Plays the common modals in a whole game with its server: offers for a currency that runs short,
 * questions, rewards and errors. Each test gets a new game from init, and the short helpers press
 * and read what its window shows. The server is told beforehand to refuse or delay its next answer
 * to a request, which puts the game into the state a test is after. Pages and answers arrive only
 * while the loop turns, so the tests wait for a visible sign before they go on.
 */
#include "GameAtHand.h"
#include "InsufficientCurrencyModalViewModel.h"
#include "ServerLink.h"
#include "economy/EconomyState.h"
#include "economy/IEconomyRepository.h"
#include "messages/MoneyMessages.h"
#include "parameters/ModalParams.h"
#include "progress/EventLeaderboardsState.h"

#include <QClipboard>

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using namespace std::chrono_literals;

class CommonModalsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    // An item may be found while its modal is still on the way in or out, so the navigator has to
    // be at rest as well.
    bool IsShown(const char* name) { return game->player.Find(name) && !game->navigator.IsLoadingScreenOrModal(); }
    // The item must exist, so ask IsShown first where that isn't certain.
    bool IsOn(const char* name) { return game->player.Find(name)->isEnabled(); }
    bool IsClosed() { return game->navigator.GetModalCount() == 0 && !game->navigator.IsLoadingScreenOrModal(); }
    void Press(const char* name) { game->player.Press(name); }
    QString Text(const char* name) { return game->player.Text(name); }
    void Lack(CurrencyType currency, int cost, std::function<void()> again = {}) {
        // Negative when the money doesn't suffice: 1000 in hand and a cost of 40'000 give -39'000.
        // The callback is what the game tries again once it is paid for.
        const int missing = game->Balance(currency) - cost;
        game->Get<Broker<InsufficientCurrencyEvent>>().Publish({{currency, missing, cost, std::move(again)}});
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        // The front page has asked the shop, and nobody does after it.
        game->Visit(UIConstants::ScreenViewID::FacilitiesOverviewScreen);
        Await(Loop(), game->Get<IEconomyRepository>().RefreshStore());
    }
    void cleanup() { game.reset(); }

    void theStartTellsItsErrorsItself() {
        // The game from init has already started, and the refusal has to be in place before a new
        // one signs in.
        game.reset();
        game = std::make_unique<GameAtHand>();
        game->server.RefuseNext(500, "the door is locked", "authenticate");
        WAIT_UNTIL(Loop(), game->player.Find("notice-action"));
        QVERIFY(Text("trouble").contains("the door is locked"));
        Press("notice-action");
        // The button has started another try, which must now get through, as only one request was
        // refused.
        game->Open();
    }

    void aPackPaysForWhatWasTooDear() {
        game->SetBalance("cash", 1000);
        game->Build();
        WAIT_UNTIL(Loop(), IsShown("buy"));
        // The upgrade costs 40'000 and there are 1000, which leaves 39K.
        QCOMPARE(Text("text"), QString("Cash: you need 39K more for this."));
        QCOMPARE(Text("buy"), QString("Buy for 25"));
        // Keeps the purchase under way long enough for the second press to meet it. The button is
        // off by then, and the credits fall by 25 only once.
        game->server.DelayNext(100ms, "purchase");
        Press("buy");
        QVERIFY(!IsOn("buy"));
        Press("buy");
        WAIT_UNTIL(Loop(), IsClosed() && game->IsBuilding());
        QCOMPARE(game->Balance(CurrencyType::credits), 225);
        // 1000 and the pack's 250'000, less 40'000 for the upgrade, which was started again by
        // itself.
        QCOMPARE(game->Balance(CurrencyType::cash), 211'000);
    }

    void creditsComeFirstWhereTheyLack() {
        game->SetBalance("cash", 0);
        game->SetBalance("credits", 5);
        game->Build();
        WAIT_UNTIL(Loop(), IsShown("buy"));
        QVERIFY(IsShown("outcome"));
        // The cash pack costs 25 credits and there are 5, so this leads to a second offer, for the
        // 20 that lack.
        Press("buy");
        WAIT_UNTIL(Loop(), IsShown("buy") && Text("buy") == "Claim");
        QVERIFY(Text("text").startsWith("Gold: you need 20 more"));
        QVERIFY(!IsShown("outcome"));  // it isn't paid by that
        Press("buy");
        // Then the upgrade is tried again, and now only the cash is missing.
        WAIT_UNTIL(Loop(), IsShown("buy") && Text("buy") == "Buy for 25");
        // 5 and the 100 just claimed. The 25 for the cash pack aren't spent yet.
        QCOMPARE(game->Balance(CurrencyType::credits), 105);
    }

    void aFailedPurchaseLeavesTheOffers() {
        int tried = 0;
        Lack(CurrencyType::cash, 6'000'000, [&] { ++tried; });
        WAIT_UNTIL(Loop(), IsShown("buy"));
        game->server.RefuseNext(500, "the till is jammed", "purchase");
        Press("buy");
        WAIT_UNTIL(Loop(), Text("toast") == "The purchase was not made");
        QVERIFY(game->log.Has("the till is jammed"));
        // The toast is a modal too, so the count falls to 1 only when it has gone. Then the offer
        // must be open for another try.
        WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 1 && IsShown("buy") && IsOn("buy"));
        QCOMPARE(tried, 0);
        // What is paid for counts as bought, also when the game can't look at it at once.
        game->server.RefuseNext(500, "closed", "store");
        Press("buy");
        WAIT_UNTIL(Loop(), IsClosed());
        QCOMPARE(tried, 1);
    }

    void isShownWhateverTheShopSays() {
        // Forgets the shop that init has loaded, so the modal has to ask for it and runs into the
        // refusal. It still tells what is missing, with a button to ask again in place of the
        // offers.
        game->Get<EconomyState>().ResetData();
        game->server.RefuseNext(500, "closed", "store");
        Lack(CurrencyType::cash, 6'000'000);
        WAIT_UNTIL(Loop(), IsShown("text"));
        QVERIFY(!game->player.Find("buy"));
        Press("notice-action");
        WAIT_UNTIL(Loop(), game->player.Find("buy"));
        QVERIFY(!game->player.Find("notice-action"));
        Press("close");
        WAIT_UNTIL(Loop(), IsClosed());

        // Nothing is sold for this currency, so the modal has no offer although the shop is loaded
        // by now.
        Lack(CurrencyType::gold, 10);
        WAIT_UNTIL(Loop(), IsShown("text"));
        QVERIFY(!game->player.Find("buy"));
        Press("close");
        WAIT_UNTIL(Loop(), IsClosed());
    }

    void suggestsPacks_data() {
        QTest::addColumn<QList<int>>("packs");
        QTest::addColumn<QList<int>>("suggested");
        // The rows are judged for 200 and 1000, as passed to Suggest below. The packs are out of
        // order on purpose: 500 is passed over, and the smaller suggestion comes first.
        QTest::newRow("one that covers it, one for later") << QList<int>{5000, 500, 1000} << QList<int>{1000, 5000};
        QTest::newRow("none for later") << QList<int>{1000, 2000} << QList<int>{1000};
        // 3000 serves as both and stands alone, while 2000 in the row above was too little for
        // later. So the bar for a second pack lies above 2000 and not above 3000.
        QTest::newRow("one for both") << QList<int>{9000, 3000, 500} << QList<int>{3000};
        // The largest is offered when none suffices.
        QTest::newRow("none is enough") << QList<int>{500, 100} << QList<int>{500};
        QTest::newRow("an empty shop") << QList<int>{} << QList<int>{};
    }
    void suggestsPacks() {
        QFETCH(QList<int>, packs);
        Products products;
        for (const int amount : packs) {
            products.push_back(std::make_shared<Product>());
            // One cash amount for each product, by which the suggestions are told apart below.
            products.back()->reward = Rewards{{{"cash", amount}}, {}};
        }
        QList<int> suggested;
        for (const auto& pack : InsufficientCurrencyModalViewModel::Suggest(products, 200, 1000))
            suggested << int(pack->reward.Get().currencies.front().amount);
        QTEST(suggested, "suggested");
    }

    void aPurchaseOutlivesItsModal() {
        game->SetBalance("cash", 0);
        game->Build();
        WAIT_UNTIL(Loop(), IsShown("buy"));
        game->server.DelayNext(100ms, "purchase");
        Press("buy");
        Press("close");
        WAIT_UNTIL(Loop(), IsClosed());
        // The purchase belongs to the service and not to the modal, so it goes on when that has
        // closed.
        QVERIFY(game->Get<PackPurchase>().isRunning);
        // Asked again meanwhile, nothing is bought twice.
        Lack(CurrencyType::cash, 40'000);
        WAIT_UNTIL(Loop(), IsShown("buy"));
        QVERIFY(!IsOn("buy"));
        // The end of the first purchase closes this second offer too and starts the upgrade. 225
        // credits show that one pack was paid for.
        WAIT_UNTIL(Loop(), IsClosed() && game->IsBuilding());
        QCOMPARE(game->Balance(CurrencyType::credits), 225);
    }

    // Two players bought in one go: what is paid for is asked no more.
    void ofTwoOffersTheOneThatWasTakenCloses() {
        QStringList paid;
        Lack(CurrencyType::cash, 6'000'000, [&] { paid << "first"; });
        WAIT_UNTIL(Loop(), IsShown("buy"));
        Lack(CurrencyType::cash, 5'900'000, [&] { paid << "second"; });
        WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 2 && IsShown("buy"));
        // Acts on the upper offer, the second one, so its callback comes first. The lower one
        // stays and has to be paid for by itself.
        Press("buy");
        WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 1 && IsShown("buy") && IsOn("buy"));
        Press("buy");
        WAIT_UNTIL(Loop(), IsClosed());
        QCOMPARE(paid, QStringList({"second", "first"}));
    }

    void closesInEveryWait() {
        int tried = 0;
        // Each round lets the loop turn once more than the last before it closes everything, so
        // the closing falls into a different wait each time: for the page, the shop or the
        // purchase.
        for (int frames = 0; frames < 40; ++frames) {
            game->server.DelayNext(10ms, "store");
            game->server.DelayNext(10ms, "purchase");
            Lack(CurrencyType::cash, 5'100'000, [&] { ++tried; });
            int left = frames;
            while (left-- > 0) {
                // False at first and true when asked again, which lets the loop turn in between.
                WaitUntil(Loop(), [passed = false]() mutable { return std::exchange(passed, true); });
                if (IsShown("buy") && IsOn("buy")) Press("buy");
            }
            // The two ways of closing take turns: through the navigator in odd rounds, straight at
            // its container in even ones.
            if (frames % 2)
                game->navigator.CloseAllModals();
            else
                game->navigator.modalContainer.WipeAll();
            WAIT_UNTIL(Loop(), !game->Get<PackPurchase>().isRunning);
            // One that was still on its way when all were closed comes all the same.
            WAIT_UNTIL(Loop(), (game->navigator.CloseAllModals(), IsClosed()));
            // Some rounds have bought a pack. With the balances put back, the next one lacks
            // 100'000 again and can pay.
            game->SetBalance("cash", 5'000'000);
            game->SetBalance("credits", 250);
        }
        // Shows that some rounds got as far as the payment and weren't all closed too early.
        QVERIFY(tried > 0);
        // And the whole game in the middle of a purchase.
        Lack(CurrencyType::cash, 5'100'000);
        WAIT_UNTIL(Loop(), IsShown("buy"));
        game->server.DelayNext(100ms, "purchase");
        // The test ends here, and cleanup takes the game down while the answer is still 100 ms
        // away.
        Press("buy");
    }

    void asksBeforeItActs() {
        QStringList events;
        CustomModalParams params{"Retire player", "Are you sure?<br>Ilmari <b>Vesterholt", "Retire", "Cancel", [&] {
                                     // Notes how many modals are open when the callback runs: 1
                                     // means that it runs before the question closes.
                                     events << QString("confirmed with %1 open").arg(game->navigator.GetModalCount());
                                 }};
        const auto ask = [&](std::any data) {
            game->navigator.ShowModal(ModalViewID::CustomModal, std::move(data)).Detach();
            return WaitUntil(Loop(), [&] { return IsShown("confirm"); });
        };
        QVERIFY(ask(params));
        // Only the line break is turned into one. Other markup stays as plain text, so a name
        // can't change how the message looks.
        QCOMPARE(Text("message"), QString("Are you sure?\nIlmari <b>Vesterholt"));
        Press("cancel");
        WAIT_UNTIL(Loop(), IsClosed());
        QVERIFY(events.isEmpty());
        QVERIFY(ask(params));
        Press("confirm");
        WAIT_UNTIL(Loop(), IsClosed());
        QCOMPARE(events, QStringList("confirmed with 1 open"));

        // Empty parameters get the usual texts, and without a text for it there is no cancel
        // button.
        QVERIFY(ask(CustomModalParams()));
        QCOMPARE(Text("title") + Text("message") + Text("confirm"), QString("ConfirmAre you sure?OK"));
        QVERIFY(!game->player.Find("cancel"));
        QTest::keyClick(&game->game.window, Qt::Key_Escape);
        WAIT_UNTIL(Loop(), IsClosed());
    }

    void whoeverAsksClosesTheQuestion() {
        QStringList events;
        // Without a cancel callback, cancel closes the modal itself. Confirm only calls back and
        // leaves it open, unlike the CustomModal above.
        ConfirmationModalParams params{"", "", [&] { events << "confirmed"; }, {}};
        const auto ask = [&] {
            game->navigator.ShowModal(ModalViewID::ConfirmationModal, params).Detach();
            return WaitUntil(Loop(), [&] { return IsShown("confirm"); });
        };
        QVERIFY(ask());
        QCOMPARE(Text("title") + Text("message"), QString("ConfirmAre you sure?"));
        Press("confirm");
        QCOMPARE(game->navigator.GetModalCount(), 1);
        Press("cancel");
        WAIT_UNTIL(Loop(), IsClosed());
        params.onCancel = [&] { events << "cancelled"; };
        QVERIFY(ask());
        Press("cancel");
        // With a callback, cancel leaves the closing to whoever asked as well.
        QCOMPARE(game->navigator.GetModalCount(), 1);
        QCOMPARE(events, QStringList({"confirmed", "cancelled"}));
    }

    void tellsWhichBalancesARewardRaises() {
        QList<CurrencyType> told;
        const auto listening = game->Get<Broker<RewardedCurrencyEvent>>().Subscribe(
            [&](const auto& event) { told << event.CurrencyType; });
        auto reward = std::make_shared<Reward>();
        // "seashells" is no CurrencyType, so no event may come for it, and the two around it must
        // still be told in their order.
        reward->Currencies = {{"cash", "1500000"}, {"seashells", "3"}, {"boost_minor", "5"}};
        game->Get<Broker<RewardsClaimedEvent>>().Publish({RewardsModalParams::ForReward(reward)});
        WAIT_UNTIL(Loop(), IsShown("claim"));
        Press("claim");
        WAIT_UNTIL(Loop(), IsClosed());
        QCOMPARE(told, QList({CurrencyType::cash, CurrencyType::boost_minor}));
    }

    void tellsOfErrors() {
        QStringList closed;
        const auto fail = [&](const char* what) {
            ErrorModalParam error(std::make_exception_ptr(std::runtime_error(what)),
                                  [&closed, what] { closed << what; });
            game->navigator.ShowModal(ModalViewID::ErrorModal, error).Detach();
        };
        fail("below");
        WAIT_UNTIL(Loop(), IsShown("close"));
        fail("above");
        WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 2 && IsShown("close"));
        // The number is how many remain: the upper error goes by its button, the lower by Escape.
        // Both ways must call back, the upper one first.
        for (const int left : {1, 0}) {
            if (left)
                Press("close");
            else
                QTest::keyClick(&game->game.window, Qt::Key_Escape);
            WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == left && !game->navigator.IsLoadingScreenOrModal());
        }
        QCOMPARE(closed, QStringList({"above", "below"}));
    }

    void copiesAndReportsErrors() {
        const auto fail = [&](std::any data) {
            game->navigator.ShowModal(ModalViewID::ErrorModal, std::move(data)).Detach();
            return WaitUntil(Loop(), [&] { return IsShown("copy"); });
        };
        const auto passed = [&](const char* toast) {
            // Waits for the toast to come and also to go, as the next press needs the error modal
            // at rest again.
            return WaitUntil(Loop(), [&] { return Text("toast") == toast; }) && WaitUntil(Loop(), [&] {
                       return !game->player.Find("toast") && !game->navigator.IsLoadingScreenOrModal();
                   });
        };
        ErrorModalParam error;
        error.message = "no ball";
        error.stackTrace = "BallError";
        QVERIFY(fail(error));
        Press("copy");
        QCOMPARE(QGuiApplication::clipboard()->text(), QString("no ball\n Stack Trace: BallError"));
        QVERIFY(passed("Copied"));
        // After a refusal the error stays open, so the report can be sent again. Success closes
        // it.
        game->server.RefuseNext(500, "the letter box is full", "feedback");
        Press("send");
        QVERIFY(passed("Your report could not be sent"));
        Press("send");
        QVERIFY(passed("Your report is on its way"));
        WAIT_UNTIL(Loop(), IsClosed());
        // A lost connection gets a text the player can act on in place of the exception's own
        // words.
        QVERIFY(fail(ErrorModalParam(std::make_exception_ptr(ConnectionError("Unknown error")), {})));
        QCOMPARE(Text("message"), QString("The game server gives no answer. Please try again."));
        Press("close");
        WAIT_UNTIL(Loop(), IsClosed());
        // The modal also takes a bare string, and then the copy has no line for a stack trace.
        QVERIFY(fail(QString("just words")));
        Press("copy");
        QCOMPARE(QGuiApplication::clipboard()->text(), QString("just words"));

        game->server.Change([&](World& world) {
            const auto reports = world.db.Rows<QString, QString>("SELECT user, report FROM feedback");
            // Send was pressed twice, but the refused report must not have been stored.
            QCOMPARE(reports.size(), std::size_t(1));
            const auto& [user, text] = reports.front();
            const auto report = FromJsonText<Wire::FeedbackReport>(text.toUtf8());
            QCOMPARE(report.Title, "(UserID: " + user + ") no ball");
            QCOMPARE(report.Summary, QString("BallError"));
            QCOMPARE(report.Sections.size(), std::size_t(3));
        });
    }
};
TEST_CLASS(CommonModalsTest);
#include "CommonModalsTest.moc"
