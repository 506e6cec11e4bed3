/*
 * Registers the one DataPackChoice and ties three modals to their ids and pages. The list and the
 * form must share that object: the form raises Offered on it, and the list subscribes to it.
 */
#include "DataPacksFeature.h"

#include "DataPackCreateModal.h"
#include "DataPackModalViewModel.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;

void RegisterDataPacks(Scope& root) {
    root.Single<DataPackChoice>();
    auto& registry = root.Get<UIRegistry>();
    // The view model keeps OfferLists by reference, so that has to live as long as the modal does.
    registry.RegisterModalDependencyWithData<DataPackModalViewModel, Scoped<OfferLists>>(ModalViewID::DataPackModal,
                                                                                         "DataPacks/DataPackModal");
    registry.RegisterModalDependencyWithData<DataPackCreateModal>(ModalViewID::DataPackCreateModal,
                                                                  "DataPacks/DataPackCreatePage");
    registry.RegisterModalDependencyWithData<DataPackInfoModal>(ModalViewID::DataPackInfoModal,
                                                                "DataPacks/DataPackInfoPage");
}
