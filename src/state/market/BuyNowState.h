// Players at a fixed price in credits or cash.
#pragma once

#include "market/OffersState.h"

struct BuyNowListing {
    Reactive<QString> ListingID;
    Reactive<int> PlayerDataId;  // by which the data pack names and pictures him
    Reactive<int> InceptionType;
    Reactive<qint64> PremiumCurrencyPrice, FreeCurrencyPrice;  // credits, cash
    Reactive<BuyNowStatus> Status;
    Reactive<int> Age;
    Reactive<QString> Forename, Surname, CountryID;
    Reactive<int> Position;  // PlayerPosition flags
    Reactive<float> Rating;
    Reactive<int> Value;
    Reactive<float> PlayerPotential;
    Reactive<QString> PhotoFileName;

    FIELDS(ListingID, PlayerDataId, InceptionType, PremiumCurrencyPrice, FreeCurrencyPrice, Status, Age, Forename,
           Surname, CountryID, Position, Rating, Value, PlayerPotential, PhotoFileName)
};

struct BuyNowStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<BuyNowListing>> Listings;
    Reactive<Moment> EndTime = noMoment;  // when the list is renewed

    FIELDS(Saving, Listings, EndTime)
};

class BuyNowState : public OffersState<BuyNowStateData> {
public:
    // Appends without a word on the list's stream.
    void SetListings(Moment endTime, const std::vector<std::shared_ptr<BuyNowListing>>& listings);

    // Sample listings, on offer for an hour.
    void PopulateStateWithFakeData(const std::vector<std::shared_ptr<Player>>& playersToFake, bool markAsOwned,
                                   Moment now);
};
