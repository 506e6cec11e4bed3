// What a player was granted: amounts as texts, by the ids of items and currencies.
#pragma once

#include "fields.h"
#include "ordered_map.h"

struct Reward {
    OrderedMap<QString, QString> Items, Currencies;

    FIELDS(Items, Currencies)
};
