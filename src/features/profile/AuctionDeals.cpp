/*
 * Sends a manager's bids, claims, relistings and cancellations to the auctions repository, one at
 * a time. They all pass through Run, which holds busy, closes the modal where asked, and turns a
 * failure into a log line and a toast. Except for a bid, the event for analytics follows the
 * request, so a failed one leaves no event.
 */
#include "AuctionDeals.h"

#include "log.h"
#include "one_at_a_time.h"

// With 'f' and no decimals the id is written in full; the default format would turn 12345678 into
// 1.23457e+07.
static EventParameters About(const AuctionListing& listing, const char* source = "PlayerProfile-TransfersTab") {
    return {{"playerId", QString::number(listing.RewardPlayerInstanceId, 'f', 0)}, {"source", source}};
}

Task<> AuctionDeals::Run(Task<> (AuctionDeals::*deal)(Listing), Listing listing, bool leaves) {
    if (busy) co_return;
    const Raised flag(busy);
    if (leaves) navigator.CloseTopModal();
    try {
        co_await (this->*deal)(listing);
    } catch (const Cancelled&) {
        // Cancelling isn't a refusal, so it is passed on without a log line or a toast.
        throw;
    } catch (const std::exception& error) {
        Log.Error("The auction " + listing->ListingID + " stays as it was: " + error.what());
        navigator.ShowModal(UIConstants::ModalViewID::ToastModal, texts.LocalizeAsync("player-profile-auction-refused"))
            .Detach();
    }
}

// The repository says by itself why a bid didn't go through.
Task<> AuctionDeals::SendBid(Listing listing) { return auctions.BidAsync(listing->ListingID); }

Task<> AuctionDeals::SendClaim(Listing listing) {
    if (listing->IsUserSeller(user.GetUserId())) {
        // Read before the request, because the listing may change while it is under way. With bids
        // the seller claims money, without them his player.
        const bool isSold = listing->HasBids();
        co_await auctions.ClaimCreatedAsync(listing->ListingID);
        auto event = About(*listing);
        event.Set("claimMoney", isSold ? "True" : "False");
        event.Set("claimPlayerBack", isSold ? "False" : "True");
        analytics.LogEvent("auctionClaimCreated", "", event);
        co_return;
    }
    // Also taken before the request; without a bid both values are logged as 0.
    const auto won = listing->CurrentBid.Get();
    co_await auctions.ClaimBidAsync(listing->ListingID);
    analytics.LogEvent("auctionClaimBid", "", About(*listing));
    analytics.LogEvent("signPlayer", "",
                       EventParameters{{"source", "Auction"},
                                       {"listing_id", listing->ListingID.Get()},
                                       {"goldValue", won ? won->BidAmountCredits.Get() : 0},
                                       {"cashValue", won ? won->BidAmountCash.Get() : 0},
                                       {"placement", "PlayerProfile-TransfersTab"}});
}

Task<> AuctionDeals::SendRelisting(Listing listing) {
    co_await auctions.RelistAsync(listing->ListingID);
    analytics.LogEvent("auctionCreated", "", About(*listing, "PlayerProfile-TransfersTab-Relist"));
}

Task<> AuctionDeals::SendCancel(Listing listing) {
    co_await auctions.CancelAsync(listing->ListingID);
    analytics.LogEvent("auctionCancelled", "", About(*listing));
}
