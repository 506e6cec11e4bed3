/*
 * Ties the facilities overview's view model to its screen and view path in the registry it is
 * given.
 */
#include "FacilitiesFeature.h"

#include "FacilitiesOverviewScreenViewModel.h"
#include "UIRegistry.h"

void RegisterFacilities(UIRegistry& registry) {
    registry.RegisterDependency<FacilitiesOverviewScreenViewModel>(UIConstants::ScreenViewID::FacilitiesOverviewScreen,
                                                                   "Facilities/FacilitiesOverviewScreen");
}
