// Keeps the shop's goods in step with the server, and buys them.
#pragma once

#include "economy/EconomyService.h"
#include "economy/EconomyState.h"

class IEconomyRepository {
public:
    virtual ~IEconomyRepository() = default;
    // Gives "success". A refusal passes on, and then nothing was paid.
    virtual Task<QString> BuyProduct(QString productId, QString sku) = 0;
    virtual Task<> RefreshStore() = 0;
};

class EconomyRepository : public IEconomyRepository, public TaskOwner {
public:
    EconomyRepository(IEconomyService& service, EconomyState& state) : service(service), state(state) {}

    Task<QString> BuyProduct(QString productId, QString sku) override;
    Task<> RefreshStore() override;

private:
    IEconomyService& service;
    EconomyState& state;
};
