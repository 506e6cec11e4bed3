// The club's scouts: what they look for, whom they have found, and who of them signs.
#pragma once

#include "IRPCService.h"
#include "ServerMarket.h"
#include "ServerPlayers.h"

class IScoutingService {
public:
    virtual ~IScoutingService() = default;
    virtual Task<ServerTypes::ScoutingReport> SendScouts(ServerTypes::SendScoutsPayload payload) = 0;
    virtual Task<ServerTypes::ScoutingReport> GetScoutingResults() = 0;
    // Nothing without a connection.
    virtual Task<std::optional<ServerTypes::PurchasedPlayer>> PurchaseScoutedPlayer(QString listingID) = 0;
    virtual Task<> ResetScouting() = 0;  // for development
};

class ScoutingService : public IScoutingService {
public:
    explicit ScoutingService(IRPCService& rpc) : rpc(rpc) {}
    Task<ServerTypes::ScoutingReport> SendScouts(ServerTypes::SendScoutsPayload payload) override;
    Task<ServerTypes::ScoutingReport> GetScoutingResults() override;
    Task<std::optional<ServerTypes::PurchasedPlayer>> PurchaseScoutedPlayer(QString listingID) override;
    Task<> ResetScouting() override;

private:
    IRPCService& rpc;
};
