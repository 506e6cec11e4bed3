/*
 * Copies the server's league rows into new state records, one for one and in the same order, and
 * turns the form text of a row into results.
 */
#include "leagues/CompetitionDataMappers.h"

FormResults ConvertStringToFormCollection(const QString& form) {
    using enum GWDConstants::FormResult;
    FormResults results;
    for (const QChar match : form.toUpper()) {
        // A character other than these four adds nothing: "wx-" becomes "WX-" and gives Win and
        // Unplayed.
        if (match == '-') results.Add(Unplayed);
        if (match == 'W') results.Add(Win);
        if (match == 'D') results.Add(Draw);
        if (match == 'L') results.Add(Loss);
    }
    return results;
}

std::vector<std::shared_ptr<LeagueStandingData>> LeagueStandingDataMapper::Populate(
    const std::vector<ServerTypes::LeagueStanding>& from) {
    std::vector<std::shared_ptr<LeagueStandingData>> table;
    for (const auto& standing : from) {
        const auto row = std::make_shared<LeagueStandingData>();
        row->ID = standing.Id;
        row->DivisionID = standing.Division;
        row->Name = QString("");
        row->ClubID = standing.Club.ClubId;
        row->Played = standing.gamesPlayed;
        row->Won = standing.gamesWon;
        row->Drawn = standing.gamesDrawn;
        row->Lost = standing.gamesLost;
        row->GoalsFor = standing.goalsScored;
        row->GoalsAgainst = standing.goalsConceded;
        row->Points = standing.points;
        row->Position = standing.position;
        row->Form = ConvertStringToFormCollection(standing.form);
        // The order of the answer is kept because GetClubsLeaguePosition counts rows to find a
        // club's place.
        table.push_back(row);
    }
    return table;
}
