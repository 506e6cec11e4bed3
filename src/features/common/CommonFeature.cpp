/*
 * Makes the common modals known to the game at its root. Two shared objects are registered first,
 * then each modal is tied to its id, its view model and the name of its view. Nothing is opened
 * here; the view models get their data later, through OnShown.
 */
#include "CommonFeature.h"

#include "ClaimRewardsModalViewModel.h"
#include "ConfirmationModalViewModel.h"
#include "CustomModalViewModel.h"
#include "ErrorModalViewModel.h"
#include "InsufficientCurrencyModalViewModel.h"
#include "OnboardingModalViewModel.h"
#include "PushNotificationModalViewModel.h"
#include "ReconnectionModalViewModel.h"
#include "SecureActionModalViewModel.h"
#include "ToastModalViewModel.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;

void RegisterCommonModals(Scope& root) {
    root.Single<PackPurchase>();
    root.Single<ToastOnScreen>();
    // The registry is fetched from the root, so it has to be registered there before this function
    // is called.
    auto& registry = root.Get<UIRegistry>();
    // The id, the view model and the view's name belong together. The name is a plain string, so
    // the compiler won't notice a wrong one.
    registry.RegisterModalDependencyWithData<ClaimRewardsModalViewModel>(ModalViewID::ClaimRewardsModal,
                                                                         "Common/ClaimRewardsModal");
    registry.RegisterModalDependencyWithData<ConfirmationModalViewModel>(ModalViewID::ConfirmationModal,
                                                                         "Common/ConfirmationModal");
    registry.RegisterModalDependencyWithData<OnboardingModalViewModel>(ModalViewID::OnboardingTutorialModal,
                                                                       "Common/OnboardingModal");
    registry.RegisterModalDependencyWithData<PushNotificationModalViewModel>(ModalViewID::PushNotificationModal,
                                                                             "Common/PushNotificationModal");
    registry.RegisterModalDependencyWithData<SecureActionModalViewModel>(ModalViewID::SecureActionModal,
                                                                         "Common/SecureActionModal");
    // Unlike the confirmation modal, which leaves closing to its opener once confirmed, this one
    // closes itself after its callback.
    registry.RegisterModalDependencyWithData<CustomModalViewModel>(ModalViewID::CustomModal, "Common/CustomModal");
    // Can be opened with a full ErrorModalParam or with a bare text.
    registry.RegisterModalDependencyWithData<ErrorModalViewModel>(ModalViewID::ErrorModal, "Common/ErrorModal");
    registry.RegisterModalDependencyWithData<InsufficientCurrencyModalViewModel>(ModalViewID::InsufficientCurrencyModal,
                                                                                 "Common/InsufficientCurrencyModal");
    registry.RegisterModalDependencyWithData<ReconnectionModalViewModel>(ModalViewID::ReconnectionModal,
                                                                         "Common/ReconnectionModal");
    registry.RegisterModalDependencyWithData<ToastModalViewModel>(ModalViewID::ToastModal, "Common/ToastModal");
}
