// Auctions: clubs sell players to whoever bids most. The computer's clubs sell and bid as well. A bid is paid at once,
// and paid back when somebody offers more.
#pragma once

#include "Calls.h"

void AddAuctions(Calls& calls);
