// The transfer market on the wire: auctions, the buy-now list, the spotlight offer and scouting.
#pragma once

#include "fields.h"
#include "json.h"

namespace ServerTypes {

// Fields only pairs a wire key with a member and hands both to the visitor v, which decides what
// to do with them. One list therefore serves whatever visitor is passed in, and a member left off
// the list is not visited at all.
struct AuctionPlayer {
    int PlayerID = 0, Rating = 0;
    QString Forename, Surname;
    qint64 Position = 0;
    QString Nationality;
    template <class V> void Fields(V& v) {
        // Keys are told apart by their text: forname here and forename in Player are two different
        // keys.
        v("playerID", PlayerID), v("rating", Rating), v("forname", Forename, OmitNull), v("surname", Surname, OmitNull),
            v("position", Position), v("nationality", Nationality, OmitNull);
    }
};

// The same bid record serves twice: AuctionListing keeps a vector of them, AuctionNotification at
// most one.
struct AuctionBid {
    QString UserID;
    qint64 BidValue = 0, Timestamp = 0;
    template <class V> void Fields(V& v) {
        v("userID", UserID, OmitNull), v("bidValue", BidValue), v("timestamp", Timestamp);
    }
};

// Player is optional, so a listing without one can be told from a player whose numbers are all 0.
// CurrentBid and CurrentWinner are stored values of their own; adding to Bids does not change
// them.
struct AuctionListing {
    std::optional<AuctionPlayer> Player;
    qint64 StartTimeStamp = 0, ExpiryTimestamp = 0, StartingBid = 0, MinBidIncrement = 0;
    std::vector<AuctionBid> Bids;
    qint64 CurrentBid = 0;
    QString CurrentWinner, Seller;
    template <class V> void Fields(V& v) {
        v("player", Player, OmitNull), v("startTimeStamp", StartTimeStamp), v("expiryTimestamp", ExpiryTimestamp),
            v("startingBid", StartingBid), v("minBidIncrement", MinBidIncrement), v("bids", Bids, OmitNull),
            v("currentBid", CurrentBid), v("currentWinner", CurrentWinner, OmitNull), v("seller", Seller, OmitNull);
    }
};

// An empty Bid means that no bid came along, which differs from a bid whose BidValue is 0.
struct AuctionNotification {
    QString ListingID;
    std::optional<AuctionBid> Bid;
    template <class V> void Fields(V& v) { v("listingId", ListingID, OmitNull), v("bid", Bid, OmitNull); }
};

// Names the listing and the amount but neither bidder nor time, which AuctionBid does carry.
struct PlaceBidPayLoad {
    QString ListingID;
    qint64 BidValue = 0;
    template <class V> void Fields(V& v) { v("listingId", ListingID, OmitNull), v("bidValue", BidValue); }
};

struct ListPlayerPayload {
    QString TemplateId;  // how long the auction runs
    // StartingValue is an int and ends at 2147483647, while StartingBid in AuctionListing is 64
    // bits wide. Check the range before copying from one to the other.
    int PlayerId = 0, StartingValue = 0;
    template <class V> void Fields(V& v) {
        v("templateId", TemplateId), v("playerId", PlayerId), v("startingValue", StartingValue);
    }
};

// Credits and cash are two separate prices, and both start at 0. The item holds no listing id of
// its own, so keep it together with its key in BuyNowCollection.
struct BuyNowCollectionItem {
    qint64 PlayerDataId = 0, InceptionType = 0;
    bool Purchased = false;
    qint64 PurchasePriceCredits = 0, PurchasePriceCash = 0;
    QString Nationality;
    qint64 Position = 0, Rating = 0, Potential = 0, Age = 0, Value = 0;
    template <class V> void Fields(V& v) {
        v("playerDataId", PlayerDataId), v("inceptionType", InceptionType), v("purchased", Purchased),
            v("purchasePriceCredits", PurchasePriceCredits), v("purchasePriceCash", PurchasePriceCash),
            v("nationality", Nationality), v("position", Position), v("rating", Rating), v("potential", Potential),
            v("age", Age), v("value", Value);
    }
};

// FIELDS gets bare member names and no key strings, so treat a rename of listings or
// nextResetTimestamp as a change to the wire format.
struct BuyNowCollection {
    OrderedMap<QString, BuyNowCollectionItem> listings;
    qint64 nextResetTimestamp = 0;
    FIELDS(listings, nextResetTimestamp)
};

// Unlike a buy-now item this one brings the name and photo file with it, and has a price in
// credits but none in cash. Potential is a float here although rating is an int.
struct SpotlightCollectionItem {
    int playerDataId = 0;
    bool purchased = false;
    qint64 purchasePriceCredits = 0;
    QString forename, surname, nationality;
    int position = 0, rating = 0;
    qint64 value = 0;
    float potential = 0;
    int age = 0;
    QString photoFileName;
    int inceptionType = 0;
    FIELDS(playerDataId, purchased, purchasePriceCredits, forename, surname, nationality, position, rating, value,
           potential, age, photoFileName, inceptionType)
};

// Has the same shape as BuyNowCollection, but the item types are unrelated, so code for one does
// not accept the other.
struct SpotlightCollection {
    OrderedMap<QString, SpotlightCollectionItem> listings;
    qint64 nextResetTimestamp = 0;
    FIELDS(listings, nextResetTimestamp)
};

// The four bounds have no unset state: a MaxAge that the caller leaves alone is visited as 0. The
// two lists go under the singular keys nationality and position.
struct SendScoutsPayload {
    std::vector<QString> Nationalities;
    std::vector<int> Positions;
    qint64 MinAge = 0, MaxAge = 0, MinRating = 0, MaxRating = 0;
    template <class V> void Fields(V& v) {
        v("nationality", Nationalities, OmitNull), v("position", Positions, OmitNull), v("minAge", MinAge),
            v("maxAge", MaxAge), v("minRating", MinRating), v("maxRating", MaxRating);
    }
};

// Uses the same keys as BuyNowCollectionItem, but its numbers are int where that record has
// qint64, so copying from there to here can narrow a value.
struct ScoutingResult {
    int PlayerDataID = 0, InceptionType = 0;
    bool Purchased = false;
    int PurchasePriceCash = 0, PurchasePriceCredits = 0;
    QString Nationality;
    int Position = 0, Rating = 0, Potential = 0, Age = 0, Value = 0;
    template <class V> void Fields(V& v) {
        v("playerDataId", PlayerDataID), v("inceptionType", InceptionType), v("purchased", Purchased),
            v("purchasePriceCash", PurchasePriceCash), v("purchasePriceCredits", PurchasePriceCredits),
            v("nationality", Nationality, OmitNull), v("position", Position), v("rating", Rating),
            v("potential", Potential), v("age", Age), v("value", Value);
    }
};

// Two separate times are kept: one for the results and one for the cooldown. Their keys differ
// from the member names, so ResultsExpiryTime is found under resultsExpiryTimestamp.
struct ScoutingReport {
    OrderedMap<QString, ScoutingResult> Results;
    qint64 ResultsExpiryTime = 0, CoolDownExpiry = 0;
    template <class V> void Fields(V& v) {
        v("results", Results, OmitNull), v("resultsExpiryTimestamp", ResultsExpiryTime),
            v("cooldownExpiry", CoolDownExpiry);
    }
};

struct TransferNotification {
    int PlayerID = 0;
    QString Surname;
    qint64 Value = 0;
    template <class V> void Fields(V& v) {
        v("playerID", PlayerID), v("surname", Surname, OmitNull), v("value", Value);
    }
};

// These four add no members and inherit Fields, so their content is identical and the C++ type
// alone tells the events apart. A field added to TransferNotification appears in all four.
struct PlayerBoughtNotification : TransferNotification {};
struct AuctionSoldNotification : TransferNotification {};
struct QuickSellNotification : TransferNotification {};
struct AuctionNotSoldNotification : TransferNotification {};

}  // namespace ServerTypes
