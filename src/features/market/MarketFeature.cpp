/*
 * Makes the market's two screens and six tabs known to the UI registry, each as a view model with
 * its view ID and the path of its view. The objects in Scoped are registered beside the view
 * models that use them.
 */
#include "MarketFeature.h"

#include "AuctionTabs.h"
#include "HistoryTabs.h"
#include "TransfersOverviewScreenViewModel.h"
#include "TransfersScreenViewModel.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;
using enum UIConstants::TabViewID;

void RegisterMarketScreens(Scope& root) {
    // The cells of an auction keep a reference to these services, not a copy, so the services have
    // to outlive them.
    root.Single<AuctionCellServices>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<TransfersOverviewScreenViewModel, Scoped<MarketSources>>(
        ScreenViewID::TransfersOverviewScreen, "Market/TransfersOverviewScreen");
    registry.RegisterDependency<TransfersScreenViewModel>(ScreenViewID::TransfersScreen, "Market/TransfersScreen");
    // Auction and Selling share one view path and differ in their view models; the three history
    // tabs do the same with HistoryTab.
    registry.RegisterTabDependencyWithData<TransfersScreen_AuctionViewModel, Scoped<AuctionsTable>>(
        TransfersScreen_Auction, "Market/AuctionsTab");
    registry.RegisterTabDependencyWithData<TransfersScreen_SellingViewModel, Scoped<AuctionsTable>>(
        TransfersScreen_Selling, "Market/AuctionsTab");
    registry.RegisterTabDependencyWithData<TransfersScreen_TransfersInViewModel, Scoped<TransfersInOutTable>>(
        TransfersScreen_TransfersIn, "Market/HistoryTab");
    registry.RegisterTabDependencyWithData<TransfersScreen_TransfersOutViewModel, Scoped<TransfersInOutTable>>(
        TransfersScreen_TransfersOut, "Market/HistoryTab");
    registry.RegisterTabDependencyWithData<TransfersScreen_LeagueTransfersViewModel, Scoped<TransfersInOutTable>>(
        TransfersScreen_LeagueTransfers, "Market/HistoryTab");
    registry.RegisterTabDependencyWithData<TransfersScreen_ActivityViewModel>(TransfersScreen_Activity,
                                                                              "Market/ActivityTab");
}
