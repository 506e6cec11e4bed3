// How far players are in the tutorials.
#pragma once

#include "Calls.h"

void AddTutorials(Calls& calls);
