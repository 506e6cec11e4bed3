#include "Repositories.h"

#include "clubs/ClubRepositories.h"
#include "datapacks/DataPackRepository.h"
#include "economy/EconomyRepositories.h"
#include "facilities/FacilitiesRepository.h"
#include "finances/FinancesRepository.h"
#include "gameworld/SeasonRepositories.h"
#include "inbox/InboxRepositories.h"
#include "market/MarketRepositories.h"
#include "objectives/ObjectivesRepositories.h"
#include "players/PlayerRepositories.h"
#include "progress/ProgressRepositories.h"
#include "scope.h"
#include "statistics/ClubStatsRepository.h"
#include "training/TrainingRepositories.h"
#include "user/UserRepository.h"

void RegisterRepositories(Scope& root) {
    RegisterClubRepositories(root);
    root.Single<ClubStatsRepository, IClubStatsRepository>();
    root.Single<DataPackRepository, IDataPackRepository>();
    RegisterEconomyRepositories(root);
    root.Single<FacilitiesRepository, IFacilitiesRepository>();
    root.Single<FinancesRepository, IFinancesRepository>();
    RegisterInboxRepositories(root);
    RegisterMarketRepositories(root);
    RegisterObjectivesRepositories(root);
    RegisterPlayerRepositories(root);
    RegisterProgressRepositories(root);
    RegisterSeasonRepositories(root);
    RegisterTrainingRepositories(root);
    root.EntryPoint<UserRepository, IUserRepository>();
}
