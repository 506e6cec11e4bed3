// One auction of a player. Times are Unix seconds and durations seconds, by the server's clock.
#pragma once

#include "fields.h"
#include "moment.h"
#include "players/Player.h"
#include "reactive_list.h"

struct Bid {
    Reactive<QString> UserId;
    Reactive<qint64> BidAmountCash = -1, BidAmountCredits = -1;  // -1 when the bid names none
    Reactive<Moment> CreateTime = noMoment;

    FIELDS(UserId, BidAmountCash, BidAmountCredits, CreateTime)
};

// The next bid in both currencies.
struct NextBid {
    Reactive<qint64> FreeCurrencyCost, PremiumCurrencyCost;

    FIELDS(FreeCurrencyCost, PremiumCurrencyCost)
};

struct AuctionListing {
    Reactive<QString> AuctionListID;  // the list it belongs to: "created", "active" or "bid"
    Reactive<QString> ListingID;
    Reactive<QString> UserId;  // the seller's
    Reactive<QString> RewardItemId;
    Reactive<double> RewardPlayerInstanceId;  // 0 or less when no player is on sale
    Reactive<float> FeePercentage;
    Reactive<QString> Version;
    Reactive<std::shared_ptr<Bid>> CurrentBid;                           // none while nobody has bid
    Reactive<qint64> NextBidAmountCash = -1, NextBidAmountCredits = -1;  // -1 when the server names none
    ReactiveSerialisableCollection<std::shared_ptr<Bid>> BidHistory;
    Reactive<qint64> DurationSec, OriginalDurationSec;
    // A bid shorter than the threshold before the end adds an extension, as long as some of them remain.
    Reactive<qint64> ExtensionAddedSec, ExtensionThresholdSec, ExtensionSec, ExtensionMaxSec, ExtensionRemainingSec;
    Reactive<qint64> CreateTimeSec, UpdateTimeSec, StartTimeSec, EndTimeSec, OriginalEndTimeSec, CancelTimeSec;
    Reactive<qint64> CurrentTimeSec;  // the server's clock when the listing was read
    Reactive<qint64> OwnerClaimSec, WinnerClaimSec;
    Reactive<bool> HasStarted, HasEnded;
    Reactive<bool> CanBid, CanClaim, CanCancel;  // for the player
    Reactive<std::shared_ptr<::Player>> Player;
    bool IsWatched = false;  // its page is open

    int PlayerId() const;
    bool IsUserHighestBidder(const QString& userId) const;
    bool IsUserSeller(const QString& userId) const { return UserId.Get() == userId; }
    bool HasBids() const { return !BidHistory.IsEmpty(); }
    // Nobody can bid any more, and there is nothing here for the player.
    bool IsDone() const { return HasEnded && !CanClaim; }

    FIELDS(AuctionListID, ListingID, UserId, RewardItemId, RewardPlayerInstanceId, FeePercentage, Version, CurrentBid,
           NextBidAmountCash, NextBidAmountCredits, BidHistory, DurationSec, OriginalDurationSec, ExtensionAddedSec,
           ExtensionThresholdSec, ExtensionSec, ExtensionMaxSec, ExtensionRemainingSec, CreateTimeSec, UpdateTimeSec,
           StartTimeSec, EndTimeSec, OriginalEndTimeSec, CancelTimeSec, CurrentTimeSec, OwnerClaimSec, WinnerClaimSec,
           HasStarted, HasEnded, CanBid, CanClaim, CanCancel, Player)
};
