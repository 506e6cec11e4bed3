#include "economy/EconomyRepository.h"

#include "Replies.h"

Task<QString> EconomyRepository::BuyProduct(QString productId, QString sku) {
    co_await service.BuyProduct(productId, sku);
    // It is paid for, even when the game can't see it yet. Whoever took this for a refusal would pay twice.
    co_await LogFailure(RefreshStore());
    co_await LogFailure(RefreshWallet());
    co_await LogFailure(inventory.Refresh());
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
