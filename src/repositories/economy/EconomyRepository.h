// Keeps the shop's products in step with the server, and buys them.
#pragma once

#include "MetaGameSystems.h"
#include "economy/EconomyProductDataMapper.h"
#include "economy/EconomyService.h"
#include "economy/IEconomyRepository.h"
#include "economy/IInventoryRepository.h"

class EconomyRepository : public IEconomyRepository, public TaskOwner {
public:
    // `items` isn't kept here but goes to the mapper, which looks up icons in it. The mapper also
    // shares `state`, so it finds the products that RefreshStore filed before.
    EconomyRepository(IEconomySystem& economy, IInventoryRepository& inventory, IEconomyService& service,
                      EconomyState& state, InventoryState& items, const Clock& clock)
        : economy(economy), inventory(inventory), service(service), state(state), mapper(state, items, clock) {}

    Task<QString> BuyProduct(QString productId, QString sku) override;
    Task<> Refresh() override;
    Task<> RefreshStore() override;
    Task<> RefreshWallet() override { co_await economy.RefreshWallet(); }

private:
    // Store and wallet are refreshed through this one; purchases go through `service`.
    IEconomySystem& economy;
    IInventoryRepository& inventory;
    IEconomyService& service;
    EconomyState& state;
    EconomyProductDataMapper mapper;
};
