// What the game may read of leagues, cups and fixtures.
#pragma once

#include "Calls.h"

void AddGameWorld(Calls& calls);
