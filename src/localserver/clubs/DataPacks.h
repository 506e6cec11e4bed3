// The data-pack service: packs that give the players their names and photos, made and shared by players.
#pragma once

#include "calls/Calls.h"

void AddDataPacks(Calls& calls);
