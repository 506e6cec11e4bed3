/*
 * Writes auctions from two sources into the listing with the same id: whole auctions through
 * Populate, which may create the listing, and streamed bids through Apply, which changes a known
 * one. Both make their bid records with MakeBid and skip those already in the history. Populate
 * ignores an answer older than what the listing holds, while Apply reads the whole message before
 * it writes. Both also work out whether the player may bid, claim or cancel.
 */
#include "market/AuctionsDataMapper.h"

#include "log.h"

// toLongLong gives 0 on failure, for example for empty text or "12.5", and the flag tells that
// apart from a real 0.
static qint64 Number(const QString& text) {
    bool isNumber = false;
    const qint64 number = text.toLongLong(&isNumber);
    if (!isNumber) throw std::runtime_error("an auction has no number but \"" + text.toStdString() + "\"");
    return number;
}

// -1 marks a currency that the server didn't name: {"credits": "500"} gives 500 for credits and -1
// for cash. AuctionsRepository::PriceOf relies on the sign.
static qint64 Amount(const OrderedMap<QString, QString>& currencies, const char* currency) {
    const auto* amount = currencies.Find(currency);
    return amount ? Number(*amount) : -1;
}

static std::shared_ptr<Bid> MakeBid(const QString& user, const OrderedMap<QString, QString>& amount, qint64 seconds) {
    auto bid = std::make_shared<Bid>();
    bid->UserId = user;
    bid->BidAmountCash = Amount(amount, "cash");
    bid->BidAmountCredits = Amount(amount, "credits");
    bid->CreateTime = FromUnixSeconds(seconds);
    return bid;
}
static std::shared_ptr<Bid> MakeBid(const MetaGame::Bid& from) {
    return MakeBid(from.UserId, from.Amount.Currencies, from.CreateTimeSec);
}

// The same bid reaches the game in lists, in replies and over the stream.
static bool Has(const std::vector<std::shared_ptr<Bid>>& history, const Bid& bid) {
    // Two bids are the same if these four values agree. Pointers can't tell, since MakeBid creates
    // a new object for every call.
    const auto key = [](const Bid& of) {
        return std::tuple(of.CreateTime.Get(), of.BidAmountCash.Get(), of.BidAmountCredits.Get(), of.UserId.Get());
    };
    return std::ranges::any_of(history, [&](const auto& known) { return key(*known) == key(bid); });
}

