/*
 * Holds the leagues by id, each with its standings, fixtures and statistics, and the prizes of the
 * divisions. Standings and fixtures may arrive in either order, as whichever comes first creates
 * the league and the other fills it in. Lookups go through Find and answer an unknown league with
 * null, -1 or an empty list. The rest makes sample data from random and fixed numbers.
 */
#include "leagues/LeagueState.h"

#include "core/lists.h"
#include "log.h"
#include "random.h"

void LeagueState::ResetData() {
    data.Leagues.Clear();
    data.divisionMetaData = DivisionMetaData();
}

// Null for an unknown id. The state keeps ownership, so don't hold the pointer across ResetData.
LeagueData* LeagueState::Find(int leagueId) const {
    const auto* league = data.Leagues.Find(leagueId);
    return league ? league->get() : nullptr;
}

void LeagueState::AddLeague(int leagueId, const std::vector<std::shared_ptr<LeagueStandingData>>& league) {
    if (!Find(leagueId)) data.Leagues.Add(leagueId, std::make_shared<LeagueData>());
    // Replaces the standings alone; fixtures and statistics that a known league already has are
    // kept.
    Find(leagueId)->LeagueStandings = ToReactiveSerialisableCollection(league);
}

void LeagueState::SetLeagueFixtures(int leagueId, const std::vector<int>& fixtureIds) {
    if (!Find(leagueId)) {
        EngineLog.Warn(QString("Can't set Fixture IDs for league id %1 as it doesn't exist in LeagueState, creating "
                               "empty league....")
                           .arg(leagueId));
        // A later AddLeague finds this empty league and adds the standings to it.
        data.Leagues.Add(leagueId, std::make_shared<LeagueData>());
    }
    Find(leagueId)->LeagueFixtures = ToReactiveSerialisableCollection(fixtureIds);
}

// Unlike fixtures, statistics don't create a league: for an unknown id they are logged and
// dropped.
void LeagueState::SetLeagueStatistics(int leagueId, const CompetitionStatistics& competitionStatistics) {
    if (auto* league = Find(leagueId))
        league->Statistics = competitionStatistics;
    else
        EngineLog.Error(QString("Can't set statistics for league id %1.").arg(leagueId));
}

// Null can mean two things, an unknown league or a club that isn't in its standings.
std::shared_ptr<LeagueStandingData> LeagueState::GetStanding(const QString& clubID, int leagueId) const {
    const auto* league = Find(leagueId);
    return league ? lists::FirstWith(league->LeagueStandings, &LeagueStandingData::ClubID, clubID) : nullptr;
}

int LeagueState::GetClubLeaguePosition(const QString& clubID, int leagueId) const {
    const auto row = GetStanding(clubID, leagueId);
    // The position is read from the row, not worked out from the order of the standings.
    return row ? row->Position.Get() : -1;
}

std::vector<int> LeagueState::GetLeagueFixtures(int leagueId) const {
    // Returns a copy. A league without fixtures also gives an empty list, but only an unknown one
    // is logged.
    if (const auto* league = Find(leagueId)) return league->LeagueFixtures.list();
    EngineLog.Info(QString("<color=yellow>LeagueStateData does not contain league id <b>%1</b></color>").arg(leagueId));
    return {};
}

void LeagueState::CreateSampleDivisions10() {
    // Built apart and stored at the end, so the state never holds a half-filled pyramid.
    DivisionMetaData pyramid;
    for (int number = 1; number <= 10; ++number) {
        const auto division = std::make_shared<Division>();
        division->Number = number;
        // Counts down to 0, so the largest prize is added first and the last one is worth nothing.
        // With 20 teams the first would get 19 * 19 = 361 premium, 36100 free and 19 boost.
        for (int behind = pyramid.Rewards.NumberOfTeams - 1; behind >= 0; --behind) {
            const auto prize = std::make_shared<Prize>();
            prize->PremiumCurrencyAmount = static_cast<float>(behind * behind);
            prize->FreeCurrencyAmount = static_cast<float>(behind * behind * 100);
            prize->BoostAmount = static_cast<float>(behind);
            division->Prizes.Add(prize);
        }
        pyramid.Divisions.Add(division);
    }
    data.divisionMetaData = pyramid;
}

void LeagueState::CreateRandomData20() {
    data.Leagues.Add(1, std::make_shared<LeagueData>());
    AddLeague(1, LeagueDataGenerator::CreateRandomLeague(20));
}

namespace LeagueDataGenerator {

static constexpr const char* soccerClubNames[] = {
    "Aldermoor Rovers",   "Brackwater United", "Cinderholm City", "Dunmarsh Town",      "Eastfallow Athletic",
    "Fernhaven United",   "Graywick Albion",   "Hollowmere FC",   "Ironbeck Wanderers", "Jasperton City",
    "Kestrel Vale",       "Lakenford Town",    "Mistral Bay",     "Northquay Rangers",  "Oakhollow FC",
    "Pellerin Harbour",   "Quarrydene United", "Ravensmoor Town", "Saltmere Athletic",  "Thornquay Rovers",
    "Umberfield City",    "Valewick Albion",   "Westering FC",    "Yarrowdale United",  "Zephyr Point",
    "Amberlock Town",     "Birchgate Rangers", "Copperhythe FC",  "Driftwood Athletic", "Emberley City",
    "Foxglove Wanderers",
};

std::vector<std::shared_ptr<LeagueStandingData>> CreateRandomLeague(int count) {
    std::vector<std::shared_ptr<LeagueStandingData>> league;
    for (int index = 0; index < count; ++index) league.push_back(CreateRandomLeagueEntry(index));
    return league;
}

// Each row is drawn by itself, so two rows can share a name; the ClubID tells them apart.
std::shared_ptr<LeagueStandingData> CreateRandomLeagueEntry(int index) {
    RandomSource random;
    const auto row = std::make_shared<LeagueStandingData>();
    row->ID = random.Int(1, 10000);
    row->DivisionID = 1;
    row->Name = QString(random.Pick(soccerClubNames));
    row->ClubID = NewId();
    row->Played = random.Int(32, 36);
    // Wins fall and losses rise by one with each index: 26 and 4 at index 0, 7 and 23 at index 19.
    // Above index 26 the wins would be negative, which limits the count for CreateRandomLeague.
    row->Won = 26 - index;
    row->Drawn = random.Int(4, 11);
    row->Lost = 4 + index;
    row->GoalsFor = 89 - index;
    // Lower rows concede more: at index 10 the draw lies between 10 and 20, which makes about 41
    // to 51 goals against 79 scored.
    row->GoalsAgainst = 31 + random.Int(index, 2 * index);
    // Set directly, not summed from wins and draws. It goes 82, 80, 78 and so on, which leaves the
    // rows already in order of points.
    row->Points = 82 - 2 * index;
    return row;
}

}  // namespace LeagueDataGenerator
