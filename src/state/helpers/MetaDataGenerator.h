// Badges and kits of random parts, for development.
#pragma once

#include "ServerCosmetics.h"

namespace MetaDataGenerator {

GameServices::Badge CreateRandomBadge();
GameServices::BadgeSymbol CreateRandomSymbol();
GameServices::Kit CreateRandomKit();
std::vector<GameServices::Badge> CreateRandomBadges(int count);
std::vector<GameServices::BadgeSymbol> CreateRandomSymbols(int count);
std::vector<GameServices::Kit> CreateRandomKits(int count);

}  // namespace MetaDataGenerator
