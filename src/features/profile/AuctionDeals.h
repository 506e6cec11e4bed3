// What a manager does at an auction. It goes on when the page that asked for it is gone, and tells what didn't work.
#pragma once

#include "Navigator.h"
#include "analytics.h"
#include "localizer.h"
#include "market/AuctionListing.h"
#include "market/IAuctionsRepository.h"
#include "user/UserState.h"

class AuctionDeals : public TaskOwner {
    using Listing = std::shared_ptr<AuctionListing>;

public:
    AuctionDeals(IAuctionsRepository& auctions, const UserState& user, Navigator& navigator,
                 IAnalyticsHandler& analytics, ILocalizer& texts)
        : auctions(auctions), user(user), navigator(navigator), analytics(analytics), texts(texts) {}

    // Each does nothing while another is on its way. All but a bid close the profile in which they were tapped.
    void Bid(Listing listing) { Run(&AuctionDeals::SendBid, std::move(listing), false).Detach(); }
    void Claim(Listing listing) { Run(&AuctionDeals::SendClaim, std::move(listing)).Detach(); }  // him, or the money
    void Relist(Listing listing) { Run(&AuctionDeals::SendRelisting, std::move(listing)).Detach(); }
    void Cancel(Listing listing) { Run(&AuctionDeals::SendCancel, std::move(listing)).Detach(); }

    Reactive<bool> busy;

private:
    Task<> Run(Task<> (AuctionDeals::*deal)(Listing), Listing listing, bool leaves = true);
    Task<> SendBid(Listing listing);
    Task<> SendClaim(Listing listing);
    Task<> SendRelisting(Listing listing);
    Task<> SendCancel(Listing listing);

    IAuctionsRepository& auctions;
    const UserState& user;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
};
