/*
 * Counts results into standings and sorts them. Results are taken in the order given, so callers
 * pass them by kickoff to get the right form.
 */
#include "season/LeagueTables.h"

#include <algorithm>

static constexpr int formLength = 5;

void Standing::Count(int scoredNow, int concededNow) {
    scored += scoredNow;
    conceded += concededNow;
    const int difference = scoredNow - concededNow;
    ++(difference > 0 ? won : difference < 0 ? lost : drawn);
    // The oldest letter drops out on the left: "WWDLW" and a defeat give "WDLWL".
    form = (form + (difference > 0 ? 'W' : difference < 0 ? 'L' : 'D')).right(formLength);
}

Standing StandingOf(int club, const std::vector<Result>& results) {
    Standing standing{club};
    for (const auto& result : results) {
        if (result.home == club) standing.Count(result.homeGoals, result.awayGoals);
        if (result.away == club) standing.Count(result.awayGoals, result.homeGoals);
    }
    return standing;
}

std::vector<Standing> Rank(const std::vector<int>& clubs, const std::vector<Result>& results) {
    std::vector<Standing> table;
    for (const int club : clubs) table.push_back(StandingOf(club, results));
    // Points, then goal difference, then goals scored, all negated to put the highest first: 10:4
    // goals give -6 and come before 8:4 with -4.
    std::ranges::stable_sort(
        table, {}, [](const Standing& s) { return std::tuple(-s.Points(), s.conceded - s.scored, -s.scored); });
    return table;
}

QString FormText(const Standing& standing) { return standing.form.leftJustified(formLength, '-'); }
