// The kits, badges and other items that exist, and those that the player owns.
#pragma once

#include "task.h"

#include <QString>

class IInventoryRepository {
public:
    virtual ~IInventoryRepository() = default;
    virtual Task<> Refresh() = 0;
    // What every player has from the start. Nothing is refreshed afterwards.
    virtual Task<> GrantStartItems() = 0;
    // The picture of a badge that the player owns, by its name; none for any other.
    virtual QString GetUserBadgeSprite(const QString& badgeId) = 0;
};