std::shared_ptr<AuctionListing> AuctionsDataMapper::Populate(const MetaGame::Auction& auction,
                                                             const QString& auctionListId) {
    // Checked before anything is written, and front() below needs at least one item.
    if (auction.Reward.Items.empty()) return nullptr;
    auto listing = state.GetListingByID(auction.Id);
    const bool isNew = !listing;
    if (isNew) {
        if (auctionListId.isEmpty()) {
            Log.Error("Auction list ID is required when creating a new auction listing");
            return nullptr;
        }
        listing = std::make_shared<AuctionListing>();
    }
    // A list that was on its way while somebody bid tells nothing new.
    const std::pair told(auction.CurrentTimeSec, int(auction.BidHistory.size()));
    if (told < std::pair(listing->CurrentTimeSec.Get(), listing->BidHistory.Count())) return listing;
    const QString userId = user.GetUserId();
    // One bid of the player anywhere in the history moves the listing to his bids, whichever list
    // the caller named.
    const bool hasBid = std::ranges::count(auction.BidHistory, userId, &MetaGame::Bid::UserId) > 0;
    listing->AuctionListID = hasBid ? QString(AuctionState::BID) : auctionListId;
    listing->ListingID = auction.Id;
    listing->UserId = auction.UserId;
    const auto& reward = auction.Reward.Items.front();
    listing->RewardItemId = reward.Id;
    if (const auto* player = reward.NumericProperties.Find("playerInstanceId"))
        listing->RewardPlayerInstanceId = *player;
    if (auction.Fee) listing->FeePercentage = static_cast<float>(auction.Fee->Percentage);
    listing->Version = auction.Version;
    listing->CurrentBid = auction.Bid ? MakeBid(*auction.Bid) : nullptr;  // who bid for a player who has left has none
    // Bids that this answer lacks stay in the history, and those known already aren't added again.
    const auto known = listing->BidHistory.list();
    for (const auto& from : auction.BidHistory)
        if (const auto bid = MakeBid(from); !Has(known, *bid)) listing->BidHistory.Add(bid);
    listing->NextBidAmountCredits = Amount(auction.BidNext.Currencies, "credits");
    listing->NextBidAmountCash = Amount(auction.BidNext.Currencies, "cash");

    listing->DurationSec = auction.DurationSec;
    listing->OriginalDurationSec = auction.OriginalDurationSec;
    listing->ExtensionAddedSec = auction.ExtensionAddedSec;
    listing->ExtensionThresholdSec = auction.ExtensionThresholdSec;
    listing->ExtensionSec = auction.ExtensionSec;
    listing->ExtensionMaxSec = auction.ExtensionMaxSec;
    listing->ExtensionRemainingSec = auction.ExtensionRemainingSec;
    listing->CreateTimeSec = auction.CreateTimeSec;
    listing->UpdateTimeSec = auction.UpdateTimeSec;
    listing->StartTimeSec = auction.StartTimeSec;
    listing->EndTimeSec = auction.EndTimeSec;
    listing->OriginalEndTimeSec = auction.OriginalEndTimeSec;
    listing->CancelTimeSec = auction.CancelTimeSec;
    listing->CurrentTimeSec = auction.CurrentTimeSec;
    listing->OwnerClaimSec = auction.OwnerClaimSec;
    listing->WinnerClaimSec = auction.WinnerClaimSec;
    listing->HasStarted = auction.HasStarted;
    listing->HasEnded = auction.HasEnded;

    // Asked down here because CurrentBid and the history are up to date by now.
    const bool isSeller = auction.UserId == userId, isHighest = listing->IsUserHighestBidder(userId);
    listing->CanBid = !isSeller && !isHighest && !auction.HasEnded;
    const qint64 claimed = isSeller ? auction.OwnerClaimSec : auction.WinnerClaimSec;
    // The highest bidder of an ended auction may claim while WinnerClaimSec is below 1, even where
    // the server's CanClaim is false.
    listing->CanClaim = auction.CanClaim || (isHighest && claimed < 1 && auction.HasEnded);
    listing->CanCancel = auction.CanCancel;
    // Added last, so a new listing enters the state already filled.
    if (isNew) state.GetData().AllAuctions.Add(auction.Id, listing);
    return listing;
}

void AuctionsDataMapper::Apply(const StreamType::StreamAuctionData& from) const {
    const auto listing = state.GetListingByID(from.Id);
    if (!listing) return;
    // From here to the first write, value() and Number throw on what is missing or isn't a number.
    // Keep the writes below them, or a bad message would leave the listing half changed.
    const auto& offered = from.Bid.value();
    const auto bid = MakeBid(offered.UserId, offered.Bid.value().Currencies.value(), Number(offered.CreateTimeSec));
    const auto& next = from.BidNext.value().Currencies.value();
    const qint64 nextCredits = Amount(next, "credits"), nextCash = Amount(next, "cash");
    const qint64 extension = Number(from.ExtensionRemainingSec), update = Number(from.UpdateTimeSec),
                 end = Number(from.EndTimeSec), current = Number(from.CurrentTimeSec);

    listing->Version = from.Version;
    listing->CurrentBid = bid;
    listing->NextBidAmountCredits = nextCredits;
    listing->NextBidAmountCash = nextCash;
    if (!Has(listing->BidHistory.list(), *bid)) listing->BidHistory.Add(bid);
    listing->ExtensionRemainingSec = extension;
    listing->UpdateTimeSec = update;
    listing->EndTimeSec = end;
    listing->CurrentTimeSec = current;
    // A bid has just come in, so the auction counts as running, with nothing to claim and no way
    // to cancel.
    listing->HasEnded = listing->CanCancel = listing->CanClaim = false;
    // Comes after CurrentBid and the history are set, since it depends on who leads now.
    // AuctionListID stays as it was.
    listing->CanBid = !listing->IsUserHighestBidder(user.GetUserId()) && !listing->IsUserSeller(user.GetUserId());
}
