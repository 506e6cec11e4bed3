#include "CardsFeature.h"

#include "BoostModalViewModel.h"
#include "PlayerDeals.h"
#include "UIRegistry.h"

void RegisterCards(Scope& root) {
    root.Single<Looks>();
    root.Single<PlayerDealBrokers>();
    root.Single<PlayerDeals>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterModalDependencyWithData<BoostModalViewModel>(UIConstants::ModalViewID::BoostModal,
                                                                  "Cards/BoostModal");
}
