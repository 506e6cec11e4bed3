// What a manager does at an auction. It goes on when the page that asked for it is gone, and tells what didn't work.
#pragma once

#include "Navigator.h"
#include "analytics.h"
#include "localizer.h"
#include "main_loop.h"
#include "market/AuctionMessages.h"
#include "market/IAuctionsRepository.h"
#include "user/UserState.h"

class AuctionDeals : public TaskOwner {
    using Listing = std::shared_ptr<AuctionListing>;

public:
    AuctionDeals(IAuctionsRepository& auctions, const UserState& user, Navigator& navigator,
                 IAnalyticsHandler& analytics, ILocalizer& texts, const Broker<BidReceivedEvent>& bidReceived,
                 MainLoop& loop)
        : auctions(auctions),
          user(user),
          navigator(navigator),
          analytics(analytics),
          texts(texts),
          loop(loop),
          hearing(bidReceived.Subscribe([this](const auto& event) { lastBids[event.listingID] = this->loop.Time(); })) {
    }

    // Nobody presses what has just changed under his finger, but what stood there before.
    static constexpr double reaction = 0.5;  // seconds

    // Where the manager tapped. All but a bid close the profile.
    enum class Place { Profile, Table };

    // Each does nothing while another deal about the same auction is on its way. Nor does a bid whose price has just
    // risen.
    void Bid(Listing listing);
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
    MainLoop& loop;
    std::set<QString> underWay;          // by the auction's id
    std::map<QString, double> lastBids;  // when each came
    Watched changes;
    Subscription hearing;
};
