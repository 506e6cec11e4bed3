/*
 * Declares the repository that loads cups and tells a club's round. It writes the tournament and
 * league states and reads the fixture state. The league state and the league repository are needed
 * because the groups of a cup are stored as leagues and their fixtures loaded like those of
 * leagues.
 */
#pragma once

#include "fixtures/FixtureState.h"
#include "fixtures/IFixtureRepository.h"
#include "leagues/GameWorldService.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"
#include "leagues/LeagueState.h"

class TournamentRepository : public ITournamentRepository, public TaskOwner {
public:
    TournamentRepository(TournamentState& tournaments, LeagueState& leagues, const FixtureState& fixtures,
                         IGameWorldService& service, IFixtureRepository& fixtureRepository,
                         ILeagueRepository& leagueRepository)
        : tournaments(tournaments),
          leagues(leagues),
          fixtures(fixtures),
          service(service),
          fixtureRepository(fixtureRepository),
          leagueRepository(leagueRepository) {}

    Task<> GetCupLadder(int cupID) override;
    Task<> GetChampionsCupLadder(int cupID, int knockoutID) override;
    Task<std::shared_ptr<TopChampionsCup>> GetTopChampsCup() override;
    Task<std::shared_ptr<CompetitionStatistics>> GetCupStats(int cupID) override;
    Task<std::shared_ptr<CompetitionStatistics>> GetChampionsCupStats(int championsCupId) override;

    TournamentState::Round GetClubRound(const QString& clubID, int tournamentID) override;
    QString GetClubCurrentRoundLocalizationString(const QString& clubID, int tournamentID) override;

private:
    /* Fills the groups of a cup record that isn't in the state yet. A std::exception on the way is
       logged and ends here. */
    Task<> LoadGroups(std::shared_ptr<Tournament> cup);
    /* Fills the rounds and stores the cup, so it must come last. Exceptions pass through to the
       caller. */
    Task<> AddWithLadder(std::shared_ptr<Tournament> cup, int ladderId);
    Task<std::shared_ptr<CompetitionStatistics>> StoreStats(
        int cupID, Task<std::optional<ServerTypes::CompetitionCupStats>> loading);

    /* None of these is owned, so they have to outlive the repository. */
    TournamentState& tournaments;
    LeagueState& leagues;
    /* Const because fixtures are just looked up here; loading them is left to the two repositories
       below. */
    const FixtureState& fixtures;
    IGameWorldService& service;
    IFixtureRepository& fixtureRepository;
    ILeagueRepository& leagueRepository;
};
