/*
 * Registers the market's classes with the scope: the repositories along with the interfaces they
 * implement, the event buffer and the signings under their own type alone.
 */
#include "market/MarketRepositories.h"

#include "Navigator.h"
#include "market/AuctionsRepository.h"
#include "market/BuyNowRepository.h"
#include "market/ScoutingRepository.h"
#include "market/SpotlightRepository.h"
#include "scope.h"

void RegisterMarketRepositories(Scope& root) {
    root.Single<EventBuffer>();
    root.Single<Signings>();
    root.Single<AuctionsRepository, IAuctionsRepository>();
    root.Single<BuyNowRepository, IBuyNowRepository>();
    root.Single<SpotlightRepository, ISpotlightRepository>();
    root.Single<ScoutingRepository, IScoutingRepository>();
}
