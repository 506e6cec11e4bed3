/*
 * Buys from the game's store and reads its items, placements and wallet. A purchase is announced
 * to the rest of the game once the server has acknowledged it; a failed one is logged and thrown
 * on. The getters wait for a refresh before they read what the economy system holds.
 */
#include "economy/EconomyService.h"

#include "ServerError.h"

using GWDConstants::CurrencyType;

// Must run inside a catch block, since std::current_exception() is null outside one.
static void LogFailedPurchase(const std::exception& failure) {
    Log.Error(QString("Product Purchase failed: ") + failure.what());
    Log.Error(KindOf(std::current_exception()));
    const auto* refusal = dynamic_cast<const ServerError*>(&failure);
    if (!refusal || !refusal->Inner) return;
    Log.Error("Inner exception: " + MessageOf(refusal->Inner));
    Log.Error(KindOf(refusal->Inner));
}

Task<> EconomyService::BuyProduct(QString productId, QString) {
    try {
        Tell(productId, co_await economy.PurchaseStoreItem(productId));
    } catch (const std::exception& failure) {
        LogFailedPurchase(failure);
        // The bare throw keeps the exception's own type.
        throw;
    }
}

// The item is announced even without a reward. An unknown currency is logged and the rest still go
// out.
void EconomyService::Tell(const QString& productId, const MetaGame::PurchaseAck& purchase) const {
    purchaseItem.Publish({productId});
    if (!purchase.Reward) return;
    for (const auto& [id, amount] : purchase.Reward->Currencies) {
        if (const auto currency = ParseEnum<CurrencyType>(id))
            purchaseCurrency.Publish({*currency});
        else
            Log.Error("A purchase paid out a currency that the game doesn't know: " + id);
    }
}

Task<std::vector<MetaGame::StoreItem>> EconomyService::GetStoreItems() {
    co_await economy.RefreshStore();
    co_return economy.GetStoreItems();
}

Task<std::vector<MetaGame::Placement>> EconomyService::GetPlacements() {
    co_await economy.Refresh();
    co_return economy.GetPlacements();
}

Task<OrderedMap<QString, qint64>> EconomyService::GetWallet() {
    co_await economy.RefreshWallet();
    co_return economy.GetWallet();
}
