// What the game may read of leagues, cups and fixtures.
#pragma once

#include "calls/Calls.h"

void AddGameWorld(Calls& calls);
