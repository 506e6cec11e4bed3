// Contracts, age and retirement. All of them end by the server's clock.
#pragma once

#include "clubs/Players.h"

void AddCareers(Calls& calls);

// Everybody gets a year older with each season.
void TurnTheYear(World& world);
// Leaves his club, for another or for none (0).
void Move(World& world, const Player& player, int club);
// So that a manager who comes back after a long time finds the players.
void RenewContracts(World& world);
