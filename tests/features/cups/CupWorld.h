// What happens in the cups on the server, as a test decides. The game's own records have the names of the server's, so
// it stands apart.
#pragma once

#include "world/World.h"

namespace CupWorld {

// The club takes another one's place in a group of the champions cup.
void Qualify(World& world, const QString& club);
// All matches up to a round of the domestic cup (2), the groups (4) or the knock-out (5). Hosts win by two goals and so
// does the club, or it does on penalties. Tells the kick-off.
Moment Play(World& world, const QString& club, int contest, int round, bool onPenalties);

}  // namespace CupWorld
