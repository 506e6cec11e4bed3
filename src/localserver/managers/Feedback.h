// What players report to those who make the game.
#pragma once

#include "calls/Calls.h"

void AddFeedback(Calls& calls);
