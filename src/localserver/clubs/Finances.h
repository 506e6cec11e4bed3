// What the players' clubs earn and spend. The computer's clubs keep no books.
#pragma once

#include "season/Leagues.h"

void AddFinances(Calls& calls);

// Visitors, viewers and sponsors pay for a home match; the players are paid for every match.
void SettleMatch(World& world, const QString& manager, const Fixture& fixture, int club);
// For the places in a division's final table.
void AwardPrizes(World& world, const std::vector<int>& table);
