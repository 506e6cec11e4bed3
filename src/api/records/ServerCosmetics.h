// Badges, kits and what they are made of, as the server keeps them.
#pragma once

#include "json.h"

namespace GameServices {

// Records for cosmetic items and for the badges and kits put together from them. BaseCosmetic
// holds what the items share, and a derived record with members of its own calls the base's Fields
// before adding them. Cosmetics gathers the kinds in separate lists, and HydratedCosmetics wraps
// that catalogue. The enumerators of category, tier and badge type are passed by name, so their
// spelling is part of the wire format and renaming one changes the data.
NAMED_ENUM(CosmeticCategories, int, kit, badge, colour, pattern, symbol, shape, kit_style);
NAMED_ENUM(CosmeticTiers, int, free, premium, starter);
NAMED_ENUM(BadgeType, int, SIMPLE, ADVANCED);
enum class TableEntitiesTypes { cosmetic, userInventory, balanceSheet };
enum class TableKeyPrefixes { cosmetic, user };

struct BaseCosmetic {
    QString id;
    // Optional, so that a flag nobody set differs from false. Category and Tier are optional for a
    // like reason: a plain enum would have to start out as some real value.
    std::optional<bool> Active;
    QString AssetId;
    std::optional<CosmeticCategories> Category;
    QString Description, Name;
    std::optional<CosmeticTiers> Tier;
    QString UpdatedAt;
    template <class V> void Fields(V& v) {
        v("id", id, OmitNull), v("active", Active, OmitNull), v("assetId", AssetId, OmitNull),
            v("category", Category, OmitNull, ByName), v("description", Description, OmitNull),
            v("name", Name, OmitNull), v("tier", Tier, OmitNull, ByName), v("updatedAt", UpdatedAt, OmitNull);
    }
};

struct Badge : BaseCosmetic {
    QString BaseColour, Pattern, Shape, Symbol, SymbolColour;
    // Unlike Category and Tier this has a default and no OmitNull, so a badge without a chosen
    // type is passed as "SIMPLE".
    BadgeType Type = BadgeType::SIMPLE;
    template <class V> void Fields(V& v) {
        BaseCosmetic::Fields(v);
        v("baseColour", BaseColour, OmitNull), v("pattern", Pattern, OmitNull), v("shape", Shape, OmitNull),
            v("symbol", Symbol, OmitNull), v("symbolColour", SymbolColour, OmitNull), v("type", Type, ByName);
    }

    // Type stays SIMPLE through its initialiser. The id goes into Symbol, not into the badge's own
    // id or AssetId, which stay null.
    static Badge CreateSimple(const QString& symbolId) {
        Badge badge;
        badge.Symbol = symbolId;
        return badge;
    }
};

struct Kit : BaseCosmetic {
    QString KitStyle, PrimaryColour, SecondaryColour, ShortsColour, SocksColour;
    template <class V> void Fields(V& v) {
        BaseCosmetic::Fields(v);
        v("kitStyle", KitStyle, OmitNull), v("primaryColour", PrimaryColour, OmitNull),
            v("secondaryColour", SecondaryColour, OmitNull), v("shortsColour", ShortsColour, OmitNull),
            v("socksColour", SocksColour, OmitNull);
    }
};

struct Colour : BaseCosmetic {
    QString Hexcode;
    template <class V> void Fields(V& v) {
        BaseCosmetic::Fields(v);
        v("hexcode", Hexcode, OmitNull);
    }
};

// These four add no members and use the inherited Fields as it is. Being distinct types, they keep
// a list of shapes from being passed where patterns are expected.
struct BadgeSymbol : BaseCosmetic {};
struct KitStyle : BaseCosmetic {};
struct Pattern : BaseCosmetic {};
struct Shape : BaseCosmetic {};

struct Cosmetics {
    std::vector<Badge> Badges;
    std::vector<Colour> Colours;
    std::vector<KitStyle> KitStyles;
    std::vector<Kit> Kits;
    std::vector<Pattern> Patterns;
    std::vector<Shape> Shapes;
    std::vector<BadgeSymbol> Symbols;
    template <class V> void Fields(V& v) {
        v("badges", Badges, OmitNull), v("colours", Colours, OmitNull), v("kitStyles", KitStyles, OmitNull),
            v("kits", Kits, OmitNull), v("patterns", Patterns, OmitNull), v("shapes", Shapes, OmitNull),
            v("symbols", Symbols, OmitNull);
    }
};

struct HydratedCosmetics {
    std::optional<GameServices::Cosmetics> Cosmetics;
    template <class V> void Fields(V& v) { v("cosmetics", Cosmetics, OmitNull); }
};

}  // namespace GameServices
