/*
 * Calls the registration function of each feature once, one after another, on the root scope that
 * the caller passes in. Some features get the whole scope, others just the UIRegistry that the
 * scope holds. Nothing is returned or kept here. A new feature needs both its include and its call
 * in RegisterFeatures.
 */
#include "Features.h"

#include "AdvertsFeature.h"
#include "CardsFeature.h"
#include "ClubProfileFeature.h"
#include "CommonFeature.h"
#include "CompetitionsFeature.h"
#include "ConsoleFeature.h"
#include "CupsFeature.h"
#include "DataPacksFeature.h"
#include "EventsFeature.h"
#include "FacilitiesFeature.h"
#include "FixturesFeature.h"
#include "FoundingFeature.h"
#include "HomeFeature.h"
#include "InboxFeature.h"
#include "LiveFeature.h"
#include "MarketFeature.h"
#include "MatchdayFeature.h"
#include "NewsFeature.h"
#include "ObjectivesFeature.h"
#include "ProfileFeature.h"
#include "RewardsFeature.h"
#include "SeasonEndFeature.h"
#include "SettingsFeature.h"
#include "ShopFeature.h"
#include "SigningsFeature.h"
#include "SponsorsFeature.h"
#include "SquadFeature.h"
#include "TacticsFeature.h"
#include "TrainingFeature.h"
#include "TutorialFeature.h"
#include "UIRegistry.h"

void RegisterFeatures(Scope& root) {
    RegisterCommonModals(root);
    RegisterAdverts(root);
    RegisterCards(root);
    // From here on the scope must be able to supply a UIRegistry. Features that are given only the
    // registry can't reach the rest of the scope through their argument; one that comes to need
    // more has to take root instead.
    RegisterClubProfile(root.Get<UIRegistry>());
    RegisterCups(root);
    RegisterCompetitions(root);
    RegisterConsole(root);
    RegisterDataPacks(root);
    RegisterEvents(root);
    RegisterFacilities(root.Get<UIRegistry>());
    RegisterFixtures(root);
    RegisterFounding(root);
    RegisterHome(root.Get<UIRegistry>());
    RegisterInbox(root.Get<UIRegistry>());
    RegisterLive(root);
    RegisterMarketScreens(root);
    RegisterMatchday(root);
    RegisterObjectives(root.Get<UIRegistry>());
    RegisterNews(root.Get<UIRegistry>());
    RegisterProfile(root);
    RegisterRewards(root.Get<UIRegistry>());
    RegisterSeasonEnd(root);
    RegisterSettings(root);
    RegisterShop(root);
    RegisterSponsors(root.Get<UIRegistry>());
    RegisterSignings(root);
    RegisterSquad(root);
    RegisterTactics(root);
    RegisterTraining(root);
    RegisterTutorial(root);
}
