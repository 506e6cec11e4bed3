// The list of players that the club can buy at once.
#pragma once

#include "IRPCService.h"
#include "ServerMarket.h"
#include "ServerPlayers.h"

class IBuyNowService {
public:
    virtual ~IBuyNowService() = default;
    // Nothing, and nothing asked for, without an id. A purchase also gives nothing without a connection.
    virtual Task<std::optional<ServerTypes::BuyNowCollection>> GetPlayers(QString clubId) = 0;
    virtual Task<std::optional<ServerTypes::PurchasedPlayer>> Buy(QString listingId) = 0;
    // Gives the new list.
    virtual Task<ServerTypes::BuyNowCollection> ResetBuyNow() = 0;
};

class BuyNowService : public IBuyNowService, public TaskOwner {
public:
    explicit BuyNowService(IRPCService& rpc) : rpc(rpc) {}
    Task<std::optional<ServerTypes::BuyNowCollection>> GetPlayers(QString clubId) override;
    Task<std::optional<ServerTypes::PurchasedPlayer>> Buy(QString listingId) override;
    Task<ServerTypes::BuyNowCollection> ResetBuyNow() override;

private:
    IRPCService& rpc;
};
