// The few players who are on special offer for credits.
#pragma once

#include "IRPCService.h"
#include "ServerMarket.h"
#include "ServerPlayers.h"
#include "http/IHTTPService.h"

class ISpotlightService {
public:
    virtual ~ISpotlightService() = default;
    // Nothing, and nothing asked for, without an id.
    virtual Task<std::optional<ServerTypes::SpotlightCollection>> GetPlayers(QString clubId) = 0;
    // The whole records of players on offer.
    virtual Task<std::vector<ServerTypes::HydratedQueryPlayer>> GetSpotlightPlayers(
        std::vector<ServerTypes::PlayerQueryParam> players) = 0;
    // Nothing without an id or a connection.
    virtual Task<std::optional<ServerTypes::Player>> Buy(QString listingId) = 0;
    // Gives the new offer. For development.
    virtual Task<ServerTypes::SpotlightCollection> ResetSpotlight() = 0;
};

class SpotlightService : public ISpotlightService, public TaskOwner {
public:
    SpotlightService(IHTTPService& http, IRPCService& rpc) : http(http), rpc(rpc) {}
    Task<std::optional<ServerTypes::SpotlightCollection>> GetPlayers(QString clubId) override;
    Task<std::vector<ServerTypes::HydratedQueryPlayer>> GetSpotlightPlayers(
        std::vector<ServerTypes::PlayerQueryParam> players) override;
    Task<std::optional<ServerTypes::Player>> Buy(QString listingId) override;
    Task<ServerTypes::SpotlightCollection> ResetSpotlight() override;

private:
    IHTTPService& http;
    IRPCService& rpc;
};
