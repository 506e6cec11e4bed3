// Keeps the kits, badges and other items in step with the server.
#pragma once

#include "MetaGameSystems.h"
#include "economy/IInventoryRepository.h"
#include "economy/InventoryState.h"

class InventoryRepository : public IInventoryRepository, public TaskOwner {
public:
    InventoryRepository(IInventorySystem& inventory, InventoryState& state) : inventory(inventory), state(state) {}

    Task<> Refresh() override;
    Task<> GrantStartItems() override;
    QString GetUserBadgeSprite(const QString& badgeId) override;

private:
    IInventorySystem& inventory;
    InventoryState& state;
};
