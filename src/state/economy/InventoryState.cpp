/*
 * Files items into kits, badges or auctions by their category, in either the full inventory or the
 * player's. Lookups walk the chosen lists in turn and return the first item with the id.
 */
#include "economy/InventoryState.h"

#include "core/lists.h"

// Takes pointers so that no list is copied. The order of the lists decides which item wins if two
// share an id.
static std::shared_ptr<InventoryItem> Find(std::initializer_list<const InventoryItems*> lists, const QString& id) {
    for (const auto* list : lists)
        if (auto item = lists::FirstWith(*list, &InventoryItem::id, id)) return item;
    return nullptr;
}

void Inventory::Clear() {
    for (auto* list : {&kits, &badges, &auctions}) list->Clear();
}

void InventoryState::ResetData() {
    data.fullInventory.Clear();
    data.usersInventory.Clear();
}

void InventoryState::AddItemToInventory(const std::shared_ptr<InventoryItem>& item, Inventory& inventory) {
    const QString category = item->category;
    // Any unknown category, even an empty one, ends up in auctions, so no item is lost.
    auto& list = category == "cosmetics_kits"     ? inventory.kits
                 : category == "cosmetics_badges" ? inventory.badges
                                                  : inventory.auctions;
    lists::ReplaceOrAppend(list, &InventoryItem::id, item);
}

std::shared_ptr<InventoryItem> InventoryState::GetItemFromFullInventoryById(const QString& itemId) const {
    return Find({&GetBadges(), &GetKits()}, itemId);
}

std::shared_ptr<InventoryItem> InventoryState::GetItemFromUsersInventoryById(const QString& itemId) const {
    return Find({&GetUsersBadges(), &GetUsersKits(), &data.usersInventory.auctions.list()}, itemId);
}

// False for an item in auctions, though GetItemFromUsersInventoryById finds it.
bool InventoryState::HasUserItem(const QString& id) const {
    return Find({&GetUsersBadges(), &GetUsersKits()}, id) != nullptr;
}
