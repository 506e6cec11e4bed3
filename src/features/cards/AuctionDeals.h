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

    // Where the manager tapped. All but a bid close the profile.
    enum class Place { Profile, Table };

    // Each does nothing while another deal about the same auction is on its way.
    void Bid(Listing listing) { Run(&AuctionDeals::SendBid, std::move(listing), Place::Table).Detach(); }
    void Claim(Listing listing, Place place) { Run(&AuctionDeals::SendClaim, std::move(listing), place).Detach(); }
    void Relist(Listing listing, Place place) { Run(&AuctionDeals::SendRelisting, std::move(listing), place).Detach(); }
    void Cancel(Listing listing, Place place) { Run(&AuctionDeals::SendCancel, std::move(listing), place).Detach(); }

    // Read in a binding, it follows.
    bool IsBusy(const AuctionListing& listing) const;

private:
    Task<> Run(Task<> (AuctionDeals::*deal)(Listing, Place), Listing listing, Place place);
    Task<> SendBid(Listing listing, Place place);
    Task<> SendClaim(Listing listing, Place place);
    Task<> SendRelisting(Listing listing, Place place);
    Task<> SendCancel(Listing listing, Place place);

    IAuctionsRepository& auctions;
    const UserState& user;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    std::set<QString> underWay;  // by the auction's id
    Watched changes;
};
