/*
 * Copies the server's items into two inventories: the full one from the catalogue and the user's
 * from what the player owns. Refresh looks each item up by id in the inventory it is bound for,
 * and Populate overwrites what it finds or makes a new item. The badge lookup reads the user's
 * inventory, so it depends on an earlier Refresh.
 */
#include "economy/InventoryRepository.h"

#include "core/lists.h"

// The known item brought up to date, or a new one.
static std::shared_ptr<InventoryItem> Populate(std::shared_ptr<InventoryItem> item,
                                               const MetaGame::InventoryItem& from) {
    // A missing key gives a null string, so an icon or colour the server no longer sends is
    // cleared from a known item.
    const auto property = [&](const char* key) {
        const auto* value = from.StringProperties.Find(key);
        return value ? *value : QString();
    };
    if (!item) item = std::make_shared<InventoryItem>();
    item->id = from.Id;
    item->instanceId = from.InstanceId;
    item->name = from.Name;
    item->description = from.Description;
    item->category = from.Category;
    item->maxCount = from.MaxCount;
    item->stackable = from.Stackable;
    item->consumable = from.Consumable;
    item->ownedTime = FromUnixSeconds(from.OwnedTimeSec);
    item->updateTime = FromUnixSeconds(from.UpdateTimeSec);
    item->spriteName = property("icon");
    item->primaryColour = property("primary_colour");
    item->secondaryColour = property("secondary_colour");
    return item;
}

Task<> InventoryRepository::Refresh() {
    // Has to finish first, as GetItems below is read without waiting.
    co_await inventory.Refresh();
    for (const auto& item : co_await inventory.GetCatalogue())
        state.AddToFullInventory(Populate(state.GetItemFromFullInventoryById(item.Id), item));
    for (const auto& item : inventory.GetItems())
        state.AddToUsersInventory(Populate(state.GetItemFromUsersInventoryById(item.Id), item));
}

Task<> InventoryRepository::GrantStartItems() {
    OrderedMap<QString, qint64> items;
    // Two kinds times five numbers make ten items, kit_default_1 to badge_default_5, one of each.
    for (const char* kind : {"kit_default_%1", "badge_default_%1"})
        for (int number = 1; number <= 5; ++number) items.Set(QString(kind).arg(number), 1);
    return inventory.GrantItems(items);
}

QString InventoryRepository::GetUserBadgeSprite(const QString& badgeId) {
    const auto badge = lists::FirstWith(state.GetUsersBadges(), &InventoryItem::id, badgeId);
    return badge ? badge->spriteName.Get() : QString();
}
