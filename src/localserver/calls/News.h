// The news of the clubs: kept for who asks, and told at once to who follows a club.
#pragma once

#include "calls/Calls.h"

void AddNews(Calls& calls);

enum class NewsCategory { PlayerSold = 101, PlayerBought = 102, NewManager = 103 };
// What the news is about stands in the metadata: clubId, playerId, transferValue, userId.
void TellNews(World& world, const QString& club, NewsCategory category, json::object metadata);
