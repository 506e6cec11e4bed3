// The other managers: accounts like the player's, behind which nobody sits.
#pragma once

#include "calls/Calls.h"

void AddManagers(Calls& calls);

// Their ids, always in the same order.
std::vector<QString> Managers(World& world);
