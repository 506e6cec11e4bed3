#include "Repositories.h"

#include "clubs/ClubActions.h"
#include "economy/EconomyRepositories.h"
#include "facilities/FacilitiesRepository.h"
#include "objectives/ObjectivesRepositories.h"
#include "players/PlayerRepositories.h"
#include "progress/ProgressRepositories.h"
#include "scope.h"
#include "training/TrainingRepositories.h"
#include "user/UserRepository.h"

void RegisterRepositories(Scope& root) {
    root.Single<ClubActions, IClubActions>();
    RegisterEconomyRepositories(root);
    root.Single<FacilitiesRepository, IFacilitiesRepository>();
    RegisterObjectivesRepositories(root);
    RegisterPlayerRepositories(root);
    RegisterProgressRepositories(root);
    RegisterTrainingRepositories(root);
    root.EntryPoint<UserRepository>();
}
