/*
 * Fills both pitches and the two club headings for one match. A preview takes the teams from each
 * club's previous match and shows no marks, while a report takes the teams of the match itself and
 * adds the players' performance. OnShow chooses the sources and Setup draws one side.
 */
#include "MatchLineupViewModel.h"

void MatchLineupViewModel::OnShow(const MatchLineupParams& params) {
    const auto& fixture = params.Fixture;
    const QString homeId = fixture->HomeID, awayId = fixture->AwayID;
    home.setBinding([this, homeId] { return on.looks.Club(homeId); });
    away.setBinding([this, awayId, homeId] { return on.looks.Guest(awayId, homeId); });
    const bool before = params.IsMatchPreview;
    const Match& match = *fixture->Match.Get();
    const auto overview = match.MatchOverview.Get();
    // Null means no marks: in a preview, without an overview, or when the list has no entry for
    // that side.
    const auto stats = [&](std::size_t side) {
        return !before && overview && overview->TeamStats.size() > side ? &overview->TeamStats[side] : nullptr;
    };
    Setup(homeTeam, *(before ? match.HomePreviousMatch : match.HomeTeam).Get(), stats(0));
    Setup(awayTeam, *(before ? match.AwayPreviousMatch : match.AwayTeam).Get(), stats(1));
}

void MatchLineupViewModel::Setup(PitchUIComponent& pitch, const MatchTeam& team, const ServerTypes::TeamStat* stats) {
    auto lineup = LineupOf(team);
    // Keeps indices 0 to SUBS_LINEUP_INDEX, that one included.
    if (lineup.size() > ClubData::SUBS_LINEUP_INDEX + 1) lineup.resize(ClubData::SUBS_LINEUP_INDEX + 1);
    std::vector<float> marks;
    if (stats)
        for (const auto& man : stats->PlyStats) marks.push_back(man.performance);
    pitch.additionalStats = settings.GetData().ShowPlayerStatsOnMatchReportPitch;
    pitch.RenderTeamWithMarks(team.Squad ? team.Squad->Formation.Get() : QString(), lineup, marks);
}
