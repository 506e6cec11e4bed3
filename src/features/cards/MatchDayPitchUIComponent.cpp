/*
 * Ties both sides of a live match to one pitch, or binds nothing when either formation is unknown.
 */
#include "MatchDayPitchUIComponent.h"

#include "FormationData.h"
#include "log.h"

void MatchDayPitchUIComponent::RenderTeams(const MatchTeamData& homeTeam, const MatchTeamData& awayTeam) {
    for (const auto* team : {&homeTeam, &awayTeam}) {
        if (!FormationData::GetFormationIdByName(team->squad.Formation)) return;
        // A lineup short of eleven is only logged: RenderLive shows its empty slots as nobody.
        if (team->squad.Lineup.Count() <= ClubData::STARTING_LINEUP_INDEX) Log.Error("Failed to render match");
    }
    homeClub.setBinding([this, id = homeTeam.clubUid] { return looks.Club(id); });
    awayClub.setBinding([this, id = awayTeam.clubUid, host = homeTeam.clubUid] { return looks.Guest(id, host); });
    home.RenderLive(homeTeam.squad);
    away.RenderLive(awayTeam.squad);
}
