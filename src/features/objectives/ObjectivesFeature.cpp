/*
 * Registers the objectives screen and the achievements screen, each as a view model type together
 * with its screen identifier and a path such as Objectives/ObjectivesScreen.
 */
#include "ObjectivesFeature.h"

#include "AchievementsScreenViewModel.h"
#include "ObjectivesScreenViewModel.h"
#include "UIRegistry.h"
#include "analytics.h"

using UIConstants::ScreenViewID;

void RegisterObjectives(UIRegistry& registry) {
    registry.RegisterDependency<ObjectivesScreenViewModel>(ScreenViewID::ObjectivesScreen,
                                                           "Objectives/ObjectivesScreen");
    registry.RegisterDependency<AchievementsScreenViewModel>(ScreenViewID::AchievementsScreen,
                                                             "Objectives/AchievementsScreen");
}
