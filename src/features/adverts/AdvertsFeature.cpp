/*
 * Registers the house adverts as the advert network, then ties the modal's id to its view model
 * and page.
 */
#include "AdvertsFeature.h"

#include "AdvertModalViewModel.h"
#include "UIRegistry.h"

void RegisterAdverts(Scope& root) {
    root.Single<HouseAdverts, IAdvertNetwork>();
    root.Get<UIRegistry>().RegisterModalDependencyWithData<AdvertModalViewModel>(UIConstants::ModalViewID::AdvertModal,
                                                                                 "Adverts/AdvertModal");
}
