// Boosts make players fit, merry, healthy and free to play again. A minor one gives ten points, a major one takes a day
// from an injury or a ban.
#pragma once

#include "calls/Calls.h"

void AddBoosts(Calls& calls);
