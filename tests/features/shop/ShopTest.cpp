/*
 * Plays through the shop of a whole game and its server: packs, kits, offers, an advert's reward
 * and the season pass, with refusals and late answers in between. A test presses items by name,
 * waits until nothing is on the move, and then compares texts and balances. RefuseNext and
 * DelayNext have to be called before the press whose request they are meant for. The game lives
 * from init to cleanup, and the short helpers of the class reach through it, so they work only in
 * that time.
 */
#include "../GameAtHand.h"
#include "GameClock.h"
#include "ShopTill.h"
#include "adverts/IAdvertNetwork.h"
#include "economy/EconomyState.h"
#include "economy/IEconomyRepository.h"
#include "messages/MoneyMessages.h"
#include "pictures.h"
#include "prizes/Achievements.h"
#include "progress/SeasonPassState.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;
using namespace std::chrono_literals;

class ShopTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    QQuickItem* Find(const char* name) { return game->player.Find(name); }
    void Press(const char* name) { game->player.Press(name); }
    QString Text(const char* name) { return game->player.Text(name); }
    // What the player reads as Gold is credits in the code and in the server's wallet table.
    int Gold() { return game->Balance(CurrencyType::credits); }
    // No screen, modal or tab is on its way. IsShown and IsClosed build on it, because an item can
    // be found before its page has settled.
    bool IsQuiet() { return !game->navigator.IsLoadingScreenOrModal() && !game->navigator.IsLoadingTab(); }
    bool IsShown(const char* name) { return IsQuiet() && Find(name); }
    // Toasts count as modals too, so after a refusal this also waits until the message has gone.
    bool IsClosed() { return IsQuiet() && !game->navigator.GetModalCount(); }
    void Open(TabViewID tab) { game->Visit(ScreenViewID::ShopScreen, tab); }
    void Draw(const char* name) { SavePictures(game->game.window, name); }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void sellsAPackOnceHoweverOftenItIsTapped() {
        const int cash = game->Balance(CurrencyType::cash), gold = Gold();
        // The balance above every page leads to its shelf.
        Press("cash");
        WAIT_UNTIL(Loop(), IsShown("cash-1"));
        Draw("shop-packs");
        Press("cash-1");
        WAIT_UNTIL(Loop(), IsShown("price"));
        QCOMPARE(Text("price"), QString("25"));
        Draw("shop-purchase");
        // Holds the answer back, so that the second tap falls into the time when the first
        // purchase is under way.
        game->server.DelayNext(100ms, "purchase");
        Press("buy");
        Press("buy");
        QVERIFY(!Find("buy")->isEnabled());
        WAIT_UNTIL(Loop(), IsClosed());
        // One pack came in and one price went out. Had both taps counted, it would be 500'000 and
        // 50.
        QCOMPARE(game->Balance(CurrencyType::cash), cash + 250'000);
        QCOMPARE(Gold(), gold - 25);
        // And to another one while the shop is open.
        Press("aid");
        WAIT_UNTIL(Loop(), IsShown("aid-1"));
        QVERIFY(Find("shop-packs")->property("checked").toBool());
        // Whoever looks at the offers meanwhile finds the shelf that he has left.
        auto* packs = game->navigator.GetTopTab()->viewModel;
        // The page that aid leads to is 3. It has to be reached before the 0 is set, as a jump
        // that came later would overwrite it.
        WAIT_UNTIL(Loop(), packs->property("page") == 3);
        packs->setProperty("page", 0);
        Press("shop-offers");
        WAIT_UNTIL(Loop(), IsShown("Kick-off bundle"));
        Press("shop-packs");
        WAIT_UNTIL(Loop(), IsShown("credits-1"));
        // Still 0 after a look at the offers, so the jump to the aid shelf is done once and not
        // repeated on return. The view model is the same one as before, and has to outlive the
        // change of tab.
        QCOMPARE(packs->property("page").toInt(), 0);
        // A visit that names no tab starts at the offers, although the packs were open last.
        game->Visit(ScreenViewID::FinancesScreen);
        game->Visit(ScreenViewID::ShopScreen);
        WAIT_UNTIL(Loop(), IsShown("Kick-off bundle"));
    }

    void aLatePurchaseLeavesTheNextLookOpen() {
        const int gold = Gold();
        Press("cash");
        WAIT_UNTIL(Loop(), IsShown("cash-1"));
        Press("cash-1");
        WAIT_UNTIL(Loop(), Text("price") == "25");
        // A second is long enough to close the first pack and open the next one while the purchase
        // is still unanswered.
        game->server.DelayNext(1s, "purchase");
        Press("buy");
        Press("close");
        Press("cash-2");
        // The price of 90 belongs to the second pack and the missing 25 to the first. The button
        // has to be free again, for the late answer was not about what is open now.
        WAIT_UNTIL(Loop(), Text("price") == "90" && Gold() == gold - 25 && Find("buy")->isEnabled());
        // The late answer must not close this modal either, as it would if the purchase closed
        // whatever is on top.
        QVERIFY(IsShown("price"));
    }

    void aPackPaysForAKitThatIsWornAtOnce() {
        // The kit costs 250, so 90 are missing. The free pack brings 100, and 160 + 100 - 250
        // leaves the 10 that is checked below.
        game->SetBalance("credits", 160);
        Open(TabViewID::ShopScreen_ClubItems);
        WAIT_UNTIL(Loop(), IsShown("Lighthouse kit"));
        Press("Lighthouse kit");
        WAIT_UNTIL(Loop(), IsShown("text"));
        QCOMPARE(Text("text"), QString("Gold: you need 90 more for this."));
        // The suggested pack is the free one of the day, hence no price on the button. One press
        // claims it and buys the kit as well.
        QCOMPARE(Find("buy")->property("text"), "Claim");
        Draw("shop-shortage");
        Press("buy");
        WAIT_UNTIL(Loop(), IsShown("option"));
        QCOMPARE(Gold(), 10);
        // What is owned can't be bought again, so its item is off while the modal is still open.
        QVERIFY(!Find("Lighthouse kit")->isEnabled());
        SavePicture(game->game.window, "shop-new-kit");
        Press("option");
        WAIT_UNTIL(Loop(), IsClosed());
        // The press on option has put the kit on, without a visit to another page.
        QCOMPARE(game->Get<UserState>().GetCurrentUser()->homeKitId.Get(), QString("kit_shop_1"));
        // Today's free pack is gone, and no shortage offers it.
        Press("Heather kit");
        WAIT_UNTIL(Loop(), IsShown("text"));
        QVERIFY(!Find("buy"));
        Press("close");
        WAIT_UNTIL(Loop(), IsClosed());
        QCOMPARE(Gold(), 10);
        Draw("shop-club-items");
        // On its shelf stands when the next one comes, as the player writes it.
        Press("shop-packs");
        WAIT_UNTIL(Loop(), IsShown("credits-1"));
        game->Get<Localizer>().SelectLocale("de");
        const Clock& clock = game->Get<Clock>();
        // Worked out from the game's own clock, one day on and back to the start of that day, so
        // the test holds on whatever day it runs.
        const auto tomorrow = QLocale("de").toString(clock.ToLocal(clock.StartOfDay(clock.In(1))), "ddd HH:mm");
        QCOMPARE(Find("credits-1")->property("text").toString(), "100 Gold, " + tomorrow);
    }

    void tellsOfARefusalAndCanBeAskedAgain() {
        game->Visit(ScreenViewID::ShopScreen);
        WAIT_UNTIL(Loop(), IsShown("Kick-off bundle"));
        Draw("shop-offers");
        const int gold = Gold();
        game->server.RefuseNext(500, "the till is jammed", "purchase");
        Press("buy");
        WAIT_UNTIL(Loop(), Text("toast") == "The purchase was not made");
        QCOMPARE(Gold(), gold);
        // The offers have their buy button on the page itself, so it is looked for with all modals
        // closed.
        WAIT_UNTIL(Loop(), IsClosed() && Find("buy")->isEnabled());
        bool sold = false;
        // The handler writes to sold, which is declared first and so is destroyed after the
        // subscription.
        const auto selling = game->Get<ShopTill>().Sold.Subscribe([&](const auto&) { sold = true; });
        Press("buy");
        WAIT_UNTIL(Loop(), sold);
        QVERIFY(game->log.Has("placement = ShopScreen_Offers"));
        // Charged once for two attempts: the refused one cost nothing.
        QCOMPARE(Gold(), gold - 120);
        // The second half of a double click comes after the server's answer, and buys nothing.
        QVERIFY(!Find("buy")->isEnabled());
        // The button is locked for a while only, and comes back by itself.
        WAIT_UNTIL(Loop(), Find("buy")->isEnabled());
    }

    void anAdvertPaysForAPackADay() {
        Open(TabViewID::ShopScreen_Currencies);
        WAIT_UNTIL(Loop(), IsShown("free-credits"));
        const int gold = Gold();
        Press("free-credits");
        WAIT_UNTIL(Loop(), IsShown("price"));
        Draw("shop-free-pack");
        Press("buy");
        WAIT_UNTIL(Loop(), IsShown("advertCountdown"));
        // Set once the advert is running, so that it hits the claim after the reward and nothing
        // before it.
        game->server.RefuseNext(500, "the till is jammed", "purchase");
        // The test takes the network's part. It raises the reward before it closes the advert, so
        // the player has earned the pack by the time the modal goes.
        game->Get<IAdvertNetwork>().Rewarded.Raise({}, {});
        game->navigator.CloseSpecificModal(ModalViewID::AdvertModal);
        WAIT_UNTIL(Loop(), Text("toast") == "The purchase was not made");
        // Nobody has to watch another one for it.
        WAIT_UNTIL(Loop(), IsShown("buy") && Find("buy")->isEnabled());
        // Has to lead straight to the purchase. If a second advert came, nobody would raise its
        // reward and the wait for 10 more gold would run out.
        Press("buy");
        WAIT_UNTIL(Loop(), Gold() == gold + 10 && IsClosed());
        QVERIFY(!Find("free-credits"));
        // The next one comes at midnight, also to who has stayed.
        auto& clock = game->Get<GameClock>();
        const Moment tomorrow = clock.StartOfDay(clock.In(1));
        // The server goes first, so that whatever the game asks for at its own midnight finds the
        // new day there already.
        game->server.SetClock(tomorrow);
        clock.Set(tomorrow);
        WAIT_UNTIL(Loop(), IsShown("free-credits"));
    }

    void opensTheTabThatIsAskedFor() {
        // Without badges the tab for club items has no button, but can be opened.
        WAIT_UNTIL(Loop(), !game->Get<EconomyState>().GetShopBadgeCosmetics(false).empty());
        // Comes after the wait for the first store and before the state is emptied. Otherwise the
        // first load could use up the refusal, or fill the state again.
        game->server.RefuseNext(500, "closed", "store");
        game->Get<EconomyState>().ResetData();
        Open(TabViewID::ShopScreen_ClubItems);
        WAIT_UNTIL(Loop(), IsShown("notice-action"));
        QVERIFY(!Find("shop-club-items"));
        // The refusal is used up, so asking again brings the kits.
        Press("notice-action");
        WAIT_UNTIL(Loop(), IsShown("Heather kit"));

        Press("shop-packs");
        WAIT_UNTIL(Loop(), IsShown("credits-1"));
        bool goesOn = false;
        // The callback lets whoever was short of kits go on. It has to have run by the time the
        // modal has closed.
        game->Get<Broker<OpenPurchaseCurrencyEvent>>().Publish(
            {CurrencyType::boost_major, 5, 5, [&] { goesOn = true; }});
        // Besides the text, the page behind the modal has to have turned to the shelf of the
        // missing currency.
        WAIT_UNTIL(Loop(), IsShown("text") && Find("aid-1"));
        QCOMPARE(Text("text"), QString("First-aid kits: you need 5 more for this."));
        Press("buy");
        WAIT_UNTIL(Loop(), goesOn && IsClosed());
    }

    void aShortageOffersTheSuggestedPack() {
        ShopPurchaseModalParams pack, shortage;
        // Only the id is filled in, so the 90 on the button has to be looked up by it.
        pack.productId = "pack_cash_1000000";
        shortage.id = ShopPurchaseModalID::ErrorInsufficientCurrency;
        shortage.insufficientCurrencyType = CurrencyType::cash;
        shortage.suggestedProducts = {pack};
        game->navigator.ShowModal(ModalViewID::ShopPurchaseModal, shortage).Detach();
        WAIT_UNTIL(Loop(), IsShown("buy"));
        QCOMPARE(Find("buy")->property("text"), "Buy for 90");
    }

    void aShortageCountsWhatTheServerHas() {
        game->Visit(ScreenViewID::ShopScreen);
        WAIT_UNTIL(Loop(), IsShown("Kick-off bundle"));
        // Spent on another device.
        game->server.Change(
            [](World& world) { world.db.Run("UPDATE wallet SET amount = 90 WHERE currency = 'credits'"); });
        Press("buy");
        WAIT_UNTIL(Loop(), IsShown("text"));
        // The offer costs 120 and the server has 90, so 30 are missing. The game counted with its
        // old balance until the press, and takes over the 90 along with the refusal.
        QCOMPARE(Text("text"), QString("Gold: you need 30 more for this."));
        QCOMPARE(Gold(), 90);
    }

    void takesAwayAnOfferThatEnds() {
        game->Visit(ScreenViewID::ShopScreen);
        WAIT_UNTIL(Loop(), IsShown("Kick-off bundle"));
        game->server.RefuseNext(500, "closed", "store");  // which would name its end anew
        // The end is moved in the state alone. No answer from the server says so, and the open
        // page has to notice it by itself.
        game->Get<EconomyState>().Find("bundle_kickoff")->EndDateTime = Moment(1s);
        WAIT_UNTIL(Loop(), !Find("Kick-off bundle"));
        QVERIFY(Find("Deadline day"));
    }

    void marksTheOpenTabWhenAnotherAppears() {
        WAIT_UNTIL(Loop(), !game->Get<EconomyState>().GetShopBadgeCosmetics(false).empty());
        // Without the badges the shop opens with one tab button less. The refresh below brings it
        // back while the player is on the page.
        game->Get<EconomyState>().ResetData();
        Open(TabViewID::ShopScreen_SeasonPass);
        WAIT_UNTIL(Loop(), IsShown("season-left") && !Find("shop-club-items"));
        Await(Loop(), game->Get<IEconomyRepository>().RefreshStore());
        WAIT_UNTIL(Loop(), Find("shop-club-items"));
        // The new button joins the row, yet the mark has to stay with the season pass and not with
        // its place, and the page has to stay open.
        QVERIFY(Find("season-pass")->property("checked").toBool() && Find("season-left"));
        // A second tap comes too soon to open anything.
        for (const char* tab : {"shop-offers", "shop-packs"})
            QTest::mouseClick(&game->game.window, Qt::LeftButton, {}, game->player.Centre(tab));
        WAIT_UNTIL(Loop(), IsShown("Kick-off bundle"));
        QVERIFY(Find("shop-offers")->property("checked").toBool());
    }

    void climbsTheSeasonPass() {
        const QString user = game->Get<UserState>().GetUserId();
        // 300 is enough for the levels 1 and 2 but not for 3, as the last checks on the levels
        // show. It is earned before the tab opens.
        game->server.Change([&](World& world) { EarnExperience(world, user, 300); });
        Open(TabViewID::ShopScreen_SeasonPass);
        WAIT_UNTIL(Loop(), IsShown("level-1") && Find("level-1")->isEnabled());
        Draw("shop-season-pass");
        const int boosts = game->Balance(CurrencyType::boost_minor);
        // A failed claim leaves the reward where it was.
        game->server.RefuseNext(500, "the stand is closed", "claim");
        Press("level-1");
        WAIT_UNTIL(Loop(), Text("toast") == "The reward was not claimed");
        WAIT_UNTIL(Loop(), IsClosed() && Find("level-1")->isEnabled());
        Press("level-1");
        Press("level-1");
        WAIT_UNTIL(Loop(), IsShown("claim"));
        // The reward is 2 boosts. The second press must not make it 4, nor may the failed claim
        // have left something behind.
        QCOMPARE(game->Balance(CurrencyType::boost_minor), boosts + 2);
        Press("claim");
        WAIT_UNTIL(Loop(), IsClosed());
        QVERIFY(!Find("level-1")->isEnabled() && Find("level-2")->isEnabled() && !Find("level-3")->isEnabled());

        // Ends the pass under the open page, which has to show it without being opened anew.
        game->Get<SeasonPassState>().GetSingleSeasonPass()->ExpireTime = 1;
        WAIT_UNTIL(Loop(), Find("season-left") && Find("season-left")->property("remaining") == "Finished");
    }
};
TEST_CLASS(ShopTest);
#include "ShopTest.moc"
