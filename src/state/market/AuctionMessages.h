// What the screens hear about auctions.
#pragma once

#include "market/AuctionListing.h"

// Comes after the bid has been written into its listing.
struct BidReceivedEvent {
    QString listingID;
};
struct ListingEndedEvent {
    QString listingID;
    int playerID = 0;
    std::shared_ptr<Bid> winningBid;
    QString userID;
};
struct AuctionChangedEvent {
    QString auctionID;
    bool anyListingActive = false;
};
struct AuctionPausedEvent {
    QString auctionID;
};
struct AuctionResumedEvent {
    QString auctionID;
};
struct AuctionStartedEvent {
    QString auctionID;
};
