/*
 * Registers the repositories for fixtures, leagues, cups, the game world and matches in the given
 * scope, together with the mappers and the event queue. Most are registered under their
 * interfaces, and the match repository under two of them.
 */
#include "gameworld/SeasonRepositories.h"

#include "fixtures/FixtureRepository.h"
#include "gameworld/GameWorldRepository.h"
#include "leagues/LeagueRepository.h"
#include "leagues/TournamentRepository.h"
#include "match/MatchRepository.h"
#include "scope.h"

void RegisterSeasonRepositories(Scope& root) {
    root.Single<FixtureDataMapper>();
    root.Single<MatchReportDataMapper>();
    root.Single<FixtureRepository, IFixtureRepository>();
    root.Single<LeagueRepository, ILeagueRepository>();
    root.Single<TournamentRepository, ITournamentRepository>();
    root.Single<GameWorldRepository, IGameWorldRepository>();
    root.Single<MatchEventQueue>();
    root.Single<MatchRepository::Neighbours>();
    root.Single<MatchRepository, IMatchRepository, IMatchActions>();
}
