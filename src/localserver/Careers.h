// Contracts, age and retirement. All of them end by the server's clock.
#pragma once

#include "Players.h"

void AddCareers(Calls& calls);

// Everybody gets a year older with each season.
void TurnTheYear(World& world);
// Leaves his club, for another or for none (0).
void Move(World& world, const Player& player, int club);
// A footballer of the same gifts and place on the pitch who plays for nobody.
int Successor(World& world, int dataId);
