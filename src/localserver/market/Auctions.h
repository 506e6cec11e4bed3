// Auctions: clubs sell players to whoever bids most. The computer's clubs sell and bid as well. A bid is paid at once,
// and paid back when somebody offers more.
#pragma once

#include "calls/Calls.h"

void AddAuctions(Calls& calls);

// A manager who leaves gets back what his bids have cost; whom he has won already or hasn't sold stays with the club.
// One who comes hasn't paid for any of the club's bids.
void TakeBackBids(World& world, int club);
void PassOnBids(World& world, int club);
