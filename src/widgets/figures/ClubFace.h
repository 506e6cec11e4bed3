// Clubs as the pieces draw them, from what the game knows of them. A binding that reads one follows the club:
//
//   guests.setBinding([&] { return ClubFace(*club, inventory); });
#pragma once

#include "clubs/ClubData.h"
#include "economy/InventoryState.h"

#include <QVariant>

// A badge by the id of its item: outline, pattern, charge, first and second. Nothing for an unknown one.
QVariant BadgeFace(const QString& badgeId, const InventoryState& inventory);

// id, name, short, badge, and the shirt that it wears at home or away: kit, first and second.
QVariant ClubFace(const ClubData& club, const InventoryState& inventory, bool isHome = true);
