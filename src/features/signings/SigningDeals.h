// What a manager signs at a fixed price. It goes on when the page that asked for it is gone. The repositories tell by
// themselves why somebody didn't sign.
#pragma once

#include "FixedOffer.h"
#include "analytics.h"
#include "market/IBuyNowRepository.h"
#include "market/IScoutingRepository.h"
#include "market/ISpotlightRepository.h"

class SigningDeals : public TaskOwner {
public:
    SigningDeals(IBuyNowRepository& buyNow, ISpotlightRepository& spotlight, IScoutingRepository& scouting,
                 IAnalyticsHandler& analytics)
        : buyNow(buyNow), spotlight(spotlight), scouting(scouting), analytics(analytics) {}

    // Does nothing while he is being signed, and once he is.
    Task<> Buy(std::shared_ptr<FixedOffer> offer);

private:
    Task<bool> Send(const FixedOffer& offer);
    void Report(const FixedOffer& offer);

    IBuyNowRepository& buyNow;
    ISpotlightRepository& spotlight;
    IScoutingRepository& scouting;
    IAnalyticsHandler& analytics;
};
