// Flags by which the game is tuned and switched from afar.
#pragma once

#include "calls/Calls.h"

void AddLiveOps(Calls& calls);

// A text, in JSON where the game expects it.
void SetFlag(World& world, const QString& name, const QString& value);
// One of those in the flag "FeaturesEnabled"; the others stay as they are.
void SetFeature(World& world, const QString& name, bool on);

// Some calls are there to try the game out: they are refused unless the feature "DebugTabsEnabled" is on.
bool IsOpenToTesters(World& world);
void ForTesters(const Call& call);
