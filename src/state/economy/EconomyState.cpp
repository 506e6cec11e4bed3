/*
 * Sorts incoming products into lists by their category and answers the shop's questions from them.
 * AddProduct files a product by its id. The getters copy a list, or all lists of currency packs
 * joined, and pass the copy through small filters for offers, categories and shop ids. What they
 * return is a snapshot of shared pointers: products filed later don't appear in it, but a change
 * within a product does. The sample generator at the end builds its products apart from the state.
 */
#include "economy/EconomyState.h"

#include "core/lists.h"
#include "random.h"

// Takes the list by value, so filtering never touches the state's own list. The order is kept. The
// predicate gets the product itself, so no entry may be null.
template <class Predicate>
static Products Where(Products products, Predicate holds) {
    std::erase_if(products, [&](const auto& product) { return !holds(*product); });
    return products;
}

// False means no filter at all: offers and ordinary products come back together.
static Products Offers(const Products& products, bool onlyOffers) {
    return onlyOffers ? Where(products, [](const Product& product) { return product.IsOffer(); }) : products;
}

// Compares the whole category, whereas AddProduct files by a part of it. A category such as
// "cosmetics_other" is therefore kept in the list but shows among neither kits nor badges.
static Products OfCategory(const EconomyStateData::List& products, const char* category) {
    return Where(products.list(), [&](const Product& product) { return product.category == category; });
}

// Goes by the id alone and minds the case: "kit_shop_1" stays, "kit_Shop_1" goes.
static Products InShop(Products products) {
    return Where(std::move(products), [](const Product& product) { return product.id.Get().contains("shop"); });
}

Products EconomyStateData::allCurrencyProducts() const {
    Products all;
    // The order matters to GetProductById, which takes the first match: a cash pack wins over a
    // credit pack with the same id.
    for (const auto* list : {&currenciesCash, &currenciesCredits, &currenciesBoostsMinor, &currenciesBoostsMajor})
        all.insert(all.end(), list->begin(), list->end());
    return all;
}

void EconomyState::ResetData() {
    for (auto* list : {&data.bundles, &data.currenciesCredits, &data.currenciesCash, &data.currenciesBoostsMinor,
                       &data.currenciesBoostsMajor, &data.cosmetics, &data.spotlightPlayers, &data.freePacks})
        list->Clear();
}

// A product whose category fits none of the names below is dropped without a word. Ids are
// compared within the chosen list only.
void EconomyState::AddProduct(const std::shared_ptr<Product>& product) {
    const QString category = product->category;
    const std::pair<const char*, EconomyStateData::List*> lists[] = {
        {"bundle", &data.bundles},
        {"currency_credits", &data.currenciesCredits},
        {"currency_cash", &data.currenciesCash},
        {"currency_boosts_minor", &data.currenciesBoostsMinor},
        {"currency_boosts_major", &data.currenciesBoostsMajor},
        {"free_pack", &data.freePacks},
    };
    for (const auto& [name, list] : lists)
        if (category == name) lists::ReplaceOrAppend(*list, &Product::id, product);
    // Kits and badges share this list, so a part of the category is enough here. The getters tell
    // them apart again by the full category.
    if (category.contains("cosmetics")) lists::ReplaceOrAppend(data.cosmetics, &Product::id, product);
}

std::shared_ptr<Product> EconomyState::GetProductById(const QString& id) const {
    return lists::FirstWith(data.allCurrencyProducts(), &Product::id, id);
}

std::shared_ptr<Product> EconomyState::Find(const QString& id) const {
    // Currency packs come last because GetProductById first has to join their lists; a hit here
    // saves that copy.
    for (const auto* list : {&data.bundles, &data.cosmetics, &data.freePacks})
        if (auto product = lists::FirstWith(*list, &Product::id, id)) return product;
    return GetProductById(id);
}

// Relies on the catalogue's naming: the id must be "free_" followed directly by the enum's name.
// Otherwise the result is null.
std::shared_ptr<Product> EconomyState::GetFreePack(GWDConstants::CurrencyType currencyType) const {
    return lists::FirstWith(data.freePacks, &Product::id, "free_" + EnumName(currencyType));
}

Products EconomyState::GetAllCurrencyOffers() const { return Offers(data.allCurrencyProducts(), true); }

Products EconomyState::GetBundles(bool onlyOffers) const { return Offers(data.bundles.list(), onlyOffers); }

