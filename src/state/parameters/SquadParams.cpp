/*
 * Makes the record for a player's profile from a loaded player, a buy-now listing or an auction.
 */
#include "parameters/SquadParams.h"

#include "market/AuctionListing.h"
#include "players/Player.h"

// The player must not be null. His id is read from the member, since the argument has been moved
// from by then; this needs player declared before playerID.
PlayerProfileParams::PlayerProfileParams(std::shared_ptr<Player> profiled, UIConstants::TabViewID tabToSelect)
    : player(std::move(profiled)), playerID(player->PlayerInstanceId), tabToSelect(tabToSelect) {}

PlayerProfileParams PlayerProfileParams_BuyNow(const QString& listingID, int playerDataId, int inceptionType) {
    PlayerProfileParams params(0, UIConstants::TabViewID::PlayerProfile_Transfers);
    params.transfersMode = PlayerProfileParams::TransfersMode::BuyNow;
    params.buyNowListingID = listingID;
    params.playerDataId = playerDataId;
    params.inceptionType = inceptionType;
    return params;
}

PlayerProfileParams PlayerProfileParams_Auction(UIConstants::TabViewID tabToSelect,
                                                std::shared_ptr<AuctionListing> listing) {
    // The listing must not be null, and its player's id has to be read before the pointer is moved
    // on.
    PlayerProfileParams params(listing->PlayerId(), tabToSelect);
    params.transfersMode = PlayerProfileParams::TransfersMode::Auction;
    params.auctionsListing = std::move(listing);
    return params;
}
