/*
 * Ties the services for the game server's features to their interfaces in one scope, so that other
 * code can ask for an interface without naming the class behind it. RegisterServices does nothing
 * but fill the scope it is given. What the services themselves need, such as IRPCService, has to
 * be entered elsewhere.
 */
#include "Services.h"

#include "ILiveOpsClient.h"
#include "application/ApplicationService.h"
#include "auctions/AuctionService.h"
#include "buynow/BuyNowService.h"
#include "economy/EconomyService.h"
#include "facilities/FacilitiesService.h"
#include "finances/FinancesService.h"
#include "inbox/AssistantManagerService.h"
#include "leaderboards/EventLeaderboardService.h"
#include "monetisation/MonetisationService.h"
#include "news/NewsFeedService.h"
#include "objectives/ObjectivesService.h"
#include "scope.h"
#include "scouting/ScoutingService.h"
#include "settings/FeatureSettings.h"
#include "spotlight/SpotlightService.h"
#include "statistics/ClubStatsService.h"
#include "streaks/StreaksService.h"
#include "training/TrainingDrillsService.h"
#include "training/TrainingService.h"
#include "user/UserService.h"

void RegisterServices(Scope& root) {
    // The one entry point among them. Its work doesn't wait for a caller: ApplicationService
    // subscribes to the application's pauses in its constructor, and may then reset the game
    // without anybody having asked for IApplicationService.
    root.EntryPoint<ApplicationService, IApplicationService>();
    root.Single<MonetisationService, IMonetisationService>();
    root.Single<UserService, IUserService>();
    root.Single<BuyNowService, IBuyNowService>();
    root.Single<SpotlightService, ISpotlightService>();
    root.Single<AuctionService, IAuctionService>();
    root.Single<ScoutingService, IScoutingService>();
    root.Single<EconomyService, IEconomyService>();
    root.Single<FacilitiesService, IFacilitiesService>();
    root.Single<TrainingService, ITrainingService>();
    root.Single<TrainingDrillsService, ITrainingDrillsService>();
    root.Single<ObjectivesService, IObjectivesService>();
    root.Single<EventLeaderboardService, IEventLeaderboardService>();
    root.Single<StreaksService, IStreaksService>();
    root.Single<FinancesService, IFinancesService>();
    root.Single<ClubStatsService, IClubStatsService>();
    root.Single<NewsFeedService, INewsFeedService>();
    root.Single<AssistantManagerService, IAssistantManagerService>();
}
