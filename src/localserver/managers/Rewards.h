// What players are paid for something: money, boosts and items.
#pragma once

#include "MetaGame.h"
#include "calls/Calls.h"

// The game has a type of this name too, and one program may hold both.
inline namespace LocalWorld {
struct Prize {
    OrderedMap<QString, qint64> currencies;
    std::vector<QString> items = {};
};
}  // namespace LocalWorld

MetaGame::AvailableRewards Offer(const Prize& prize);
MetaGame::Reward Granted(const Prize& prize);  // what the player is told of it
MetaGame::Reward Give(World& world, const QString& user, const Prize& prize);
