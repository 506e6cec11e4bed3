/*
 * Runs the shop. Products() is one fixed list of bundles, currency packs and priced cosmetics,
 * built on first use; GetStore shows it with the free packs behind it, and Sell looks up the same
 * ids, so both work from the same prices. A purchase either takes a free pack, at most once a day
 * by the free_packs table, or pays in credits and then gets its Prize through Give.
 */
#include "managers/Store.h"

#include "calls/Answers.h"
#include "managers/Inventory.h"
#include "managers/Rewards.h"
#include "managers/Wallet.h"
#include "world/Periods.h"

namespace {
// Filled by position in MakeProducts, so the order of the fields counts. The credits are what is
// really paid, with the discount already taken off.
struct Product {
    QString id, name, category, icon, nameKey;
    Prize prize;
    int credits;  // the price
    int discount = 0;
    QString descriptionKey{};
};

struct Pack {
    const char *currency, *category, *icon, *name;
    int amount, credits;
};
}  // namespace

// Gold is sold for real money, and nobody here could take that: the smallest pack costs nothing, once a day.
static constexpr Pack packs[] = {
    {"credits", "currency_credits", "credits", "Purse of gold", 100, 0},
    {"cash", "currency_cash", "cash", "Envelope of cash", 250'000, 25},
    {"cash", "currency_cash", "cash", "Briefcase of cash", 1'000'000, 90},
    {"cash", "currency_cash", "cash", "Safe of cash", 5'000'000, 400},
    {"cash", "currency_cash", "cash", "Lorry of cash", 20'000'000, 1400},
    {"boost_minor", "currency_boosts_minor", "energy", "Energy drinks", 10, 30},
    {"boost_minor", "currency_boosts_minor", "energy", "Crate of energy drinks", 50, 130},
    {"boost_minor", "currency_boosts_minor", "energy", "Fridge of energy drinks", 200, 450},
    {"boost_major", "currency_boosts_major", "aid", "Physio's visit", 3, 45},
    {"boost_major", "currency_boosts_major", "aid", "Physio's week", 10, 135},
    {"boost_major", "currency_boosts_major", "aid", "Physio's bag", 40, 450}};

// Ids have to be unique, since Sell takes the first match. A pack's id is made of its currency and
// amount, as in pack_cash_250000, so two packs can't share both.
static std::vector<Product> MakeProducts() {
    std::vector<Product> all;
    const auto bundle = [&](const char* id, const char* name, const char* icon, Prize prize, int credits,
                            int discount) {
        // The id bundle_kickoff gives the key shop-bundle-kickoff, and its description adds
        // "-description" to that.
        const QString key = "shop-" + QString(id).replace('_', '-');
        all.push_back({id, name, "bundle", icon, key, std::move(prize), credits, discount, key + "-description"});
    };
    bundle("bundle_kickoff", "Kick-off bundle", "gift", {{{"cash", 1'000'000}, {"boost_minor", 20}}}, 120, 20);
    bundle("bundle_physio", "Full treatment", "aid", {{{"boost_minor", 60}, {"boost_major", 15}}}, 240, 25);
    bundle("bundle_deadline", "Deadline day", "transfer", {{{"cash", 10'000'000}, {"boost_major", 5}}}, 600, 25);
    // The game reads from the id which currency a pack holds.
    for (const auto& pack : packs)
        all.push_back({QString("pack_%1_%2").arg(pack.currency).arg(pack.amount),
                       pack.name,
                       pack.category,
                       pack.icon,
                       "shop-pack",
                       {{{pack.currency, pack.amount}}},
                       pack.credits});
    // Cosmetics without a price are left out, or they would be sold as free daily packs. The prize
    // has no currencies, just the item itself.
    for (const auto& item : Cosmetics())
        if (item.credits)
            all.push_back({item.id,
                           item.name,
                           item.Category(),
                           item.icon,
                           QString(item.id).replace('_', '-'),
                           {{}, {item.id}},
                           item.credits});
    return all;
}
static const std::vector<Product>& Products() {
    static const auto all = MakeProducts();
    return all;
}

// Earned with an advert, each once a day.
static const OrderedMap<QString, Prize> freePacks{{"free_credits", {{{"credits", 10}}}},
                                                  {"free_cash", {{{"cash", 1000}}}},
                                                  {"free_boost_major", {{{"boost_major", 5}}}},
                                                  {"free_boost_minor", {{{"boost_minor", 5}}}}};

// The name under which free_packs notes the product that costs nothing. All products with a price
// of 0 would share it, and so one turn a day.
static constexpr char goldPack[] = "gold";

// The row holds the start of the day when the pack was last taken. A new day has another start, so
// old rows stop counting without being cleaned up.
static bool IsTaken(Call& call, const QString& id) {
    return call.world.db
        .Value<int>("SELECT 1 FROM free_packs WHERE user = ? AND id = ? AND day = ?", call.user, id,
                    PeriodOf(call.world, Every::Day).start)
        .has_value();
}

// Notes the day before giving the prize. The key is user and pack, so REPLACE overwrites the row
// of an earlier day and the table keeps one row for each.
static MetaGame::PurchaseAck TakeFreePack(Call& call, const QString& id, const Prize& prize) {
    if (IsTaken(call, id)) throw Refusal(400, "the next one comes tomorrow");
    call.world.db.Run("INSERT OR REPLACE INTO free_packs (user, id, day) VALUES (?, ?, ?)", call.user, id,
                      PeriodOf(call.world, Every::Day).start);
    return {Give(call.world, call.user, prize)};
}

// They stand beside the shelves, each with a word on whether it is taken.
static MetaGame::StoreItem DescribeFreePack(Call& call, const QString& id, const Prize& prize) {
    // Here "purchased" and the end of the day are sent whether or not the pack is taken; the free
    // product in GetStore gets them only once it is.
    MetaGame::StoreItem item{id, id, id, "free_pack", {}, Offer(prize), {}};
    item.AdditionalProperties = {{"trans-name-key", "shop-" + QString(id).replace('_', '-')},
                                 {"purchased", IsTaken(call, id) ? "true" : "false"},
                                 {"endDateTime", ToIsoText(PeriodOf(call.world, Every::Day).end)}};
    return item;
}

static MetaGame::Store GetStore(Call& call) {
    const Period today = PeriodOf(call.world, Every::Day);
    // Looked up once for the whole list, under the same name that Sell uses for products without a
    // price.
    const bool taken = IsTaken(call, goldPack);
    MetaGame::Store store;
    for (const auto& product : Products()) {
        MetaGame::StoreItem item{product.id, product.name, product.name, product.category, {}, Offer(product.prize),
                                 {}};
        item.Cost.LocalizedPrice = QString("%1 Gold").arg(product.credits);
        item.Cost.Currencies = {{"credits", QString::number(product.credits)}};
        item.AdditionalProperties = {{"icon", product.icon}, {"trans-name-key", product.nameKey}};
        if (!product.credits && taken) {
            item.AdditionalProperties.Set("endDateTime", ToIsoText(today.end));
            item.AdditionalProperties.Set("purchased", "true");
        }
        if (product.discount) {
            // Works back from the price to the one before the discount: 120 at 20 percent gives
            // 120 / 0.8 = 150, and 600 at 25 percent gives 800. A discount of 100 would divide by
            // zero.
            const double before = product.credits / (1 - product.discount / 100.0);
            item.AdditionalProperties.Set("discountPercentage", QString::number(product.discount));
            item.AdditionalProperties.Set("costWithoutDiscount", QString::number(before));
            // The list is fixed, so this date moves on week by week while the price stays. It
            // would overwrite the day's end set above if a free product had a discount.
            item.AdditionalProperties.Set("endDateTime", ToIsoText(PeriodOf(call.world, Every::Week).end));
            item.AdditionalProperties.Set("trans-desc-key", product.descriptionKey);
        }
        store.Items.push_back(std::move(item));
    }
    for (const auto& [id, prize] : freePacks) store.Items.push_back(DescribeFreePack(call, id, prize));
    return store;
}

// Free packs aren't in Products(), so they are looked up first. A product without a price takes
// the daily way too and never gets to Pay.
static MetaGame::PurchaseAck Sell(Call& call, const QString& id) {
    if (const auto* prize = freePacks.Find(id)) return TakeFreePack(call, id, *prize);
    const auto product = std::ranges::find(Products(), id, &Product::id);
    if (product == Products().end()) throw Refusal(404, "this isn't on sale");
    if (!product->credits) return TakeFreePack(call, goldPack, product->prize);
    // This has to come before Pay: GrantItem ignores an item that is already owned, so the player
    // would pay for nothing. Products with currencies only have no items and can be bought again
    // and again.
    for (const auto& owned : product->prize.items)
        if (Owns(call.world, call.user, owned)) throw Refusal(409, "this is yours already");
    // Pay comes before Give, so that nothing is handed out if it throws.
    Pay(call.world, call.user, "credits", product->credits);
    return {Give(call.world, call.user, product->prize)};
}

// The sale is passed on as a function, so that AnswerOnce decides whether it runs.
static MetaGame::PurchaseAck Purchase(Call& call, const MetaGame::Purchase& wanted) {
    return AnswerOnce(call, wanted.Id, wanted.PurchaseId, [&] { return Sell(call, wanted.Id); });
}

void AddStore(Calls& calls) {
    // One row for each user and pack is enough, since only the last day matters.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS free_packs (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "id TEXT NOT NULL, day INTEGER NOT NULL, PRIMARY KEY (user, id)) WITHOUT ROWID");
    calls.Add("POST /meta/economy/store", GetStore);
    calls.Add("POST /meta/economy/purchase", Purchase);
}
