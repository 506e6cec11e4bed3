// Kits, badges and other items: all that exist, and those that the player owns.
#pragma once

#include "core/BaseState.h"
#include "fields.h"

struct InventoryItem {
    Reactive<QString> id;  // of the item, such as "kit_default_1"
    Reactive<QString> instanceId;
    Reactive<QString> name, description;
    Reactive<QString> category;  // decides the list in which the state keeps it
    Reactive<qint64> maxCount;
    Reactive<bool> stackable, consumable;
    Reactive<Moment> ownedTime = noMoment, updateTime = noMoment;
    Reactive<QString> spriteName, primaryColour, secondaryColour;

    FIELDS(id, instanceId, name, description, category, maxCount, stackable, consumable, ownedTime, updateTime,
           spriteName, primaryColour, secondaryColour)
};

using InventoryItems = std::vector<std::shared_ptr<InventoryItem>>;

struct Inventory {
    ReactiveSerialisableCollection<std::shared_ptr<InventoryItem>> kits, badges;
    ReactiveSerialisableCollection<std::shared_ptr<InventoryItem>> auctions;  // everything else

    void Clear();

    FIELDS(kits, badges, auctions)
};

struct InventoryStateData : BaseData {
    Inventory fullInventory, usersInventory;

    FIELDS(Saving, fullInventory, usersInventory)
};

// Items are filed by their id, without a word on the lists' streams. Bindings follow them.
class InventoryState : public State<InventoryStateData> {
public:
    void ResetData() override;

    void AddToFullInventory(const std::shared_ptr<InventoryItem>& item) {
        AddItemToInventory(item, data.fullInventory);
    }
    void AddToUsersInventory(const std::shared_ptr<InventoryItem>& item) {
        AddItemToInventory(item, data.usersInventory);
    }
    static void AddItemToInventory(const std::shared_ptr<InventoryItem>& item, Inventory& inventory);

    const InventoryItems& GetKits() const { return data.fullInventory.kits.list(); }
    const InventoryItems& GetBadges() const { return data.fullInventory.badges.list(); }
    const InventoryItems& GetUsersKits() const { return data.usersInventory.kits.list(); }
    const InventoryItems& GetUsersBadges() const { return data.usersInventory.badges.list(); }

    // A badge or a kit; nothing when none has the id.
    std::shared_ptr<InventoryItem> GetItemFromFullInventoryById(const QString& itemId) const;
    // An item of any kind.
    std::shared_ptr<InventoryItem> GetItemFromUsersInventoryById(const QString& itemId) const;
    bool HasUserItem(const QString& id) const;  // a badge or a kit
};
