// What players are paid for something: money, boosts and items.
#pragma once

#include "Calls.h"
#include "MetaGame.h"

struct Prize {
    OrderedMap<QString, qint64> currencies;
    std::vector<QString> items = {};
};

MetaGame::AvailableRewards Offer(const Prize& prize);
MetaGame::Reward Give(World& world, const QString& user, const Prize& prize);
