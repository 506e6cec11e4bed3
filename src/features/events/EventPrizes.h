// What events pay, as stamps with their names or amounts.
#pragma once

#include "helpers/MonetaryFormatter.h"
#include "progress/EventLeaderboardsState.h"

#include <QVariantList>

// Each kind that the event pays: icon and name.
QVariantList PrizeKinds(const EventLeaderboard& board, ILocalizer& texts);

// Each kind: icon and amount. Of a place in a table, a kind that only other places get leaves its room free.
QVariantList PrizeAmounts(const AvailableRewards& rewards, const MonetaryFormatter& money);
int PrizeColumnCount(const EventLeaderboard& board);
QVariantList PrizeColumns(const AvailableRewards& rewards, const EventLeaderboard& board,
                          const MonetaryFormatter& money);
