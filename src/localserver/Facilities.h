// The clubs' facilities: levels, what they give and cost, and the upgrade that is running.
#pragma once

#include "Calls.h"

void AddFacilities(Calls& calls);
