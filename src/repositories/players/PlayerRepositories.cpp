/*
 * Binds PlayerRepository to the IPlayerRepository interface in the given scope.
 */
#include "players/PlayerRepositories.h"

#include "players/PlayerRepository.h"
#include "scope.h"

void RegisterPlayerRepositories(Scope& root) { root.Single<PlayerRepository, IPlayerRepository>(); }
