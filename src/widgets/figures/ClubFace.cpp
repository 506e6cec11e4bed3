/*
 * Packs badges and clubs into maps that are read by key, looking up the badge and the shirt in the
 * inventory by item id.
 */
#include "figures/ClubFace.h"

QVariant BadgeFace(const QString& badgeId, const InventoryState& inventory) {
    const auto item = inventory.GetItemFromFullInventoryById(badgeId);
    if (!item) return {};
    // The sprite name holds up to three words parted by spaces; value() gives an empty string for
    // one that is missing.
    const QStringList words = item->spriteName.Get().split(' ');
    return QVariantMap{{"outline", words.value(0)},
                       {"pattern", words.value(1)},
                       {"charge", words.value(2)},
                       {"first", item->primaryColour.Get()},
                       {"second", item->secondaryColour.Get()}};
}

QVariant ClubFace(const ClubData& club, const InventoryState& inventory, bool isHome) {
    QVariantMap face{{"id", club.ClubID.Get()}, {"name", club.Name.Get()}, {"short", club.Name.Get()}};
    // An unknown badge leaves its key out, and an unknown kit leaves out all three of its own.
    if (const auto badge = BadgeFace(club.BadgeId, inventory); badge.isValid()) face["badge"] = badge;
    if (const auto kit = inventory.GetItemFromFullInventoryById(isHome ? club.HomeKitId : club.AwayKitId)) {
        face["kit"] = kit->spriteName.Get();
        face["first"] = kit->primaryColour.Get();
        face["second"] = kit->secondaryColour.Get();
    }
    return face;
}
