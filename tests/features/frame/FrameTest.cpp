/*
 * Checks what surrounds the screens: the bars with their balances, the menu, the way back, the
 * keyboard focus and the loading spinner. Every test starts with a fresh game that has arrived at
 * the club overview, and cleanup throws it away, so no balance or open screen passes from one test
 * to the next. Input goes through named buttons or real key events, and since screens load on the
 * game's loop, most steps wait for IsAt or for an item before the next one.
 */
#include "../GameAtHand.h"
#include "LeftMenuViewModel.h"
#include "LoadingSpinner.h"
#include "messages/MoneyMessages.h"
#include "pictures.h"

using enum UIConstants::ScreenViewID;
using GWDConstants::CurrencyType;

class FrameTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    // The id on top is not enough to go on: the page must also be visible, with no screen, modal
    // or tab still loading. Otherwise the next press might meet a page that isn't ready.
    bool IsAt(UIConstants::ScreenViewID screen) {
        const auto& navigator = game->navigator;
        return navigator.GetTopScreenID() == screen && !navigator.IsLoadingScreenOrModal() &&
               !navigator.IsLoadingTab() && navigator.GetTopScreen()->Item()->isVisible();
    }
    QString Amount(const char* currency) { return game->player.Find(currency)->property("amount").toString(); }
    void Press(const char* name) { game->player.Press(name); }
    void Key(Qt::Key key) { QTest::keyClick(&game->game.window, key); }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        WAIT_UNTIL(game->loop, IsAt(ClubOverviewScreen) && game->player.Find("menu"));
    }
    void cleanup() { game.reset(); }

    void leavesTheRoomBetweenItsBarsToTheScreen() {
        const auto room = [&] {
            // A frame comes first, because Qt Quick settles pending layouts when it prepares one;
            // measured earlier, the rectangle could be outdated.
            game->player.Draw();
            const auto* page = game->navigator.GetTopScreen()->Item();
            return page->mapRectToScene(page->boundingRect());
        };
        const QRectF home = room();
        QVERIFY(home.top() > 0 && home.bottom() < 720);
        QVERIFY(!game->player.Find("back"));
        Press("tab-squad");
        WAIT_UNTIL(game->loop, IsAt(SquadScreen));
        // Away from home the lower bar is gone, so the page reaches the window's bottom edge. With
        // an upper bar of 80, it would be 1280 wide and 720 - 80 = 640 high.
        QCOMPARE(room(), QRectF(0, home.top(), 1280, 720 - home.top()));
        QVERIFY(!game->player.Find("tab-squad"));
        Press("home");
        WAIT_UNTIL(game->loop, IsAt(ClubOverviewScreen));
        QCOMPARE(room(), home);
        QVERIFY(game->player.Find("tab-home")->property("checked").toBool());
    }

    void stepsBack() {
        game->navigator.ShowScreen(SquadScreen).Detach();
        WAIT_UNTIL(game->loop, IsAt(SquadScreen));
        game->navigator.ShowScreen(FacilitiesOverviewScreen).Detach();
        WAIT_UNTIL(game->loop, IsAt(FacilitiesOverviewScreen) && game->player.Find("TrainingGround"));
        // This screen has a step of its own to go back, which the button knows.
        Press("TrainingGround");
        Press("back");
        // The first back stays within the screen and returns to its list; only the second one
        // leaves for the squad.
        QVERIFY(IsAt(FacilitiesOverviewScreen) && game->player.Find("TrainingGround"));
        Press("back");
        WAIT_UNTIL(game->loop, IsAt(SquadScreen));
        Key(Qt::Key_Escape);
        WAIT_UNTIL(game->loop, IsAt(ClubOverviewScreen));
    }

    void leadsEverywhereFromTheMenu() {
        const auto isOpen = [&] {
            const auto* row = game->player.Find("menu-SquadScreen");
            // Finding the row doesn't suffice, as it can exist while the menu is still sliding:
            // the menu counts as open only when the row's left edge has reached 0.
            return row && row->mapToScene({}).x() == 0;
        };
        Press("menu");
        WAIT_UNTIL(game->loop, isOpen());
        QVERIFY(!game->player.Find("menu-TransfersScreen"));
        Press("menu-transfers");
        Press("menu-ScoutingScreen");
        WAIT_UNTIL(game->loop, IsAt(ScoutingScreen) && !game->player.Find("menu-SquadScreen"));
        // It takes a moment until it can be moved again.
        const auto& menu = game->navigator.CurrentLifetimeScope()->Get<LeftMenuViewModel>();
        // The wait evaluates this again and again, so a press that came too early is repeated. The
        // check of menu.open keeps a repeated press from closing what the last one opened, and the
        // comma makes isOpen() alone decide when to stop.
        WAIT_UNTIL(game->loop, (menu.open ? void() : Press("menu"), isOpen()));
        // The entry is found without pressing its group first, so the menu has opened the group of
        // the current screen by itself.
        for (const char* name : {"menu-transfers", "menu-ScoutingScreen"})
            QVERIFY(game->player.Find(name)->property("checked").toBool());
        // Escape closes the menu first.
        WAIT_UNTIL(game->loop, (menu.open ? Key(Qt::Key_Escape) : void(), !isOpen()));
        QCOMPARE(game->navigator.GetTopScreenID(), ScoutingScreen);
        // It makes way, too, for where the bar above it leads.
        WAIT_UNTIL(game->loop, (menu.open ? void() : Press("menu"), isOpen()));
        Press("home");
        WAIT_UNTIL(game->loop, IsAt(ClubOverviewScreen) && !game->player.Find("menu-SquadScreen"));
    }

    void countsUpWhatWasBought() {
        game->SetBalance("cash", 1000);
        QCOMPARE(Amount("cash"), "1K");
        game->Get<Broker<PurchaseCurrencyEvent>>().Publish({CurrencyType::cash});
        game->SetBalance("cash", 3000);  // while it counts
        // Counted from the balance before the purchase: 3000 - 1000 = 2000, shown as +2K. Once the
        // counting is over, the gain must be empty again.
        WAIT_UNTIL(game->loop, game->player.Find("cash")->property("gained") == "+2K");
        WAIT_UNTIL(game->loop, Amount("cash") == "3K" && game->player.Find("cash")->property("gained") == "");
        // Money that comes later is counted then.
        game->Get<Broker<PurchaseCurrencyEvent>>().Publish({CurrencyType::cash});
        QCOMPARE(Amount("cash"), "3K");
        game->SetBalance("cash", 12'000);
        WAIT_UNTIL(game->loop, game->player.Find("cash")->property("gained") == "+9K");
        game->player.Draw();
        // Taken while +9K is shown and compared when it is gone, so the gain must not change the
        // width of the balance.
        const double width = game->player.Find("cash")->width();
        WAIT_UNTIL(game->loop, Amount("cash") == "12K" && game->player.Find("cash")->property("gained") == "");
        game->player.Draw();
        QCOMPARE(width, game->player.Find("cash")->width());
        // Also by who has spent more than comes in.
        game->SetBalance("cash", 500);
        // The gain is measured from the low point, not from the 12'000 before it: 1500 - 500 =
        // 1000, thus +1K. Here the event comes after the money, and the result must be there
        // without waiting.
        game->SetBalance("cash", 1500);
        game->Get<Broker<RewardedCurrencyEvent>>().Publish({CurrencyType::cash});
        QCOMPARE(game->player.Find("cash")->property("gained"), "+1K");
    }

    void aBalanceLeadsToItsShelfAlsoAfterTheSettings() {
        game->navigator.ShowScreen(ShopScreen).Detach();
        WAIT_UNTIL(game->loop, IsAt(ShopScreen));
        Press("settings");
        WAIT_UNTIL(game->loop, game->player.Find("music") && !game->navigator.IsLoadingTab());
        Press("close");
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0 && IsAt(ShopScreen));
        Press("cash");
        WAIT_UNTIL(game->loop, game->navigator.GetTopTabID() == UIConstants::TabViewID::ShopScreen_Currencies);
    }

    void isUsedByKeyboardAlone() {
        // Tabs on from wherever the focus is and leaves it on the item found, so that a following
        // Return acts on it. False means that sixty steps didn't reach the item, or that it has
        // the focus without showing it.
        const auto focused = [&](const QString& name) {
            for (int steps = 0; steps < 60; ++steps) {
                const auto* item = game->game.window.activeFocusItem();
                if (item && item->objectName() == name) return item->property("visualFocus").toBool();
                Key(Qt::Key_Tab);
            }
            return false;
        };
        QVERIFY(focused("tab-squad"));
        Key(Qt::Key_Return);
        WAIT_UNTIL(game->loop, IsAt(SquadScreen));
        // A single Tab on the new screen must land on its first control, not somewhere in the
        // bars.
        Key(Qt::Key_Tab);
        QCOMPARE(game->game.window.activeFocusItem()->objectName(), "squad-team-sheet");
        QVERIFY(focused("menu"));
        Key(Qt::Key_Return);
        WAIT_UNTIL(game->loop, game->player.Find("menu-NewsFeedScreen"));
        QVERIFY(!focused("shop"));  // it lies below the open menu
        QVERIFY(focused("menu-NewsFeedScreen"));
        Key(Qt::Key_Return);
        WAIT_UNTIL(game->loop, IsAt(NewsFeedScreen));
        QVERIFY(focused("settings"));
        Key(Qt::Key_Return);
        WAIT_UNTIL(game->loop, game->player.Find("music") && !game->navigator.IsLoadingTab());
        QVERIFY(!focused("home"));  // it lies below the settings
        QVERIFY(focused("part-1"));
        Key(Qt::Key_Escape);
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0 && IsAt(NewsFeedScreen));
        // Closing the settings gives the focus back to the button that opened them.
        QCOMPARE(game->game.window.activeFocusItem()->objectName(), "settings");
        // A passing message takes the keyboard from nobody.
        Await(game->loop, game->navigator.ShowModal(UIConstants::ModalViewID::ToastModal, QString("Kick-off")));
        QCOMPARE(game->game.window.activeFocusItem()->objectName(), "settings");
    }

    void waitingRowsNeedNoSpinner() {
        const auto spins = [&] { return game->player.Find("loading-spinner") != nullptr; };
        auto& spinner = game->Get<LoadingSpinnerViewModel>();
        // Stays requested until the end of the test under this type as its key, so whenever the
        // spinner vanishes in between, the page's waiting rows are the reason.
        spinner.ShowSpinner(typeid(*this));
        WAIT_UNTIL(game->loop, spins());
        // Held back for a minute, the rows are still missing when the player goes home, and the
        // spinner has to return because the page was left.
        game->server.DelayNext(std::chrono::minutes(1), "rpc_get_facilities");
        game->navigator.ShowScreen(FacilitiesOverviewScreen).Detach();
        WAIT_UNTIL(game->loop, !spins());
        Press("home");
        WAIT_UNTIL(game->loop, spins());
        // Only a second this time, so that the answer arrives while the page is open. The two
        // waits below must keep their order: first the spinner gives way to the waiting rows, then
        // it comes back.
        game->server.DelayNext(std::chrono::seconds(1), "/players/hydrated");
        game->navigator.ShowScreen(SquadScreen).Detach();
        WAIT_UNTIL(game->loop, !spins());
        WAIT_UNTIL(game->loop, spins());  // the rows have come
        spinner.HideSpinner(typeid(*this));
    }

    void draws() {
        const auto save = [&](const char* name) { SavePictures(game->game.window, QString("frame/") + name); };
        save("home");
        Press("menu");
        save("menu");
        Press("menu");
        game->SetBalance("credits", 1240);
        game->Get<Broker<PurchaseCurrencyEvent>>().Publish({CurrencyType::credits});
        // Raised after the event, so that the picture catches the 1740 - 1240 = 500 credits being
        // counted.
        game->SetBalance("credits", 1740);
        Press("support");
        save("gained");
        game->navigator.ShowScreen(FacilitiesOverviewScreen).Detach();
        WAIT_UNTIL(game->loop, game->player.Find("seats"));
        save("facilities");
    }
};
TEST_CLASS(FrameTest);
#include "FrameTest.moc"
