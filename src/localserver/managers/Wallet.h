// The players' money and boosts.
#pragma once

#include "MetaGame.h"
#include "calls/Calls.h"

void AddWallet(Calls& calls);

void OpenWallet(World& world, const QString& user);

// Cash goes into the club's books as well, under the line of the balance sheet that it belongs to: "facilities",
// "transfersIn", "prizeMoney". Both refuse nothing but a payment that the balance doesn't cover.
void Pay(World& world, const QString& user, const QString& currency, qint64 amount, const char* line = "");
void Earn(World& world, const QString& user, const QString& currency, qint64 amount,
          const char* line = "cashInjection");
