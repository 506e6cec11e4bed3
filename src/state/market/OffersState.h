// What the buy-now list and the spotlight have in common: players at a fixed price, renewed together by the server.
#pragma once

#include "core/BaseState.h"
#include "fields.h"
#include "players/Player.h"

enum class BuyNowStatus { Unowned, Owned };
using SpotlightStatus = BuyNowStatus;

template <class Data>
class OffersState : public State<Data> {
public:
    using Listing = typename decltype(Data::Listings)::value_type;

    void ResetData() override { ResetListingsData(); }
    void ResetListingsData();
    void ClearListings() { this->data.Listings.Clear(); }

    // Marks a listing as bought. False when there is none with this id, or when it was bought before.
    bool BuyPlayer(const QString& listingID);
    Moment GetEndTime() const { return this->data.EndTime; }
    int GetListingsCount() const { return this->data.Listings.Count(); }
    Listing GetListingByID(const QString& listingId) const;
};
