/*
 * Lists what the store sells and handles purchases. A single catalogue, built at first use, serves
 * both calls: GetStore turns each product into an item with its price, and Purchase looks the
 * product up by id, takes the credits and hands over the prize. Fixed packs and bundles come
 * first, then the cosmetics that have a price.
 */
#include "Store.h"

#include "Inventory.h"
#include "Periods.h"
#include "Rewards.h"
#include "Wallet.h"

// The game reads from an id what a pack holds: "cash", "credits", "boost_minor" or "boost_major".
struct Product {
    // The id is what the game sends back to buy the product, so no two products may share one:
    // Purchase takes the first match.
    QString id, name, category, icon, nameKey;
    Prize prize;
    // Stays 0 where money is set, so Purchase asks for 0 credits there.
    int credits;      // the price, unless it is paid in money
    QString money{};  // there is no store on this machine that could take it, so the pack is handed over
    // In percent, and already taken off credits: the kick-off bundle's 120 is the price after its
    // 20.
    int discount = 0;
    QString descriptionKey{};
};

// The entries are filled by position, so a new field of Product belongs at the end, with a
// default, or the values here shift. In a prize the currencies come first and the items second.
static std::vector<Product> MakeProducts() {
    std::vector<Product> all{
        {"pack_credits_1",
         "Purse of credits",
         "currency_credits",
         "credits",
         "shop-pack",
         {{{"credits", 100}}},
         0,
         "€0.99"},
        {"pack_credits_2",
         "Bag of credits",
         "currency_credits",
         "credits",
         "shop-pack",
         {{{"credits", 550}}},
         0,
         "€4.99"},
        {"pack_credits_3",
         "Case of credits",
         "currency_credits",
         "credits",
         "shop-pack",
         {{{"credits", 1200}}},
         0,
         "€9.99"},
        {"pack_credits_4",
         "Vault of credits",
         "currency_credits",
         "credits",
         "shop-pack",
         {{{"credits", 2600}}},
         0,
         "€19.99"},
        {"pack_cash_1", "Envelope of cash", "currency_cash", "cash", "shop-pack", {{{"cash", 250'000}}}, 25},
        {"pack_cash_2", "Briefcase of cash", "currency_cash", "cash", "shop-pack", {{{"cash", 1'000'000}}}, 90},
        {"pack_cash_3", "Safe of cash", "currency_cash", "cash", "shop-pack", {{{"cash", 5'000'000}}}, 400},
        {"pack_cash_4", "Lorry of cash", "currency_cash", "cash", "shop-pack", {{{"cash", 20'000'000}}}, 1400},
        {"pack_boost_minor_1",
         "Energy drinks",
         "currency_boosts_minor",
         "energy",
         "shop-pack",
         {{{"boost_minor", 10}}},
         30},
        {"pack_boost_minor_2",
         "Crate of energy drinks",
         "currency_boosts_minor",
         "energy",
         "shop-pack",
         {{{"boost_minor", 50}}},
         130},
        {"pack_boost_minor_3",
         "Fridge of energy drinks",
         "currency_boosts_minor",
         "energy",
         "shop-pack",
         {{{"boost_minor", 200}}},
         450},
        {"pack_boost_major_1",
         "Physio's visit",
         "currency_boosts_major",
         "aid",
         "shop-pack",
         {{{"boost_major", 3}}},
         45},
        {"pack_boost_major_2",
         "Physio's week",
         "currency_boosts_major",
         "aid",
         "shop-pack",
         {{{"boost_major", 10}}},
         135},
        {"pack_boost_major_3",
         "Physio's bag",
         "currency_boosts_major",
         "aid",
         "shop-pack",
         {{{"boost_major", 40}}},
         450},
        {"bundle_kickoff",
         "Kick-off bundle",
         "bundle",
         "gift",
         "shop-bundle-kickoff",
         {{{"cash", 1'000'000}, {"boost_minor", 20}}},
         120,
         {},
         20,
         "shop-bundle-kickoff-description"},
        {"bundle_physio",
         "Full treatment",
         "bundle",
         "aid",
         "shop-bundle-physio",
         {{{"boost_minor", 60}, {"boost_major", 15}}},
         240,
         {},
         25,
         "shop-bundle-physio-description"},
        {"bundle_deadline",
         "Deadline day",
         "bundle",
         "transfer",
         "shop-bundle-deadline",
         {{{"cash", 10'000'000}, {"boost_major", 5}}},
         600,
         {},
         25,
         "shop-bundle-deadline-description"}};
    // A cosmetic whose price is 0 isn't for sale. Its id serves as the product's id and as the
    // item in the prize, which lets Purchase see whether the buyer has it already. The name's key
    // is the id with dashes for underscores: a_b becomes a-b.
    for (const auto& cosmetic : Cosmetics())
        if (cosmetic.credits)
            all.push_back({cosmetic.id,
                           cosmetic.name,
                           cosmetic.Category(),
                           cosmetic.icon,
                           QString(cosmetic.id).replace('_', '-'),
                           {{}, {cosmetic.id}},
                           cosmetic.credits});
    return all;
}
// Returns the same list each time, so iterators into it stay valid after the call.
static const std::vector<Product>& Products() {
    static const auto all = MakeProducts();
    return all;
}

static MetaGame::Store GetStore(Call& call) {
    MetaGame::Store store;
    for (const auto& product : Products()) {
        MetaGame::StoreItem item{product.id, product.name, product.name, product.category, {}, Offer(product.prize),
                                 {}};
        // The bundles pass {} for money, which leaves it null, so they count as priced in credits.
        if (product.money.isNull()) {
            item.Cost.LocalizedPrice = QString("%1 credits").arg(product.credits);
            item.Cost.Currencies = {{"credits", QString::number(product.credits)}};
        } else {
            item.Cost.LocalizedPrice = product.money;
            item.Cost.Sku = "goalward." + product.id;
        }
        // This assigns the whole set of properties, so it has to come before the discount adds its
        // own.
        item.AdditionalProperties = {{"icon", product.icon}, {"trans-name-key", product.nameKey}};
        if (product.discount) {
            // Works back from the reduced price: 120 credits at 20 percent off were 120 / 0.8 =
            // 150, and 240 at 25 percent off were 320. The division is by a double, as discount /
            // 100 in whole numbers would be 0.
            const double before = product.credits / (1 - product.discount / 100.0);
            item.AdditionalProperties.Set("discountPercentage", QString::number(product.discount));
            item.AdditionalProperties.Set("costWithoutDiscount", QString::number(before));
            // The end of the current week by the world's clock, so the date moves on once the next
            // week begins.
            item.AdditionalProperties.Set("endDateTime", ToIsoText(PeriodOf(Every::Week, call.world.now).end));
            item.AdditionalProperties.Set("trans-desc-key", product.descriptionKey);
        }
        store.Items.push_back(std::move(item));
    }
    return store;
}

// Runs inside the change that Desk opens for the call, so a failure after the payment takes the
// payment back as well.
static MetaGame::PurchaseAck Purchase(Call& call, const MetaGame::ById& item) {
    const auto product = std::ranges::find(Products(), item.Id, &Product::id);
    if (product == Products().end()) throw Refusal(404, "this isn't on sale");
    // Only cosmetics have items in their prize. Packs and bundles skip this loop and can be bought
    // again and again. It stands before Pay, so that a refusal costs nothing.
    for (const auto& owned : product->prize.items)
        if (Owns(call.world, call.user, owned)) throw Refusal(409, "this is yours already");
    Pay(call.world, call.user, "credits", product->credits);
    return {Give(call.world, call.user, product->prize)};
}

void AddStore(Calls& calls) {
    calls.Add("POST /meta/economy/store", GetStore);
    calls.Add("POST /meta/economy/purchase", Purchase);
}
