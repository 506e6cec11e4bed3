// The game's own store, where everything is paid from the wallet.
#pragma once

#include "MetaGameSystems.h"
#include "messages/MoneyMessages.h"

class IEconomyService {
public:
    virtual ~IEconomyService() = default;
    // Tells what was bought. A refusal passes on with the server's own words, such as "insufficient currency".
    virtual Task<> BuyProduct(QString productId, QString sku) = 0;
    virtual Task<> RefreshEconomy() = 0;
    // Each as it stands on the server now.
    virtual Task<std::vector<MetaGame::StoreItem>> GetStoreItems() = 0;
    virtual Task<std::vector<MetaGame::Placement>> GetPlacements() = 0;
    virtual Task<OrderedMap<QString, qint64>> GetWallet() = 0;
};

class EconomyService : public IEconomyService, public TaskOwner {
public:
    EconomyService(IEconomySystem& economy, const Broker<PurchaseItemEvent>& purchaseItem,
                   const Broker<PurchaseCurrencyEvent>& purchaseCurrency)
        : economy(economy), purchaseItem(purchaseItem), purchaseCurrency(purchaseCurrency) {}
    Task<> BuyProduct(QString productId, QString sku) override;
    Task<> RefreshEconomy() override { return economy.Refresh(); }
    Task<std::vector<MetaGame::StoreItem>> GetStoreItems() override;
    Task<std::vector<MetaGame::Placement>> GetPlacements() override;
    Task<OrderedMap<QString, qint64>> GetWallet() override;

private:
    void Tell(const QString& productId, const MetaGame::PurchaseAck& purchase) const;

    IEconomySystem& economy;
    const Broker<PurchaseItemEvent>& purchaseItem;
    const Broker<PurchaseCurrencyEvent>& purchaseCurrency;
};
