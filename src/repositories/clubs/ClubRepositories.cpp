/*
 * Registers the squad edits and the club repository, with its two interfaces, in the root scope.
 */
#include "clubs/ClubRepositories.h"

#include "clubs/ClubRepository.h"
#include "scope.h"

void RegisterClubRepositories(Scope& root) {
    root.Single<SquadEdits>();
    root.Single<ClubRepository, IClubRepository, IClubActions>();
}
