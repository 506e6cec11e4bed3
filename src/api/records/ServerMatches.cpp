/*
 * Works out figures from a match already held in memory: team totals added up from the players'
 * statistics, and the man of the match. CalculateExtraStats stores its totals in TeamStats, so it
 * has to run again after PlyStats change. GetMOMRating goes by the ismom flag, while GetMomPlayer
 * looks for ManOfTheMatchId in the two teams.
 */
#include "ServerMatches.h"

namespace ServerTypes {

void MatchOverview::CalculateExtraStats() {
    for (auto& team : TeamStats) {
        // The pointer to member chooses the column, and auto admits both float and int ones such
        // as card. Values of 2, 0 and 3 give 5; a team without players gives 0.
        const auto sum = [&](auto PlyStat::* value) {
            double total = 0;
            for (const auto& player : team.PlyStats) total += player.*value;
            return static_cast<float>(total);
        };
        team.PassAttempted = sum(&PlyStat::passattempt);
        team.PassSuccess = sum(&PlyStat::passsuccess);
        team.SaveAttempted = sum(&PlyStat::savesattempt);
        team.SaveSuccess = sum(&PlyStat::saves);
        team.TackleAttempted = sum(&PlyStat::tackleattempt);
        team.TackleSuccess = sum(&PlyStat::tacklesuccess);
        team.RedCards = sum(&PlyStat::twoyellows);
        team.YellowCards = sum(&PlyStat::card);
    }
}

float MatchOverview::GetMOMRating() const {
    const auto place = GetMOMTeamAndLineupIndex();
    // A result of 0 can also mean that no player is flagged.
    return place ? TeamStats[place->first].PlyStats[place->second].performance : 0;
}

std::optional<std::pair<int, int>> MatchOverview::GetMOMTeamAndLineupIndex() const {
    for (std::size_t team = 0; team < TeamStats.size(); ++team) {
        const auto& players = TeamStats[team].PlyStats;
        // The first player flagged with exactly 1 wins, and later flags are not looked at.
        for (std::size_t player = 0; player < players.size(); ++player)
            if (players[player].ismom == 1) return std::pair(static_cast<int>(team), static_cast<int>(player));
    }
    return std::nullopt;
}

const MatchPlayer* Match::GetMomPlayer() const {
    // Ids of 0 or less count as no man of the match; otherwise 0 would match a player whose Id was
    // left at its default.
    if (!MatchOverview || MatchOverview->ManOfTheMatchId <= 0) return nullptr;
    for (const auto* team : {&HomeTeam, &AwayTeam}) {
        if (!*team) continue;
        for (const auto& player : (*team)->players)
            if (player.Id == MatchOverview->ManOfTheMatchId) return &player;
    }
    return nullptr;
}

}  // namespace ServerTypes
