/*
 * Registers the pack offers, the shop and the inventory as singles in the scope, the two
 * repositories with their interfaces.
 */
#include "economy/EconomyRepositories.h"

#include "economy/EconomyRepository.h"
#include "economy/InventoryRepository.h"
#include "economy/Paying.h"
#include "scope.h"
#include "user/UserState.h"

void RegisterEconomyRepositories(Scope& root) {
    root.Single<PackOffers>();
    root.Single<EconomyRepository, IEconomyRepository>();
    root.Single<InventoryRepository, IInventoryRepository>();
}
