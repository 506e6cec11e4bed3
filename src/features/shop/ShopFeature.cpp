/*
 * Connects the shop to the rest of the game: one till in the root scope, the shop's screen, its
 * four tabs and the purchase modal. Each registration ties an id to a view model and to the page
 * that draws it. Pages are opened by id, so one without an entry here has nothing to show.
 */
#include "ShopFeature.h"

#include "ShopPurchaseModalViewModel.h"
#include "ShopScreenViewModel.h"
#include "ShopScreen_ClubItemsViewModel.h"
#include "ShopScreen_CurrenciesViewModel.h"
#include "ShopScreen_OffersViewModel.h"
#include "ShopScreen_SeasonPassViewModel.h"
#include "UIRegistry.h"

using UIConstants::TabViewID;

void RegisterShop(Scope& root) {
    // A single till for all of the shop, because ShopEvent compares its own product with the one
    // being paid. With a till of its own, a page would not notice a payment begun on another.
    root.Single<ShopTill>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<ShopScreenViewModel>(UIConstants::ScreenViewID::ShopScreen, "Shop/ShopScreen");
    registry.RegisterTabDependencyWithData<ShopScreen_OffersViewModel>(TabViewID::ShopScreen_Offers, "Shop/OffersTab");
    registry.RegisterTabDependencyWithData<ShopScreen_CurrenciesViewModel>(TabViewID::ShopScreen_Currencies,
                                                                           "Shop/CurrenciesTab");
    registry.RegisterTabDependencyWithData<ShopScreen_ClubItemsViewModel>(TabViewID::ShopScreen_ClubItems,
                                                                          "Shop/ClubItemsTab");
    registry.RegisterTabDependencyWithData<ShopScreen_SeasonPassViewModel>(TabViewID::ShopScreen_SeasonPass,
                                                                           "Shop/SeasonPassTab");
    registry.RegisterModalDependencyWithData<ShopPurchaseModalViewModel>(UIConstants::ModalViewID::ShopPurchaseModal,
                                                                         "Shop/ShopPurchaseModal");
}
