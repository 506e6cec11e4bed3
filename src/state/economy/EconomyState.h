// The catalogue of all products: packs of currencies and boosts, bundles, kits and badges.
#pragma once

#include "core/BaseState.h"
#include "core/GWDConstants.h"
#include "economy/Product.h"

using Products = std::vector<std::shared_ptr<Product>>;

struct EconomyStateData : BaseData {
    using List = ReactiveSerialisableCollection<std::shared_ptr<Product>>;
    List bundles, currenciesCredits, currenciesCash, currenciesBoostsMinor, currenciesBoostsMajor, cosmetics,
        spotlightPlayers, freePacks;

    // Cash, credits, minor boosts, major boosts.
    Products allCurrencyProducts() const;

    FIELDS(Saving, bundles, currenciesCredits, currenciesCash, currenciesBoostsMinor, currenciesBoostsMajor, cosmetics,
           spotlightPlayers, freePacks)
};

// Products are filed without a word on the lists' streams. Bindings follow them.
class EconomyState : public State<EconomyStateData> {
public:
    void ResetData() override;
    // Replaces the product with the same id in its list, or appends it.
    void AddProduct(const std::shared_ptr<Product>& product);

    // Among the packs of currencies and boosts only; nothing when none has the id.
    std::shared_ptr<Product> GetProductById(const QString& id) const;
    // Among everything that there is to buy.
    std::shared_ptr<Product> Find(const QString& id) const;
    // The pack of this currency that an advert pays for. One that was taken today counts as purchased.
    std::shared_ptr<Product> GetFreePack(GWDConstants::CurrencyType currencyType) const;
    Products GetAllCurrencyOffers() const;
    Products GetBundles(bool onlyOffers) const;
    Products GetCashProducts(bool onlyOffers) const;
    Products GetCreditProducts(bool onlyOffers, bool excludeOffers = false) const;
    Products GetBoostMinorProduct(bool onlyOffers) const;
    Products GetBoostMajorProduct(bool onlyOffers) const;
    Products GetKitCosmetics(bool onlyOffers) const;
    Products GetBadgeCosmetics(bool onlyOffers) const;
    // Those that the shop sells.
    Products GetShopKitCosmetics(bool onlyOffers) const;
    Products GetShopBadgeCosmetics(bool onlyOffers) const;
    // The packs whose first reward is one of these currencies.
    Products GetProductsWithRewardID(const std::vector<QString>& rewardIDs) const;
    // The packs of one currency, for credits without the offers. Fails with std::out_of_range for one that isn't sold.
    Products GetProductsByType(GWDConstants::CurrencyType currencyType) const;
};

// Sample products.
namespace EconomyDummyDataGenerator {

std::shared_ptr<Product> CreateProduct(const QString& name, const QString& description, const QString& category,
                                       const QString& spriteName, bool consumable, bool purchased);
EconomyStateData::List GetRandomBundles(int count);
EconomyStateData::List GetRandomCurrencies(int count);
EconomyStateData::List GetRandomCosmetics(int count);

}  // namespace EconomyDummyDataGenerator
