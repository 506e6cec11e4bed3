/*
 * Binds the season pass, streak and event leaderboard repositories to their interfaces in the
 * scope, so that users need only the interfaces.
 */
#include "progress/ProgressRepositories.h"

#include "progress/EventLeaderboardsRepository.h"
#include "progress/SeasonPassRepository.h"
#include "progress/StreaksRepository.h"
#include "scope.h"

void RegisterProgressRepositories(Scope& root) {
    root.Single<SeasonPassRepository, ISeasonPassRepository>();
    root.Single<StreaksRepository, IStreaksRepository>();
    root.Single<EventLeaderboardsRepository, IEventLeaderboardsRepository>();
}
