/*
 * Implements the fixed-price lists: first the lookup, buying and resetting they share, then how
 * the buy-now list and the spotlight are filled. New listings are appended to the old ones, so a
 * caller who wants to replace a list calls ClearListings first.
 */
#include "core/lists.h"
#include "log.h"
#include "market/BuyNowState.h"
#include "market/SpotlightState.h"
#include "numbers.h"
#include "random.h"

template <class Data>
void OffersState<Data>::ResetListingsData() {
    ClearListings();
    this->data.EndTime = noMoment;
}

template <class Data>
bool OffersState<Data>::BuyPlayer(const QString& listingID) {
    if (listingID.isEmpty()) {
        EngineLog.Info("Listing ID is invalid");
        return false;
    }
    const auto listing = GetListingByID(listingID);
    if (!listing) {
        EngineLog.Info("Listing is null");
        return false;
    }
    if (listing->Status == BuyNowStatus::Owned) return false;
    // The listing is shared with the list, so the change shows there, and the check above makes a
    // second purchase return false.
    listing->Status = BuyNowStatus::Owned;
    return true;
}

template <class Data>
typename OffersState<Data>::Listing OffersState<Data>::GetListingByID(const QString& listingId) const {
    return lists::FirstWith(this->data.Listings, &Listing::element_type::ListingID, listingId);
}

// The template's bodies stand in this file, so another kind of offers needs its own line here, or
// calls to them won't link.
template class OffersState<BuyNowStateData>;
template class OffersState<SpotlightStateData>;

// What the sample listings of both lists have in common.
template <class Listing>
static std::vector<std::shared_ptr<Listing>> FakeListings(const std::vector<std::shared_ptr<Player>>& players,
                                                          bool owned) {
    std::vector<std::shared_ptr<Listing>> listings;
    for (const auto& player : players) {
        const auto listing = std::make_shared<Listing>();
        // All samples get the same id, so a lookup by it can't tell them apart.
        listing->ListingID = QString("1");
        // The price in credits is a thousandth of the value: a player worth 2,500,000 costs 2,500.
        listing->PremiumCurrencyPrice = static_cast<qint64>(RoundHalfEven(static_cast<float>(player->Value) * 0.001f));
        listing->Status = owned ? BuyNowStatus::Owned : BuyNowStatus::Unowned;
        listings.push_back(listing);
    }
    EngineLog.Info(QString("%1 fake listings created.").arg(listings.size()));
    return listings;
}

void BuyNowState::SetListings(Moment endTime, const std::vector<std::shared_ptr<BuyNowListing>>& listings) {
    data.EndTime = endTime;
    data.Listings.Edit([&](auto& list) { list.insert(list.end(), listings.begin(), listings.end()); });
}

void BuyNowState::PopulateStateWithFakeData(const std::vector<std::shared_ptr<Player>>& playersToFake, bool markAsOwned,
                                            Moment now) {
    const auto listings = FakeListings<BuyNowListing>(playersToFake, markAsOwned);
    // FakeListings makes one listing for each player in the same order, so one index fits both.
    // The cash price is the full value.
    for (std::size_t i = 0; i < listings.size(); ++i) listings[i]->FreeCurrencyPrice = playersToFake[i]->Value.Get();
    SetListings(now + std::chrono::hours(1), listings);
}

void SpotlightState::SetListings(Moment endTime, const std::vector<std::shared_ptr<SpotlightListing>>& listings) {
    data.EndTime = endTime;
    data.Listings.AddRange(listings);
}

void SpotlightState::PopulateStateWithFakeData(const std::vector<std::shared_ptr<Player>>& playersToFake,
                                               bool markAsOwned, Moment now) {
    const auto listings = FakeListings<SpotlightListing>(playersToFake, markAsOwned);
    for (std::size_t i = 0; i < listings.size(); ++i) {
        // Written into the caller's own player objects, which the listings then share.
        playersToFake[i]->PlayerInstanceId = static_cast<int>(qHash(NewId()));
        listings[i]->Player = playersToFake[i];
    }
    SetListings(now + std::chrono::hours(1), listings);
}
