/*
 * Registers the view models of the three home screens, each with its screen ID, the path of its
 * page and the scoped parts it needs.
 */
#include "HomeFeature.h"

#include "ClubHomeScreenViewModel.h"
#include "ClubOverviewScreenViewModel.h"
#include "FinancesScreenViewModel.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;

void RegisterHome(UIRegistry& registry) {
    // The view model takes these parts by reference, so a new one in its constructor may need an
    // entry here.
    registry.RegisterDependency<ClubOverviewScreenViewModel, Scoped<ClubOverviewSources>,
                                Scoped<FixturePreviewHomeNextClubOverviewViewModel>, Scoped<NewsTickerViewModel>,
                                Scoped<MatchChecklist>, Scoped<SeasonPassTile>, Scoped<ShopOfferTile>>(
        ScreenViewID::ClubOverviewScreen, "Home/ClubOverviewScreen");
    registry.RegisterDependency<ClubHomeScreenViewModel, Scoped<ClubHomeSources>, Scoped<Formation>>(
        ScreenViewID::ClubHomeScreen, "Home/ClubHomeScreen");
    registry.RegisterDependency<FinancesScreenViewModel>(ScreenViewID::FinancesScreen, "Home/FinancesScreen");
}
