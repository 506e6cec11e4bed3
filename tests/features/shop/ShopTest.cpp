#include "../GameAtHand.h"
#include "economy/InventoryState.h"
#include "parameters/ShopParams.h"
#include "pictures.h"

using GWDConstants::CurrencyType;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

class ShopTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    Person& Player() { return game->player; }
    void Open(TabViewID tab) {
        game->Visit(ScreenViewID::ShopScreen, tab);
        WAIT_UNTIL(Loop(), !game->navigator.IsLoadingTab());
    }
    void Draw(const char* name) {
        SavePicture(game->game.window, name);
        SavePicture(game->game.window, name, {900, 420});
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void looksInvitingOnEveryShelf() {
        game->SetBalance("credits", 1240);
        game->Visit(ScreenViewID::ShopScreen);
        WAIT_UNTIL(Loop(), Player().Find("Kick-off bundle"));
        Draw("shop-offers");
        Player().Press("shop-packs");
        WAIT_UNTIL(Loop(), Player().Find("credits-1"));
        Draw("shop-packs-gold");
        Player().Press("shop-club-items");
        WAIT_UNTIL(Loop(), Player().Find("Heather kit"));
        Draw("shop-club-items");
        Player().Press("season-pass");
        WAIT_UNTIL(Loop(), Player().Find("level-1"));
        Draw("shop-season-pass");
    }
};
TEST_CLASS(ShopTest);
#include "ShopTest.moc"
