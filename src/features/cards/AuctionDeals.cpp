/*
 * Sends bids, claims, relistings and cancellations to the auctions repository and logs the last
 * three for analytics. All four go through Run, which marks the auction as under way, closes the
 * profile if the tap came from there, and turns an exception into a log line and a toast. The
 * marks in underWay keep a second deal off the same auction, and through changes they reach
 * bindings that read IsBusy.
 */
#include "AuctionDeals.h"

#include "log.h"
#include "one_at_a_time.h"

using Place = AuctionDeals::Place;

static EventParameters AboutPlayer(const AuctionListing& listing, const char* source) {
    // Without 'f' and 0 an id such as 1234567 would be written as 1.23457e+06.
    return {{"playerId", QString::number(listing.RewardPlayerInstanceId, 'f', 0)}, {"source", source}};
}
static const char* SourceOf(Place place) {
    return place == Place::Table ? "TransfersScreen-Table-TransfersStatusCell" : "PlayerProfile-TransfersTab";
}

bool AuctionDeals::IsBusy(const AuctionListing& listing) const {
    // underWay is a plain set, so a binding can't see it change by itself: Watch ties it to the
    // Changed calls in Run.
    changes.Watch();
    return underWay.contains(listing.ListingID);
}

void AuctionDeals::Bid(Listing listing) {
    const auto last = lastBids.find(listing->ListingID);
    // With the last bid at 10.0, a tap at 10.3 is dropped and one at 10.5 goes through. An auction
    // without a bid heard so far has no entry and isn't held back.
    if (last != lastBids.end() && loop.Time() - last->second < reaction) return;
    Run(&AuctionDeals::SendBid, std::move(listing), Place::Table).Detach();
}

Task<> AuctionDeals::Run(Task<> (AuctionDeals::*deal)(Listing, Place), Listing listing, Place place) {
    if (underWay.contains(listing->ListingID)) co_return;
    struct Told {  // around the entry, so that everybody hears when it is gone
        Watched& changes;
        ~Told() { changes.Changed(); }
    } const told{changes};
    // Nothing is awaited between the check and this entry, so two quick taps can't both pass.
    const Entered auction(underWay, listing->ListingID);
    changes.Changed();
    if (place == Place::Profile) navigator.CloseSpecificModal(UIConstants::ModalViewID::PlayerProfileModal);
    try {
        co_await (this->*deal)(listing, place);
    } catch (const std::exception& error) {
        Log.Error("The auction " + listing->ListingID + " stays as it was: " + error.what());
        navigator.Toast(texts.LocalizeAsync("player-profile-auction-refused"));
    }
}

// The repository says by itself why a bid didn't go through.
Task<> AuctionDeals::SendBid(Listing listing, Place) { return auctions.BidAsync(listing->ListingID); }

Task<> AuctionDeals::SendClaim(Listing listing, Place place) {
    const bool inTable = place == Place::Table;
    if (listing->IsUserSeller(user.GetUserId())) {
        // Read before the claim is awaited, since the listing may have changed when the answer
        // comes.
        const bool isSold = listing->HasBids();
        co_await auctions.ClaimCreatedAsync(listing->ListingID);
        auto event = AboutPlayer(*listing, SourceOf(place));
        if (inTable) {
            event.Set("status", isSold ? "sold" : "unsold");
        } else {
            event.Set("claimMoney", isSold ? "True" : "False");
            event.Set("claimPlayerBack", isSold ? "False" : "True");
        }
        analytics.LogEvent("auctionClaimCreated", "", event);
        co_return;
    }
    // Kept from before the claim too: the price logged below is that of the bid that won.
    const auto won = listing->CurrentBid.Get();
    co_await auctions.ClaimBidAsync(listing->ListingID);
    if (inTable) {
        analytics.LogEvent("auctionClaimBid", "", EventParameters{{"source", SourceOf(place)}});
        co_return;
    }
    analytics.LogEvent("auctionClaimBid", "", AboutPlayer(*listing, SourceOf(place)));
    analytics.LogEvent("signPlayer", "",
                       EventParameters{{"source", "Auction"},
                                       {"listing_id", listing->ListingID.Get()},
                                       {"goldValue", won ? std::max<qint64>(0, won->BidAmountCredits) : 0},
                                       {"cashValue", won ? std::max<qint64>(0, won->BidAmountCash) : 0},
                                       {"placement", SourceOf(place)}});
}

Task<> AuctionDeals::SendRelisting(Listing listing, Place place) {
    co_await auctions.RelistAsync(listing->ListingID);
    analytics.LogEvent("auctionCreated", "",
                       AboutPlayer(*listing, place == Place::Table ? "TransfersScreen-Table-Relist"
                                                                   : "PlayerProfile-TransfersTab-Relist"));
}

Task<> AuctionDeals::SendCancel(Listing listing, Place place) {
    co_await auctions.CancelAsync(listing->ListingID);
    analytics.LogEvent("auctionCancelled", "",
                       AboutPlayer(*listing, place == Place::Table ? "TransfersScreen-Table-Cancel" : SourceOf(place)));
}
