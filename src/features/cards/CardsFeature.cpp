/*
 * Registers the looks, cells and deals that player and auction cards share in the root scope, then
 * ties the boost modal's id to its view model and page.
 */
#include "CardsFeature.h"

#include "AuctionDeals.h"
#include "BoostModalViewModel.h"
#include "PlayerCells.h"
#include "PlayerDeals.h"
#include "UIRegistry.h"

void RegisterCards(Scope& root) {
    root.Single<Looks>();
    root.Single<PlayerCells>();
    root.Single<PlayerDealBrokers>();
    root.Single<PlayerDeals>();
    root.Single<AuctionDeals>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterModalDependencyWithData<BoostModalViewModel>(UIConstants::ModalViewID::BoostModal,
                                                                  "Cards/BoostModal");
}
