// The clubs' facilities: levels, what they give and cost, and the upgrade that is running.
#pragma once

#include "calls/Calls.h"

void AddFacilities(Calls& calls);

// What a facility does at the level that the player's club has reached: 23500 for "Stadium_Capacity".
double FacilityStat(World& world, const QString& user, const char* name);
