/*
 * Gives the parts of badges, symbols and kits a new id each. The lists call the same creators once
 * per entry.
 */
#include "helpers/MetaDataGenerator.h"

#include "random.h"

namespace MetaDataGenerator {

using namespace GameServices;

// The type of the list follows from the creator: CreateRandomKit gives a vector of Kit. It starts
// with count default entries that are then overwritten, so count must not be negative.
template <class Cosmetic> static std::vector<Cosmetic> Several(int count, Cosmetic (*create)()) {
    std::vector<Cosmetic> created(count);
    std::ranges::generate(created, create);
    return created;
}

Badge CreateRandomBadge() {
    Badge badge;
    // A part that is not listed here keeps its default.
    for (auto* part : {&badge.id, &badge.BaseColour, &badge.Pattern, &badge.Shape, &badge.Symbol, &badge.SymbolColour})
        *part = NewId();
    return badge;
}
BadgeSymbol CreateRandomSymbol() {
    BadgeSymbol symbol;
    symbol.id = NewId();
    return symbol;
}
Kit CreateRandomKit() {
    Kit kit;
    for (auto* part :
         {&kit.id, &kit.KitStyle, &kit.PrimaryColour, &kit.SecondaryColour, &kit.ShortsColour, &kit.SocksColour})
        *part = NewId();
    return kit;
}
std::vector<Badge> CreateRandomBadges(int count) { return Several(count, CreateRandomBadge); }
std::vector<BadgeSymbol> CreateRandomSymbols(int count) { return Several(count, CreateRandomSymbol); }
std::vector<Kit> CreateRandomKits(int count) { return Several(count, CreateRandomKit); }

}  // namespace MetaDataGenerator
