// The shop: what is on sale, for how much, and the purchase.
#pragma once

#include "calls/Calls.h"

void AddStore(Calls& calls);
