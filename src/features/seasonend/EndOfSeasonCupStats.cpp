/*
 * Binds each figure of a competition summary to a text, so that the view follows the summary
 * without another call.
 */
#include "EndOfSeasonCupStats.h"

#include "numbers.h"

void EndOfSeasonCupStatsViewModel::SetupStats(std::shared_ptr<const CompetitionSummary> summary) {
    const auto follow = [&](ShownValue<QString>& text, Reactive<int> CompetitionSummary::* figure) {
        // Captures by value, as the binding is evaluated again after SetupStats has returned.
        text.setBinding([summary, figure] { return QString::number(((*summary).*figure).Get()); });
    };
    follow(wins, &CompetitionSummary::GamesWon);
    follow(losses, &CompetitionSummary::GamesLost);
    follow(draws, &CompetitionSummary::GamesDrawn);
    follow(yellowCards, &CompetitionSummary::TotalYellowCards);
    follow(redCards, &CompetitionSummary::TotalRedCards);
    follow(goals, &CompetitionSummary::GoalsScored);
    follow(cleanSheets, &CompetitionSummary::CleanSheet);
    winPercentage.setBinding([summary] {
        const int played = summary->GamesPlayed;
        // 12 wins in 38 games give 31.58%. Without a game the result is 0, which avoids dividing
        // by zero.
        return FixedText(played >= 1 ? 100.0 * summary->GamesWon / played : 0, 2) + "%";
    });
}
