#include "HomeFeature.h"

#include "ClubOverviewScreenViewModel.h"

using UIConstants::ScreenViewID;

void RegisterHome(UIRegistry& registry) {
    registry.RegisterDependency<ClubOverviewScreenViewModel, Scoped<ClubOverviewSources>,
                                Scoped<FixturePreviewHomeNextClubOverviewViewModel>, Scoped<NewsTickerViewModel>,
                                Scoped<SeasonPassTile>, Scoped<ShopOfferTile>>(ScreenViewID::ClubOverviewScreen,
                                                                               "Home/ClubOverviewScreen");
}
