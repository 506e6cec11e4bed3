// How far players are in the tutorials.
#pragma once

#include "calls/Calls.h"

void AddTutorials(Calls& calls);
