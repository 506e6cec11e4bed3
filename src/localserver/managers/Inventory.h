// Kits and badges: all that exist, and who owns which.
#pragma once

#include "MetaGame.h"
#include "calls/Calls.h"

void AddInventory(Calls& calls);

struct Cosmetic {
    QString id, name;
    QString icon;  // what is drawn: a badge's outline, pattern and charge, or a shirt's pattern
    QString first, second;
    int credits;  // the shop's price; 0 for those that everybody owns
    const char* Category() const { return id.startsWith("kit") ? "cosmetics_kits" : "cosmetics_badges"; }
};
const std::vector<Cosmetic>& Cosmetics();

void GrantItem(World& world, const QString& user, const QString& item);
void GrantStartItems(World& world, const QString& user);
bool Owns(World& world, const QString& user, const QString& item);
