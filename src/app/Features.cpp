#include "Features.h"

#include "AdvertsFeature.h"
#include "CardsFeature.h"
#include "CommonFeature.h"
#include "FacilitiesFeature.h"
#include "FixturesFeature.h"
#include "MatchdayFeature.h"
#include "SquadFeature.h"
#include "TacticsFeature.h"
#include "UIRegistry.h"

void RegisterFeatures(Scope& root) {
    RegisterCommonModals(root);
    RegisterAdverts(root);
    RegisterCards(root);
    RegisterFixtures(root);
    RegisterMatchday(root);
    RegisterFacilities(root.Get<UIRegistry>());
    RegisterSquad(root);
    RegisterTactics(root);
}
