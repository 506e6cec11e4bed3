/*
 * Holds the fixed list of cosmetics and, in the items table, who owns which of them. A row keeps
 * only the item's id; its name, icon and colours are looked up in Cosmetics() whenever it is
 * shown. Items are handed out through GrantItem, be it to a new account, as a prize or on request,
 * and Owns tells whether a user has one.
 */
#include "managers/Inventory.h"

// Ids are stored with their owners, so taking one out of this list makes GetItems fail with 404
// for whoever has it. Category() counts an id as a kit if it starts with "kit" and as a badge
// otherwise. The managers' accounts are dressed by number, which needs kits and badges alike to
// have shop items 1 to 6 and default ones 1 to 5.
const std::vector<Cosmetic>& Cosmetics() {
    static const std::vector<Cosmetic> all{
        {"kit_default_1", "Pine", "sash", "#0f5943", "#f5b3c2", 0},
        {"kit_default_2", "Harbour", "stripes", "#22407f", "#f4d35e", 0},
        {"kit_default_3", "Brick", "hoops", "#a4343a", "#ffffff", 0},
        {"kit_default_4", "Chalk", "band", "#f4f1ea", "#16181d", 0},
        {"kit_default_5", "Amber", "halves", "#f2a33a", "#3b2a5a", 0},
        {"kit_shop_1", "Lighthouse", "hoops", "#ffffff", "#d0312d", 250},
        {"kit_shop_2", "Night Train", "chevron", "#16181d", "#7fd1c7", 300},
        {"kit_shop_3", "Orchard", "quarters", "#3f7d3a", "#f3e37c", 300},
        {"kit_shop_4", "Tidewater", "pale", "#2b7a9e", "#f6f4ec", 350},
        {"kit_shop_5", "Heather", "cross", "#6c4675", "#e8c7dc", 400},
        {"kit_shop_6", "Foundry", "stripes", "#3a3d42", "#ef7b45", 450},
        {"badge_default_1", "Pine", "shield plain pine", "#0f5943", "#f5b3c2", 0},
        {"badge_default_2", "Harbour", "round band anchor", "#22407f", "#f4d35e", 0},
        {"badge_default_3", "Brick", "heater plain tower", "#a4343a", "#ffffff", 0},
        {"badge_default_4", "Chalk", "diamond plain star", "#16181d", "#f4f1ea", 0},
        {"badge_default_5", "Amber", "pennant sash sun", "#3b2a5a", "#f2a33a", 0},
        {"badge_shop_1", "Lighthouse", "plaque hoops tower", "#d0312d", "#ffffff", 200},
        {"badge_shop_2", "Night Train", "round chevron wheel", "#16181d", "#7fd1c7", 200},
        {"badge_shop_3", "Orchard", "shield quarters key", "#3f7d3a", "#f3e37c", 250},
        {"badge_shop_4", "Tidewater", "heater pale waves", "#2b7a9e", "#f6f4ec", 250},
        {"badge_shop_5", "Heather", "diamond cross crown", "#6c4675", "#e8c7dc", 300},
        {"badge_shop_6", "Foundry", "pennant stripes bridge", "#3a3d42", "#ef7b45", 300}};
    return all;
}

static const Cosmetic& FindCosmetic(const QString& id) {
    const auto found = std::ranges::find(Cosmetics(), id, &Cosmetic::id);
    if (found == Cosmetics().end()) throw Refusal(404, "there is no such item");
    return *found;
}

void GrantItem(World& world, const QString& user, const QString& item) {
    // UNIQUE (user, item) together with OR IGNORE makes a second grant do nothing: the first
    // instance id and time stay.
    world.db.Run("INSERT OR IGNORE INTO items (user, item, instance, owned) VALUES (?, ?, ?, ?)", user, item, NewId(),
                 world.now);
}

void GrantStartItems(World& world, const QString& user) {
    // A price of 0 is the whole test, so a free cosmetic added to the list reaches new accounts by
    // itself, while older ones have to ask for it through Grant.
    for (const auto& cosmetic : Cosmetics())
        if (cosmetic.credits == 0) GrantItem(world, user, cosmetic.id);
}

bool Owns(World& world, const QString& user, const QString& item) {
    return world.db.Value<int>("SELECT 1 FROM items WHERE user = ? AND item = ?", user, item).has_value();
}

static MetaGame::InventoryItem Describe(const Cosmetic& cosmetic) {
    MetaGame::InventoryItem item;
    item.Id = cosmetic.id;
    item.Name = cosmetic.name;
    item.Description = cosmetic.name;
    item.Category = cosmetic.Category();
    item.MaxCount = 1;
    item.StringProperties = {
        {"icon", cosmetic.icon}, {"primary_colour", cosmetic.first}, {"secondary_colour", cosmetic.second}};
    return item;
}

static MetaGame::InventoryItems GetItems(Call& call) {
    MetaGame::InventoryItems own;
    for (const auto& [id, instance, owned] : call.world.db.Rows<QString, QString, Moment>(
             "SELECT item, instance, owned FROM items WHERE user = ? ORDER BY rowid", call.user)) {
        // The row's id must still be in the list, or the whole answer fails and not just this
        // item.
        auto item = Describe(FindCosmetic(id));
        item.InstanceId = instance;
        item.OwnedTimeSec = item.UpdateTimeSec = ToUnixSeconds(owned);
        own.Items.push_back(std::move(item));
    }
    return own;
}

static MetaGame::InventoryItems GetCatalogue(Call&, const MetaGame::Category& category) {
    MetaGame::InventoryItems all;
    // An empty category name asks for everything.
    for (const auto& cosmetic : Cosmetics())
        if (category.Name.isEmpty() || category.Name == cosmetic.Category()) all.Items.push_back(Describe(cosmetic));
    return all;
}

// Players may ask for what is free. Everything else is bought or won.
static void Grant(Call& call, const MetaGame::Amounts& items) {
    for (const auto& [id, count] : items.ById) {
        // An unknown id ends in 404 before any price is looked at. The count isn't used, since a
        // user has an item once or not at all.
        if (FindCosmetic(id).credits != 0) throw Refusal(403, "this item has its price");
        GrantItem(call.world, call.user, id);
    }
}

void AddInventory(Calls& calls) {
    // The rowid is kept because GetItems lists by it, in the order of granting.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS items (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "item TEXT NOT NULL, instance TEXT NOT NULL, owned INTEGER NOT NULL, UNIQUE (user, item))");
    calls.Add("POST /meta/inventory/items", GetItems);
    calls.Add("POST /meta/inventory/catalogue", GetCatalogue);
    calls.Add("POST /meta/inventory/grant", Grant);
}
