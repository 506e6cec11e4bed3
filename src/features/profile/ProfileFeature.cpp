/*
 * Makes the player profile known to the UI registry: one modal and six tabs, each registered as a
 * view model type together with its ID and the path of its view. Further template arguments name
 * the types registered along with a view model, such as the four that go with the transfers tab.
 * Nothing is shown or fetched here.
 */
#include "ProfileFeature.h"

#include "PlayerProfileModalViewModel.h"
#include "PlayerProfile_AttributesTabViewModel.h"
#include "PlayerProfile_ContractsTabViewModel.h"
#include "PlayerProfile_DevelopmentTabViewModel.h"
#include "PlayerProfile_ProfileTabViewModel.h"
#include "PlayerProfile_StatsTabViewModel.h"
#include "PlayerProfile_TransfersTabViewModel.h"
#include "UIRegistry.h"

using UIConstants::TabViewID;

void RegisterProfile(Scope& root) {
    // The registry comes out of the scope, so the scope has to be able to supply one before this
    // is called.
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterModalDependencyWithData<PlayerProfileModalViewModel, Transient<PlayerCardViewModel>>(
        UIConstants::ModalViewID::PlayerProfileModal, "Profile/PlayerProfileModal");
    registry.RegisterTabDependencyWithData<PlayerProfile_ProfileTabViewModel, Transient<ProfileBoosts>>(
        TabViewID::PlayerProfile_Profile, "Profile/PlayerProfile_ProfileTab");
    registry.RegisterTabDependencyWithData<PlayerProfile_AttributesTabViewModel>(TabViewID::PlayerProfile_Attributes,
                                                                                 "Profile/PlayerProfile_AttributesTab");
    registry.RegisterTabDependencyWithData<PlayerProfile_StatsTabViewModel>(TabViewID::PlayerProfile_Stats,
                                                                            "Profile/PlayerProfile_StatsTab");
    // This tab and the transfers tab both name TransfersBoosts, each for its own registration, so
    // a change to one leaves the other as it is.
    registry.RegisterTabDependencyWithData<PlayerProfile_ContractsTabViewModel, Transient<TransfersBoosts>>(
        TabViewID::PlayerProfile_Contracts, "Profile/PlayerProfile_ContractsTab");
    registry.RegisterTabDependencyWithData<PlayerProfile_TransfersTabViewModel, Transient<TransfersBoosts>,
                                           Transient<PlayerAuction>, Transient<BuyNowOffer>, Transient<TransferOffer>>(
        TabViewID::PlayerProfile_Transfers, "Profile/PlayerProfile_TransfersTab");
    registry.RegisterTabDependencyWithData<PlayerProfile_DevelopmentTabViewModel>(
        TabViewID::PlayerProfile_Development, "Profile/PlayerProfile_DevelopmentTab");
}
