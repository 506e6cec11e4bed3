#include "economy/EconomyRepository.h"

#include "log.h"

static qint64 WholeNumber(const QString& text, qint64 otherwise) {
    bool reads = false;
    const qint64 number = text.toLongLong(&reads);
    return reads ? number : otherwise;
}

static Cost CostOf(const MetaGame::StoreItem& item) {
    Cost cost{{}, item.Cost.Sku};
    for (const auto& [currency, amount] : item.Cost.Currencies)
        cost.currencies.push_back({currency, WholeNumber(amount, -1)});
    return cost;
}

static Rewards RewardsOf(const MetaGame::StoreItem& item) {
    Rewards rewards;
    if (!item.Rewards || !item.Rewards->Guaranteed) return rewards;
    for (const auto& [currency, count] : item.Rewards->Guaranteed->Currencies)
        rewards.currencies.push_back({currency, count.Min});
    for (const auto& [id, count] : item.Rewards->Guaranteed->Items) rewards.items.push_back({id});
    return rewards;
}

static void Fill(Product& product, const MetaGame::StoreItem& item) {
    const auto* discount = item.AdditionalProperties.Find("discountPercentage");
    product.id = item.Id;
    product.name = item.Name;
    product.description = item.Description;
    product.category = item.Category;
    product.cost = CostOf(item);
    product.reward = RewardsOf(item);
    product.LocalizedProductPrice = item.Cost.LocalizedPrice;
    product.DiscountPercentage = static_cast<int>(WholeNumber(discount ? *discount : QString(), 0));
}

Task<> EconomyRepository::RefreshStore() {
    for (const auto& item : co_await service.GetStoreItems()) {
        auto product = state.GetProductById(item.Id);
        if (!product) product = std::make_shared<Product>();
        Fill(*product, item);
        state.AddProduct(product);
    }
}

Task<QString> EconomyRepository::BuyProduct(QString productId, QString sku) {
    co_await service.BuyProduct(productId, sku);
    try {
        co_await service.GetWallet();
    } catch (const std::exception& failure) {
        // It is bought all the same. Whoever took this for a refusal would pay twice.
        Log.Error(QString("The wallet can't be read after a purchase: %1").arg(failure.what()));
    }
    co_return "success";
}
