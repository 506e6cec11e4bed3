#include "CommonFeature.h"

#include "CustomModalViewModel.h"
#include "ErrorModalViewModel.h"
#include "InsufficientCurrencyModalViewModel.h"
#include "ReconnectionModalViewModel.h"
#include "ToastModalViewModel.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;

void RegisterCommonModals(Scope& root) {
    root.Single<PackPurchase>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterModalDependencyWithData<CustomModalViewModel>(ModalViewID::CustomModal, "Common/CustomModal");
    registry.RegisterModalDependencyWithData<ErrorModalViewModel>(ModalViewID::ErrorModal, "Common/ErrorModal");
    registry.RegisterModalDependencyWithData<InsufficientCurrencyModalViewModel>(ModalViewID::InsufficientCurrencyModal,
                                                                                 "Common/InsufficientCurrencyModal");
    registry.RegisterModalDependencyWithData<ReconnectionModalViewModel>(ModalViewID::ReconnectionModal,
                                                                         "Common/ReconnectionModal");
    registry.RegisterModalDependencyWithData<ToastModalViewModel>(ModalViewID::ToastModal, "Common/ToastModal");
}
