#include "Repositories.h"

#include "clubs/ClubActions.h"
#include "economy/EconomyRepository.h"
#include "economy/Paying.h"
#include "facilities/FacilitiesRepository.h"
#include "objectives/ObjectivesRepository.h"
#include "scope.h"
#include "user/UserRepository.h"

void RegisterRepositories(Scope& root) {
    root.Single<ClubActions, IClubActions>();
    root.Single<PackOffers>();
    root.Single<EconomyRepository, IEconomyRepository>();
    root.Single<FacilitiesRepository, IFacilitiesRepository>();
    root.Single<ObjectivesRepository, IObjectivesRepository>();
    root.EntryPoint<UserRepository>();
}
