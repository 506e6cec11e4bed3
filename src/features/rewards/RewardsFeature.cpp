/*
 * Ties the ID of the daily rewards modal to its view model and view, in the registry that the
 * caller hands over.
 */
#include "RewardsFeature.h"

#include "DailyRewardsModalViewModel.h"
#include "UIRegistry.h"

void RegisterRewards(UIRegistry& registry) {
    registry.RegisterModalDependencyWithData<DailyRewardsModalViewModel>(UIConstants::ModalViewID::DailyRewardsModal,
                                                                         "Rewards/DailyRewardsModal");
}
