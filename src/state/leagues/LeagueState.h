// The league tables, as the server ranks them, and what the divisions of the pyramid pay.
#pragma once

#include "clubs/CompetitionStatistics.h"
#include "clubs/Competitions.h"
#include "core/BaseState.h"
#include "fields.h"

struct LeagueStandingData {
    Reactive<int> ID, DivisionID;
    Reactive<QString> Name, ClubID;
    Reactive<int> Played, Won, Drawn, Lost, GoalsFor, GoalsAgainst, Points;
    Reactive<int> Position;  // 1 at the top
    FormResults Form;

    int GoalDifference() const { return GoalsFor - GoalsAgainst; }

    FIELDS(ID, DivisionID, Name, ClubID, Played, Won, Drawn, Lost, GoalsFor, GoalsAgainst, Points, Position, Form)
};

struct LeagueData {
    ReactiveSerialisableCollection<std::shared_ptr<LeagueStandingData>> LeagueStandings;
    CompetitionStatistics Statistics;
    ReactiveSerialisableCollection<int> LeagueFixtures;  // fixture ids

    FIELDS(LeagueStandings, Statistics, LeagueFixtures)
};

struct Prize {
    Reactive<float> PremiumCurrencyAmount, FreeCurrencyAmount, BoostAmount;

    FIELDS(PremiumCurrencyAmount, FreeCurrencyAmount, BoostAmount)
};

struct Division {
    Reactive<int> Number;                                           // 1 at the top
    ReactiveSerialisableCollection<std::shared_ptr<Prize>> Prizes;  // for each place, from the first

    FIELDS(Number, Prizes)
};

namespace LeagueRules {

struct Rewards {
    Reactive<int> PointsForWins = 3, PointsForDraw = 1, NumberOfTeams = 16, NumberOfGames = 15, TeamsPromoted = 3,
                  TeamsRelegated = 3;

    FIELDS(PointsForWins, PointsForDraw, NumberOfTeams, NumberOfGames, TeamsPromoted, TeamsRelegated)
};

}  // namespace LeagueRules

struct DivisionMetaData {
    ReactiveSerialisableCollection<std::shared_ptr<Division>> Divisions;
    LeagueRules::Rewards Rewards;

    FIELDS(Divisions, Rewards)
};

struct LeagueStateData : BaseData {
    ReactiveSerialisableDictionary<int, std::shared_ptr<LeagueData>> Leagues;  // by league id
    DivisionMetaData divisionMetaData;

    FIELDS(Saving, Leagues, divisionMetaData)
};

class LeagueState : public State<LeagueStateData> {
public:
    void ResetData() override;

    // A new table for the league, which is added if it is unknown.
    void AddLeague(int leagueId, const std::vector<std::shared_ptr<LeagueStandingData>>& league);
    void SetLeagueFixtures(int leagueId, const std::vector<int>& fixtureIds);
    void SetLeagueStatistics(int leagueId, const CompetitionStatistics& competitionStatistics);

    std::shared_ptr<LeagueStandingData> GetStanding(const QString& clubID, int leagueId) const;  // nothing outside it
    int GetClubLeaguePosition(const QString& clubID, int leagueId) const;  // -1 when it isn't in the table
    std::vector<int> GetLeagueFixtures(int leagueId) const;

    // Ten divisions that pay the square of the places behind a club.
    void CreateSampleDivisions10();
    // A sample table of 20 clubs, as league 1. Fails when there is one.
    void CreateRandomData20();

private:
    LeagueData* Find(int leagueId) const;
};

// Sample tables.
namespace LeagueDataGenerator {

std::vector<std::shared_ptr<LeagueStandingData>> CreateRandomLeague(int count);
// The row of a place, counted from 0; later places have fewer points.
std::shared_ptr<LeagueStandingData> CreateRandomLeagueEntry(int index);

}  // namespace LeagueDataGenerator
