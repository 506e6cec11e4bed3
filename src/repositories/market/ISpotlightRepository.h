// The featured players, sold for credits.
#pragma once

#include "task.h"

#include <QString>
#include <memory>
#include <optional>
#include <vector>

struct Player;
struct SpotlightListing;

class ISpotlightRepository {
public:
    using Listings = std::vector<std::shared_ptr<SpotlightListing>>;

    virtual ~ISpotlightRepository() = default;
    // The new player of the squad, or nothing. Who can't pay is offered more credits first.
    virtual Task<std::shared_ptr<Player>> BuyPlayer(QString listingID, int creditCost) = 0;
    virtual std::shared_ptr<SpotlightListing> GetListingByID(const QString& listingID) = 0;
    virtual Listings GetListingsByClubID(const QString& clubID) = 0;  // the same for every club
    // Nothing after a failure, which leaves the offer as it was.
    virtual Task<std::optional<Listings>> GetPlayers(QString clubId) = 0;
    virtual Task<std::optional<Listings>> ResetPlayers() = 0;  // draws a new offer; for development
};
