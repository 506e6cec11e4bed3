// The transfer market between managers.
#pragma once

#include "task.h"

#include <QString>
#include <optional>
#include <vector>

namespace MetaGame {
struct Auction;
}
namespace StreamType {
struct StreamAuctionData;
}

// What the server refuses fails with its words, except where a line says otherwise.
class IAuctionsRepository {
public:
    virtual ~IAuctionsRepository() = default;

    // Puts a player of the squad up for auction. The template is how long it runs: "short".
    virtual Task<> RpcCreate(int playerId, int auctionStartingValue, QString templateId) = 0;
    virtual Task<> RefreshAsync() = 0;
    // None when the server refuses.
    virtual Task<std::optional<MetaGame::Auction>> CreateAsync(QString templateId, QString conditionId,
                                                               std::vector<QString> instanceIds, qint64 startTime) = 0;

    // These fill the state's three lists: the market, the player's own auctions, and those he bid on. Of the latter
    // two he hears every bid from then on.
    virtual Task<> ListAsync(QString query, std::vector<QString> sortCriteria,
                             int limit) = 0;  // by "end_time" if empty
    virtual Task<> ListCreatedAsync(int limit) = 0;
    virtual Task<> ListBidsAsync(int limit) = 0;
    // All three. The player's own come also where the market can't be listed, which is what fails then.
    virtual Task<> ListAllAsync() = 0;

    virtual Task<> CancelAsync(QString auctionId) = 0;
    virtual Task<> ClaimBidAsync(QString auctionId) = 0;      // the player who was won
    virtual Task<> ClaimCreatedAsync(QString auctionId) = 0;  // the money, or the player whom nobody wanted
    virtual Task<> RelistAsync(QString auctionId) = 0;        // at nine tenths of the player's value

    // Offers what the next bid has to be. It never fails: the player is told why a bid didn't go through, and is
    // offered more money when that was missing.
    virtual Task<> BidAsync(QString auctionId) = 0;
    virtual Task<> FollowAsync(std::vector<QString> ids) = 0;
    virtual Task<> Subscribe() = 0;
    virtual void BidReceived(const StreamType::StreamAuctionData& streamAuctionData) = 0;
};