Products EconomyState::GetCashProducts(bool onlyOffers) const { return Offers(data.currenciesCash.list(), onlyOffers); }

Products EconomyState::GetCreditProducts(bool onlyOffers, bool excludeOffers) const {
    const auto& packs = data.currenciesCredits.list();
    // onlyOffers wins when both flags are set. With neither, all packs come back; excludeOffers
    // alone leaves those without a discount.
    if (onlyOffers || !excludeOffers) return Offers(packs, onlyOffers);
    return Where(packs, [](const Product& product) { return !product.IsOffer(); });
}

Products EconomyState::GetBoostMinorProduct(bool onlyOffers) const {
    return Offers(data.currenciesBoostsMinor.list(), onlyOffers);
}

Products EconomyState::GetBoostMajorProduct(bool onlyOffers) const {
    return Offers(data.currenciesBoostsMajor.list(), onlyOffers);
}

Products EconomyState::GetKitCosmetics(bool onlyOffers) const {
    return Offers(OfCategory(data.cosmetics, "cosmetics_kits"), onlyOffers);
}

Products EconomyState::GetBadgeCosmetics(bool onlyOffers) const {
    return Offers(OfCategory(data.cosmetics, "cosmetics_badges"), onlyOffers);
}

Products EconomyState::GetShopKitCosmetics(bool onlyOffers) const { return InShop(GetKitCosmetics(onlyOffers)); }

Products EconomyState::GetShopBadgeCosmetics(bool onlyOffers) const { return InShop(GetBadgeCosmetics(onlyOffers)); }

Products EconomyState::GetProductsWithRewardID(const std::vector<QString>& rewardIDs) const {
    return Where(data.allCurrencyProducts(), [&](const Product& product) {
        const auto& currencies = product.reward.Get().currencies;
        // The test for empty must come first, since front() on an empty vector is undefined. A
        // pack that grants only items is thus left out, and so is one whose match is its second
        // currency.
        return !currencies.empty() && std::ranges::count(rewardIDs, currencies.front().id);
    });
}

Products EconomyState::GetProductsByType(GWDConstants::CurrencyType currencyType) const {
    switch (currencyType) {
        case GWDConstants::CurrencyType::cash:
            return GetCashProducts(false);
        case GWDConstants::CurrencyType::credits:
            // Credits alone leave out their offers; the other currencies return offers along with
            // the rest.
            return GetCreditProducts(false, true);
        case GWDConstants::CurrencyType::boost_minor:
            return GetBoostMinorProduct(false);
        case GWDConstants::CurrencyType::boost_major:
            return GetBoostMajorProduct(false);
        default:
            throw std::out_of_range("nothing sells the currency " + EnumName(currencyType).toStdString());
    }
}

namespace EconomyDummyDataGenerator {

std::shared_ptr<Product> CreateProduct(const QString& name, const QString& description, const QString& category,
                                       const QString& spriteName, bool consumable, bool purchased) {
    static const std::vector<QString> CurrencyTypes{"Gold", "Cash", "Boost"};
    RandomSource random;
    const auto product = std::make_shared<Product>();
    product->name = name;
    product->description = description;
    product->category = category;
    product->SpriteName = spriteName;
    product->Consumable = consumable;
    product->Purchased = purchased;
    // One price entry and an empty sku, so the sample is priced in the game's currencies. The
    // reward draws its currency separately and may get the same one.
    product->cost = Cost{{{random.Pick(CurrencyTypes), 100, 50}}, {}};
    product->reward = Rewards{{{random.Pick(CurrencyTypes), 100}}, {}};
    return product;
}

// Numbers start at 0: two of kind "Bundle" are named "Bundle 0" and "Bundle 1", with sprites
// "bundle0" and "bundle1". A count of 0 or less gives an empty list.
static EconomyStateData::List CreateProducts(int count, const QString& kind) {
    EconomyStateData::List products;
    for (int i = 0; i < count; ++i) {
        const QString number = QString::number(i);
        products.Add(
            CreateProduct(kind + " " + number, kind + " Description", kind, kind.toLower() + number, false, false));
    }
    return products;
}

EconomyStateData::List GetRandomBundles(int count) { return CreateProducts(count, "Bundle"); }
EconomyStateData::List GetRandomCurrencies(int count) { return CreateProducts(count, "Currency"); }
EconomyStateData::List GetRandomCosmetics(int count) { return CreateProducts(count, "Cosmetic"); }

}  // namespace EconomyDummyDataGenerator
