// The auctions that concern the player: the own ones, those he bid on, and others that run.
#pragma once

#include "core/BaseState.h"
#include "market/AuctionListing.h"

struct AuctionStateData : BaseData {
    ReactiveSerialisableDictionary<QString, std::shared_ptr<AuctionListing>> AllAuctions;  // by listing id
    std::vector<QString> FollowedIds;                                                      // of listings
    Reactive<int> ActiveCount, CreatedCount, BidCount;                                     // for each list id

    FIELDS(Saving, AllAuctions, FollowedIds, ActiveCount, CreatedCount, BidCount)
};

class AuctionState : public State<AuctionStateData> {
public:
    using Listings = std::vector<std::shared_ptr<AuctionListing>>;

    // What AuctionListID may be.
    static constexpr const char* CREATED = "created";
    static constexpr const char* ACTIVE = "active";
    static constexpr const char* BID = "bid";

    void ResetData() override;

    // Counts all listings anew; to be called after each change of the map.
    void UpdateAuctionsCount();

    std::shared_ptr<AuctionListing> GetListingByID(const QString& id) const;
    // The first one that sells this player.
    std::shared_ptr<AuctionListing> GetListingsByPlayerId(qint64 playerId) const;
    Listings OfList(const char* listId) const;
    Listings GetCreatedAuctions() const { return OfList(CREATED); }
    Listings GetBidAuctions() const { return OfList(BID); }
    Listings GetActiveAuctions() const { return OfList(ACTIVE); }
    int CountClaimable() const;
};
