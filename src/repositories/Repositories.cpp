#include "Repositories.h"

#include "clubs/ClubActions.h"
#include "economy/EconomyRepositories.h"
#include "facilities/FacilitiesRepository.h"
#include "objectives/ObjectivesRepositories.h"
#include "progress/ProgressRepositories.h"
#include "scope.h"
#include "user/UserRepository.h"

void RegisterRepositories(Scope& root) {
    root.Single<ClubActions, IClubActions>();
    RegisterEconomyRepositories(root);
    root.Single<FacilitiesRepository, IFacilitiesRepository>();
    RegisterObjectivesRepositories(root);
    RegisterProgressRepositories(root);
    root.EntryPoint<UserRepository>();
}
