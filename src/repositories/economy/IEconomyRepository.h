// The shop's products and the wallet.
#pragma once

#include "task.h"

#include <QString>

class IEconomyRepository {
public:
    virtual ~IEconomyRepository() = default;
    // Gives "success" once the shop, the wallet and the player's things show the purchase. A refusal passes on
    // unchanged, and then nothing was paid.
    virtual Task<QString> BuyProduct(QString productId, QString sku) = 0;
    virtual Task<> Refresh() = 0;  // the store, then the wallet
    virtual Task<> RefreshStore() = 0;
    virtual Task<> RefreshWallet() = 0;
};
