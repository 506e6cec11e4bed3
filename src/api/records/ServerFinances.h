// Money and the manager's career on the wire.
#pragma once

#include "fields.h"
#include "json.h"

namespace ServerTypes {

// Plain records for a manager's career figures, a club's income and spending by day and by season,
// and the takings of one match. Totals, streaks and percentages are carried as values beside the
// figures they belong to; nothing here derives or checks them, so code that changes a part must
// also update its total.
struct ManagerStats {
    int wins = 0, draws = 0, losses = 0, numLeagueTitles = 0, numDomesticCups = 0, numChampionsCups = 0,
        goalsScored = 0, goalsConceded = 0, longestWinningStreak = 0, currentWinningStreak = 0, longestLosingStreak = 0,
        currentLosingStreak = 0, biggestWin = 0, biggestLoss = 0, highestAttendance = 0;
    float winPercentage = 0;
    int xp = 0;

    FIELDS(wins, draws, losses, numLeagueTitles, numDomesticCups, numChampionsCups, goalsScored, goalsConceded,
           longestWinningStreak, currentWinningStreak, longestLosingStreak, currentLosingStreak, biggestWin,
           biggestLoss, highestAttendance, winPercentage, xp)
};

struct Incomings {
    int transfersOut = 0, ticketSales = 0, sponsorship = 0, merchandise = 0, tvRevenue = 0, prizeMoney = 0,
        cashInjection = 0, hospitality = 0, total = 0;

    FIELDS(transfersOut, ticketSales, sponsorship, merchandise, tvRevenue, prizeMoney, cashInjection, hospitality,
           total)
};
struct Outgoings {
    int wages = 0, facilities = 0, transfersIn = 0, total = 0;

    FIELDS(wages, facilities, transfersIn, total)
};
struct BalanceSheet {
    std::optional<Incomings> income;
    std::optional<Outgoings> outgoings;
    // The spending goes under "outcome", not under the member's name.
    template <class V> void Fields(V& v) { v("income", income), v("outcome", outgoings); }
};
struct ClubFinances {
    // Either sheet can be missing by itself, and an empty optional differs from a sheet whose
    // totals are 0.
    std::optional<BalanceSheet> dailyBalanceSheet, seasonBalanceSheet;
    // 64 bits wide, because an int ends at 2147483647, which a Unix time in milliseconds far
    // exceeds.
    qint64 dailyResetTimeStamp = 0;
    QString Message;  // says why there are no sheets
    template <class V> void Fields(V& v) {
        // "Message" has a capital, unlike the keys beside it, and is the one entry marked
        // OmitNull.
        v("daily", dailyBalanceSheet), v("season", seasonBalanceSheet), v("dailyResetTimestamp", dailyResetTimeStamp),
            v("Message", Message, OmitNull);
    }
};

// What one match brought in.
struct MatchReportFinances {
    int ticketSales = 0, merchandise = 0, hospitality = 0, tvRevenue = 0, total = 0;

    FIELDS(ticketSales, merchandise, hospitality, tvRevenue, total)
};

}  // namespace ServerTypes
