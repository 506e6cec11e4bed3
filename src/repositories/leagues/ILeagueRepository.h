// League tables, and who leads them.
#pragma once

#include "task.h"

#include <QString>
#include <optional>

struct CompetitionStatistics;
struct LeagueStandingData;

// Each load replaces what the game knew of that league.
class ILeagueRepository {
public:
    using Table = std::vector<std::shared_ptr<LeagueStandingData>>;

    virtual ~ILeagueRepository() = default;
    virtual Task<std::optional<Table>> GetLeagueStandings(int leagueId) = 0;  // nothing after a failure
    // The place in the table, from 1; -1 for a club that isn't in it. Loads a table that the game doesn't know yet.
    virtual Task<int> GetClubsLeaguePosition(int leagueID, QString clubID) = 0;
    // Their ids, or nothing after a failure.
    virtual Task<std::optional<std::vector<int>>> GetLeagueFixtures(int leagueId, bool retrieveClubs) = 0;
    virtual Task<std::shared_ptr<CompetitionStatistics>> GetLeagueStats(int leagueId) = 0;  // nothing after a failure
};
