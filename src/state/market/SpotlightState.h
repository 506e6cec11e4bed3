// The featured players, sold for credits.
#pragma once

#include "market/OffersState.h"

struct SpotlightListing {
    Reactive<QString> ListingID;
    Reactive<int> CollectionID;
    Reactive<std::shared_ptr<::Player>> Player;
    Reactive<qint64> PremiumCurrencyPrice;
    Reactive<int> InceptionType;
    Reactive<SpotlightStatus> Status;

    FIELDS(ListingID, CollectionID, Player, PremiumCurrencyPrice, InceptionType, Status)
};

struct SpotlightStateData : BaseData {
    ReactiveCollection<std::shared_ptr<SpotlightListing>> Listings;
    Reactive<Moment> EndTime = noMoment;  // when the offer is renewed

    FIELDS(Saving, Listings, EndTime)
};

class SpotlightState : public OffersState<SpotlightStateData> {
public:
    void SetListings(Moment endTime, const std::vector<std::shared_ptr<SpotlightListing>>& listings);

    // Sample listings, on offer for an hour. Gives the players new instance ids.
    void PopulateStateWithFakeData(const std::vector<std::shared_ptr<Player>>& playersToFake, bool markAsOwned,
                                   Moment now);
};
