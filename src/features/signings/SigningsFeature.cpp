/*
 * Makes the signing features known to the application. It adds the deals to the root scope and
 * registers each view model with the registry under its screen or tab id, together with the name
 * of its view.
 */
#include "SigningsFeature.h"

#include "ScoutingScreenViewModel.h"
#include "ScoutingScreen_ReportViewModel.h"
#include "ScoutingScreen_SearchViewModel.h"
#include "SigningDeals.h"
#include "TransfersScreen_BuyNowViewModel.h"
#include "TransfersScreen_SpotlightViewModel.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

void RegisterSignings(Scope& root) {
    // Placed in the root scope and not in a page's, since a purchase may outlast the page that
    // began it.
    root.Single<SigningDeals>();
    auto& registry = root.Get<UIRegistry>();
    // The buy-now and report tabs each name an OffersTable as a scoped dependency, which their
    // view models take by reference; the search tab has none.
    registry.RegisterTabDependencyWithData<TransfersScreen_BuyNowViewModel, Scoped<OffersTable>>(
        TabViewID::TransfersScreen_BuyNow, "Signings/BuyNowTab");
    registry.RegisterDependency<TransfersScreen_SpotlightViewModel>(ScreenViewID::SpotlightScreen,
                                                                    "Signings/SpotlightScreen");
    registry.RegisterDependency<ScoutingScreenViewModel>(ScreenViewID::ScoutingScreen, "Signings/ScoutingScreen");
    registry.RegisterTabDependencyWithData<ScoutingScreen_SearchViewModel>(TabViewID::ScoutingScreen_Search,
                                                                           "Signings/ScoutingSearchTab");
    registry.RegisterTabDependencyWithData<ScoutingScreen_ReportViewModel, Scoped<OffersTable>>(
        TabViewID::ScoutingScreen_Report, "Signings/ScoutingReportTab");
}
