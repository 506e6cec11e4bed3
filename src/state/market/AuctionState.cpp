/*
 * Answers questions about auctions from one map of listings. The lists are no containers of their
 * own: a listing belongs to one through its AuctionListID, and the three counters are worked out
 * from that, so they are stale after a change until UpdateAuctionsCount runs.
 */
#include "market/AuctionState.h"

#include "helpers/HelperNumbers.h"

int AuctionListing::PlayerId() const { return HelperFloats::ToInt(RewardPlayerInstanceId); }

bool AuctionListing::IsUserHighestBidder(const QString& userId) const {
    // Empty while nobody has bid, and then the answer is false for every user.
    const auto highest = CurrentBid.Get();
    return highest && highest->UserId.Get() == userId;
}

void AuctionState::ResetData() {
    data.AllAuctions.Clear();
    data.FollowedIds.clear();
    // Comes after the clearing, so that the counters fall to zero.
    UpdateAuctionsCount();
}

void AuctionState::UpdateAuctionsCount() {
    const auto count = [this](const char* listId) { return static_cast<int>(OfList(listId).size()); };
    data.ActiveCount = count(ACTIVE);
    data.CreatedCount = count(CREATED);
    data.BidCount = count(BID);
}

std::shared_ptr<AuctionListing> AuctionState::GetListingByID(const QString& id) const {
    const auto* listing = data.AllAuctions.Find(id);
    return listing ? *listing : nullptr;
}

std::shared_ptr<AuctionListing> AuctionState::GetListingsByPlayerId(qint64 playerId) const {
    // Instance ids are doubles here, so a difference below 0.1 counts as equal.
    for (const auto& [id, listing] : data.AllAuctions)
        if (std::abs(listing->RewardPlayerInstanceId - static_cast<double>(playerId)) < 0.1f) return listing;
    return nullptr;
}

int AuctionState::CountClaimable() const {
    return static_cast<int>(
        std::ranges::count_if(data.AllAuctions, [](const auto& entry) { return entry.second->CanClaim.Get(); }));
}

AuctionState::Listings AuctionState::OfList(const char* listId) const {
    Listings found;
    for (const auto& [id, listing] : data.AllAuctions)
        if (listing->AuctionListID.Get() == listId) found.push_back(listing);
    return found;
}
