/*
 * Joins the league service and the game's state behind ILeagueRepository: what the service returns
 * is written to the league state, while fixtures go through their own mapper.
 */
#pragma once

#include "fixtures/FixtureDataMappers.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/LeagueService.h"
#include "leagues/LeagueState.h"

class LeagueRepository : public ILeagueRepository, public TaskOwner {
public:
    LeagueRepository(LeagueState& leagues, const FixtureState& fixtures, ILeagueService& service,
                     FixtureDataMapper& fixtureMapper)
        : leagues(leagues), fixtures(fixtures), service(service), fixtureMapper(fixtureMapper) {}

    Task<std::optional<Table>> GetLeagueStandings(int leagueId) override;
    Task<int> GetClubsLeaguePosition(int leagueID, QString clubID) override;
    /* The implementation ignores retrieveClubs, so both values lead to the same request. */
    Task<std::optional<std::vector<int>>> GetLeagueFixtures(int leagueId, bool retrieveClubs) override;
    Task<std::shared_ptr<CompetitionStatistics>> GetLeagueStats(int leagueId) override;

private:
    /* References, not owned: these four objects must outlive the repository and its running tasks. */
    LeagueState& leagues;
    const FixtureState& fixtures;
    ILeagueService& service;
    FixtureDataMapper& fixtureMapper;
};
