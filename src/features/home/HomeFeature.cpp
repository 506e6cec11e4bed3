#include "HomeFeature.h"

#include "ClubOverviewScreenViewModel.h"
#include "FinancesScreenViewModel.h"

using UIConstants::ScreenViewID;

void RegisterHome(UIRegistry& registry) {
    registry.RegisterDependency<ClubOverviewScreenViewModel, Scoped<ClubOverviewSources>,
                                Scoped<FixturePreviewHomeNextClubOverviewViewModel>, Scoped<NewsTickerViewModel>,
                                Scoped<SeasonPassTile>, Scoped<ShopOfferTile>>(ScreenViewID::ClubOverviewScreen,
                                                                               "Home/ClubOverviewScreen");
    registry.RegisterDependency<FinancesScreenViewModel>(ScreenViewID::FinancesScreen, "Home/FinancesScreen");
}
