/*
 * Answers questions about the league of the user's club by looking them up anew in the states of
 * clubs, leagues and fixtures. No answer is kept here, so a binding that asks again gets what is
 * stored at that moment.
 */
#include "OwnLeague.h"

using GWDConstants::CompetitionType;

int OwnLeague::Id() const {
    const auto club = Club();
    return club ? club->competitions.DomesticLeague.LeagueID.Get() : 0;
}

int OwnLeague::Division() const {
    const auto club = Club();
    return club ? club->competitions.DomesticLeague.Division.Get() : 0;
}

// The list is a copy, but its rows are shared with the state.
std::vector<std::shared_ptr<LeagueStandingData>> OwnLeague::Table() const {
    const auto* league = leagues.GetData().Leagues.Find(Id());
    if (!league) return {};
    return (*league)->LeagueStandings.list();
}

std::shared_ptr<LeagueStandingData> OwnLeague::Standing() const { return leagues.GetStanding(user.GetUserId(), Id()); }

int OwnLeague::Matches() const {
    int matches = 0;
    if (const auto club = Club())
        for (const auto& [kickOff, id] : club->Fixtures) {
            const auto fixture = fixtures.GetFixtureByID(id);
            // Adds 1 for a known league match and 0 for one of another competition or one that
            // isn't loaded.
            matches += fixture && fixture->FixtureCompetitionType == CompetitionType::League;
        }
    // Without a single league match among the fixtures, the number that comes with the divisions'
    // rewards stands in.
    return matches ? matches : leagues.GetData().divisionMetaData.Rewards.NumberOfGames.Get();
}

QString OwnLeague::PlayedText() const {
    const auto own = Standing();
    if (!own) return {};
    return texts.LocalizeAsync("competition-overview-league-summary",
                               {{"playedGames", own->Played.Get()}, {"totalGames", Matches()}});
}

const DivisionMetaData& OwnLeague::Pyramid() {
    if (leagues.GetData().divisionMetaData.Divisions.IsEmpty()) leagues.CreateSampleDivisions10();
    return leagues.GetData().divisionMetaData;
}

std::function<bool()> OwnLeague::NextResult() const {
    const auto next = fixtures.GetNextFixtureInCompFromState(CompetitionType::League);
    // Keeps the id, not the fixture, so each call looks at what the state holds by then. The
    // function refers to this object and must not outlive it.
    return [this, id = next ? next->ID.Get() : 0] {
        const auto awaited = fixtures.GetFixtureByID(id);
        return awaited && awaited->HasFinished();
    };
}
