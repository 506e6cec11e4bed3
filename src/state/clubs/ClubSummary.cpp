/*
 * Adds one figure up over the competitions that have a summary, and derives the win percentage
 * from two such totals.
 */
#include "clubs/ClubSummary.h"

int ClubSummary::Sum(Reactive<int> CompetitionSummary::* figure) const {
    int sum = 0;
    for (const auto& competition : {DomesticLeague.Get(), DomesticCup.Get(), ChampionsCup.Get()})
        if (competition) sum += (*competition).*figure;
    return sum;
}

float ClubSummary::OverallWinPercentage() const {
    const int played = Sum(&CompetitionSummary::GamesPlayed);
    // The cast comes before the division, so 3 wins in 4 games give 75 and not 0.
    return played == 0 ? 0 : static_cast<float>(OverallWins()) / static_cast<float>(played) * 100;
}
