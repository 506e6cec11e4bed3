// Streaks: days on which a player came back, and what each of them pays.
#pragma once

#include "calls/Calls.h"

void AddStreaks(Calls& calls);
