#include "Features.h"

#include "AdvertsFeature.h"
#include "CardsFeature.h"
#include "ClubProfileFeature.h"
#include "CommonFeature.h"
#include "CompetitionsFeature.h"
#include "DataPacksFeature.h"
#include "EventsFeature.h"
#include "FacilitiesFeature.h"
#include "FixturesFeature.h"
#include "FoundingFeature.h"
#include "HomeFeature.h"
#include "LiveFeature.h"
#include "MarketFeature.h"
#include "MatchdayFeature.h"
#include "ProfileFeature.h"
#include "RewardsFeature.h"
#include "SeasonEndFeature.h"
#include "SettingsFeature.h"
#include "SquadFeature.h"
#include "TacticsFeature.h"
#include "TrainingFeature.h"
#include "UIRegistry.h"

void RegisterFeatures(Scope& root) {
    RegisterCommonModals(root);
    RegisterAdverts(root);
    RegisterCards(root);
    RegisterClubProfile(root.Get<UIRegistry>());
    RegisterCompetitions(root);
    RegisterDataPacks(root);
    RegisterEvents(root);
    RegisterFacilities(root.Get<UIRegistry>());
    RegisterFixtures(root);
    RegisterFounding(root);
    RegisterHome(root.Get<UIRegistry>());
    RegisterLive(root);
    RegisterMarketScreens(root);
    RegisterMatchday(root);
    RegisterProfile(root);
    RegisterRewards(root.Get<UIRegistry>());
    RegisterSeasonEnd(root);
    RegisterSettings(root);
    RegisterSquad(root);
    RegisterTactics(root);
    RegisterTraining(root);
}
