#include "economy/EconomyRepository.h"

#include "log.h"

Task<QString> EconomyRepository::BuyProduct(QString productId, QString sku) {
    co_await service.BuyProduct(productId, sku);
    try {
        co_await Refresh();
        co_await inventory.Refresh();
    } catch (const std::exception& failure) {
        // It is paid for all the same. Whoever took this for a refusal would pay twice.
        Log.Error(QString("The game can't see yet what was bought: %1").arg(failure.what()));
    }
    co_return "success";
}

Task<> EconomyRepository::Refresh() {
    co_await RefreshStore();
    co_await RefreshWallet();
}

Task<> EconomyRepository::RefreshStore() {
    co_await economy.RefreshStore();
    for (const auto& item : economy.GetStoreItems()) state.AddProduct(mapper.Populate(item));
}
