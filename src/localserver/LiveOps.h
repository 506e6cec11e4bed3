// Flags by which the game is tuned and switched from afar.
#pragma once

#include "Calls.h"

void AddLiveOps(Calls& calls);

// A text, in JSON where the game expects it.
void SetFlag(World& world, const QString& name, const QString& value);
