// Players for sale at fixed prices: the day's list, the stars of the spotlight, and whom the scouts have found. And the
// quick sale of one's own.
#pragma once

#include "clubs/Players.h"

void AddMarket(Calls& calls);

// The codes under which an inbox knows them.
enum class Transfer { Bought = 301, Sold = 302, QuicklySold = 303, NotSold = 304 };
// Tells the club's manager, and the news.
void Tell(World& world, int club, Transfer transfer, const Player& player, qint64 price);

// The caller's player, if the club can do without him; else a refusal.
Player Dispensable(Call& call, int id);

// Above this level hardly anybody is better: the best squads are offered whom one of this level would be.
inline constexpr float highestLevel = 89;
