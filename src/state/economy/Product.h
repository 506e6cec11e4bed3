// What the shop sells.
#pragma once

#include "fields.h"
#include "moment.h"
#include "reactive.h"

struct Currencies {
    QString id;  // the name of a CurrencyType
    qint64 amount = 0;
    qint64 amountWithoutDiscount = -1;  // -1 when the catalogue gives none

    bool operator==(const Currencies&) const = default;
    FIELDS(id, amount, amountWithoutDiscount)
};

struct Items {
    QString id;  // of an inventory item

    bool operator==(const Items&) const = default;
    FIELDS(id)
};

struct Cost {
    std::vector<Currencies> currencies;
    QString sku;  // at the phone's own store, empty for a price in the game's currencies

    bool operator==(const Cost&) const = default;
    FIELDS(currencies, sku)
};

struct Rewards {
    std::vector<Currencies> currencies;
    std::vector<Items> items;

    bool operator==(const Rewards&) const = default;
    FIELDS(currencies, items)
};

struct Product {
    Reactive<QString> id, name, description;
    Reactive<QString> category;  // decides the list in which the state keeps it
    Reactive<Cost> cost;
    Reactive<Rewards> reward;
    Reactive<QString> SpriteName;
    Reactive<bool> Consumable, Purchased;
    Reactive<Moment> EndDateTime = noMoment;
    Reactive<QString> LocalizedProductPrice, LocalizedProductPriceWithoutDiscount;
    Reactive<int> DiscountPercentage;  // above 0 for an offer
    Reactive<int> sortOrder;
    Reactive<QString> transNameKey, transDescKey;

    bool IsOffer() const { return DiscountPercentage > 0; }

    FIELDS(id, name, description, category, cost, reward, SpriteName, Consumable, Purchased, EndDateTime,
           LocalizedProductPrice, LocalizedProductPriceWithoutDiscount, DiscountPercentage, sortOrder, transNameKey,
           transDescKey)
};
