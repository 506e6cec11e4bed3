// Writes the server's auctions, and the bids that it streams, into the state's listings.
#pragma once

#include "MetaGame.h"
#include "market/AuctionState.h"
#include "user/UserState.h"

class AuctionsDataMapper {
public:
    AuctionsDataMapper(AuctionState& state, const UserState& user) : state(state), user(user) {}

    // The listing now in the state, in this list or in that of the player's bids. None for an auction of nothing.
    std::shared_ptr<AuctionListing> Populate(const MetaGame::Auction& auction, const QString& auctionListId);
    // A bid of anybody's, for the listing that the state may hold. Fails, and changes nothing, where something is
    // missing.
    void Apply(const StreamType::StreamAuctionData& from) const;

private:
    AuctionState& state;
    const UserState& user;
};
