/*
 * Lists the repositories and their helpers with the root scope, in one function that runs from top
 * to bottom without conditions. Each call names the concrete class first and then the interfaces
 * that it is listed under. The concrete types are named here, hence the long row of includes; the
 * header only forward-declares Scope, so callers needn't see them. A new repository needs its
 * include above and its own line below.
 */
#include "Repositories.h"

#include "clubs/ClubRepository.h"
#include "datapacks/DataPackRepository.h"
#include "economy/EconomyRepository.h"
#include "economy/InventoryRepository.h"
#include "facilities/FacilitiesRepository.h"
#include "finances/FinancesRepository.h"
#include "fixtures/FixtureRepository.h"
#include "gameworld/GameWorldRepository.h"
#include "inbox/AssistantManagerRepository.h"
#include "inbox/NewsFeedHandler.h"
#include "inbox/NewsFeedRepository.h"
#include "leagues/LeagueRepository.h"
#include "leagues/TournamentRepository.h"
#include "market/AuctionsRepository.h"
#include "market/BuyNowRepository.h"
#include "market/ScoutingRepository.h"
#include "market/SpotlightRepository.h"
#include "match/MatchRepository.h"
#include "objectives/ObjectivesRepository.h"
#include "players/PlayerRepository.h"
#include "progress/EventLeaderboardsRepository.h"
#include "progress/SeasonPassRepository.h"
#include "progress/StreaksRepository.h"
#include "scope.h"
#include "statistics/ClubStatsRepository.h"
#include "training/TrainingDrillsRepository.h"
#include "training/TrainingRepository.h"
#include "user/UserRepository.h"

void RegisterRepositories(Scope& root) {
    // The user repository is the one class listed through EntryPoint; the rest go through Single.
    root.EntryPoint<UserRepository, IUserRepository>();
    // Listed without an interface, so its concrete type is the only name given for it here, as
    // with the other helpers below.
    root.Single<SquadEdits>();
    // Both interfaces stand in one call, so they belong to a single listing of ClubRepository.
    // Splitting them over two calls would list the class twice.
    root.Single<ClubRepository, IClubRepository, IClubActions>();
    root.Single<ClubStatsRepository, IClubStatsRepository>();
    root.Single<PlayerRepository, IPlayerRepository>();
    root.Single<DataPackRepository, IDataPackRepository>();
    root.Single<TrainingRepository, ITrainingRepository>();
    root.Single<TrainingDrillsRepository, ITrainingDrillsRepository>();
    root.Single<FacilitiesRepository, IFacilitiesRepository>();

    root.Single<PackOffers>();
    root.Single<EconomyRepository, IEconomyRepository>();
    root.Single<InventoryRepository, IInventoryRepository>();
    root.Single<FinancesRepository, IFinancesRepository>();
    root.Single<EventBuffer>();
    root.Single<Signings>();
    // Neighbours and Channels are types nested in AuctionsRepository, listed in their own right
    // beside the class that declares them.
    root.Single<AuctionsRepository::Neighbours>();
    root.Single<AuctionsRepository::Channels>();
    root.Single<AuctionsRepository, IAuctionsRepository>();
    root.Single<BuyNowRepository, IBuyNowRepository>();
    root.Single<SpotlightRepository, ISpotlightRepository>();
    root.Single<ScoutingRepository, IScoutingRepository>();

    root.Single<FixtureDataMapper>();
    root.Single<MatchReportDataMapper>();
    root.Single<FixtureRepository, IFixtureRepository>();
    root.Single<LeagueRepository, ILeagueRepository>();
    root.Single<TournamentRepository, ITournamentRepository>();
    root.Single<GameWorldRepository, IGameWorldRepository>();
    root.Single<MatchEventQueue>();
    root.Single<MatchRepository::Neighbours>();
    // As with ClubRepository, one listing carries both the interface for the data and the one for
    // the actions.
    root.Single<MatchRepository, IMatchRepository, IMatchActions>();

    root.Single<ObjectivesRepository, IObjectivesRepository>();
    root.Single<SeasonPassRepository, ISeasonPassRepository>();
    root.Single<StreaksRepository, IStreaksRepository>();
    root.Single<EventLeaderboardsRepository, IEventLeaderboardsRepository>();
    root.Single<AssistantManagerMessageSO>();
    root.Single<AssistantManagerDataMapper>();
    root.Single<AssistantManagerRepository, IAssistantManagerRepository>();
    root.Single<NewsFeedItemDataMapper>();
    root.Single<NewsFeedRepository, INewsFeedRepository>();
    // No interface here: the handler is listed under its own class, next to the repository of the
    // same feed.
    root.Single<NewsFeedHandler>();
}
