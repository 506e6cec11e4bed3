#include "Features.h"

#include "AdvertsFeature.h"
#include "CardsFeature.h"
#include "ClubProfileFeature.h"
#include "CommonFeature.h"
#include "DataPacksFeature.h"
#include "FacilitiesFeature.h"
#include "FixturesFeature.h"
#include "FoundingFeature.h"
#include "HomeFeature.h"
#include "InboxFeature.h"
#include "LiveFeature.h"
#include "MatchdayFeature.h"
#include "NewsFeature.h"
#include "ProfileFeature.h"
#include "RewardsFeature.h"
#include "SettingsFeature.h"
#include "SquadFeature.h"
#include "TacticsFeature.h"
#include "TutorialFeature.h"
#include "UIRegistry.h"

void RegisterFeatures(Scope& root) {
    RegisterCommonModals(root);
    RegisterAdverts(root);
    RegisterCards(root);
    RegisterClubProfile(root.Get<UIRegistry>());
    RegisterDataPacks(root);
    RegisterFacilities(root.Get<UIRegistry>());
    RegisterFixtures(root);
    RegisterFounding(root);
    RegisterHome(root.Get<UIRegistry>());
    RegisterInbox(root.Get<UIRegistry>());
    RegisterLive(root);
    RegisterMatchday(root);
    RegisterNews(root.Get<UIRegistry>());
    RegisterProfile(root);
    RegisterRewards(root.Get<UIRegistry>());
    RegisterSettings(root);
    RegisterSquad(root);
    RegisterTactics(root);
    RegisterTutorial(root);
}
