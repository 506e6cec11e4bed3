// Players at a fixed price, renewed together from time to time.
#pragma once

#include "task.h"

#include <QString>
#include <memory>
#include <optional>
#include <vector>

struct BuyNowListing;
struct Player;

class IBuyNowRepository {
public:
    using Listings = std::vector<std::shared_ptr<BuyNowListing>>;

    virtual ~IBuyNowRepository() = default;
    // The new player of the squad, or nothing. Both prices are due. Who can't pay is offered more money first.
    virtual Task<std::shared_ptr<Player>> BuyPlayer(QString listingID, int creditsCost, int cashCost) = 0;
    virtual std::shared_ptr<BuyNowListing> GetListingByID(const QString& listingID) = 0;
    virtual Listings GetListingsByClubID(const QString& clubID) = 0;  // the same for every club
    // Nothing after a failure, which leaves the list as it was.
    virtual Task<std::optional<Listings>> GetPlayers(QString clubId) = 0;
    // The server draws a new list. A failure passes on.
    virtual Task<Listings> ResetBuyNow() = 0;
};
