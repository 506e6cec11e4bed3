#include "economy/EconomyRepository.h"

Task<QString> EconomyRepository::BuyProduct(QString productId, QString sku) {
    co_await service.BuyProduct(productId, sku);
    co_await Refresh();
    co_await inventory.Refresh();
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
