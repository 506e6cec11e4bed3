/*
 * Loads league tables, fixtures and statistics from the service, has them mapped into records and
 * puts these into the league state before handing the result back. A std::exception ends inside
 * the three loading methods as an empty result, so callers check the value instead of catching.
 * GetClubsLeaguePosition answers from the state and asks for a table when the state has none.
 */
#include "leagues/LeagueRepository.h"

#include "leagues/CompetitionDataMappers.h"
#include "log.h"

Task<std::optional<ILeagueRepository::Table>> LeagueRepository::GetLeagueStandings(int leagueId) {
    try {
        const auto table = LeagueStandingDataMapper::Populate(co_await service.GetLeagueStandings(leagueId));
        // An empty table counts as a failure, and the one that the state holds stays in place.
        if (table.empty()) co_return std::nullopt;
        leagues.AddLeague(leagueId, table);
        co_return table;
    } catch (const std::exception&) {
        co_return std::nullopt;
    }
}

Task<int> LeagueRepository::GetClubsLeaguePosition(int leagueID, QString clubID) {
    const auto& known = leagues.GetData().Leagues;
    if (!known.ContainsKey(leagueID)) {
        Log.Debug(QString("League with ID %1 not found. Attempting download....").arg(leagueID));
        co_await GetLeagueStandings(leagueID);
    }
    // The server's order counts, whatever place a row names.
    const auto league = known[leagueID];
    const auto& table = league->LeagueStandings.list();
    const auto row =
        std::ranges::find_if(table, [&](const auto& standing) { return standing->ClubID.Get() == clubID; });
    // Distance from the top plus one: the third row lies 2 from begin() and gives 3.
    co_return row == table.end() ? -1 : static_cast<int>(row - table.begin()) + 1;
}

Task<std::optional<std::vector<int>>> LeagueRepository::GetLeagueFixtures(int leagueId, bool) {
    try {
        const auto loaded = co_await service.GetLeagueFixtures(leagueId);
        // Thrown to reach the handler below, so an empty answer is logged and gives nothing, like
        // a failed request.
        if (loaded.empty()) throw std::runtime_error("the league has no fixtures");
        std::vector<int> ids, all;
        for (const auto& fixture : loaded) ids.push_back(fixtureMapper.Populate(fixture)->ID);
        // Read after the mapping loop. ids, for the caller, holds what this answer brought; all
        // holds the League fixtures of the fixture state.
        for (const auto& fixture : fixtures.GetFixturesFromComp(GWDConstants::CompetitionType::League))
            all.push_back(fixture->ID);
        leagues.SetLeagueFixtures(leagueId, all);
        co_return ids;
    } catch (const std::exception& error) {
        Log.Error(QString("LeagueID: %1 - ").arg(leagueId) + error.what());
        co_return std::nullopt;
    }
}

Task<std::shared_ptr<CompetitionStatistics>> LeagueRepository::GetLeagueStats(int leagueId) {
    try {
        const auto stats = co_await service.GetLeagueStats(leagueId);
        if (!stats) co_return nullptr;
        const auto leaders = CompetitionStatsDataMapper::Populate(*stats);
        leagues.SetLeagueStatistics(leagueId, *leaders);
        co_return leaders;
    } catch (const std::exception&) {
        co_return nullptr;
    }
}
