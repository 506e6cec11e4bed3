// What the winner of a knock-out match is paid, by the game's server and in its words.
#pragma once

// The fewer rounds there are to go, the more one pays, so that no final is worth less than another. Clubs of higher
// divisions earn more; 1 is the highest.
constexpr int CupPrize(int roundsToGo, int division) { return 40'000 * (5 - roundsToGo) * (11 - division); }
