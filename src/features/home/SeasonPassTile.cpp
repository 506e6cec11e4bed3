/*
 * Binds the season pass tile to the shared pass state, so level, experience, progress and waiting
 * rewards follow it by themselves. Opening the tile logs the visit and leads to the season pass
 * tab of the shop.
 */
#include "SeasonPassTile.h"

#include "analytics.h"

using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

SeasonPassTile::SeasonPassTile(const SeasonPassState& state, ILocalizer& texts, Navigator& navigator,
                               IAnalyticsHandler& analytics)
    : navigator(navigator), analytics(analytics) {
    const auto& pass = state.GetData();
    // The last level stays the next one when it is reached.
    const auto isComplete = [&pass] { return pass.nextLevelXp > 0 && pass.currentXp >= pass.nextLevelXp; };
    level.setBinding([&pass] { return pass.level.Get(); });
    xpText.setBinding([&pass, &texts, isComplete] {
        return isComplete() ? texts.LocalizeAsync("completed")
                            : QString("%1/%2").arg(pass.currentXp.Get()).arg(pass.nextLevelXp.Get());
    });
    progress.setBinding([&pass, isComplete] {
        // With levels at 100 and 300, 150 points give 50 / 200 = 0.25. Equal bounds, as before the
        // pass is known, give 0 instead of a division by zero.
        const double from = pass.previousLevelXp, to = pass.nextLevelXp;
        return isComplete() ? 1 : from == to ? 0 : std::clamp((pass.currentXp - from) / (to - from), 0.0, 1.0);
    });
    rewards.setBinding(
        [&state] { return state.GetUnclaimedItemsCountForFree() + state.GetUnclaimedItemsCountForPremium(); });
}

void SeasonPassTile::open() {
    analytics.LogEvent("visitShopScreen", "trafficSource", "ClubOverviewSeasonPassButton");
    navigator.ShowScreen(ScreenViewID::ShopScreen, TabViewID::ShopScreen_SeasonPass).Detach();
}
