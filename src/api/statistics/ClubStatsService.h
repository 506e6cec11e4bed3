// The manager's career in figures.
#pragma once

#include "IRPCService.h"
#include "ServerFinances.h"

class IClubStatsService {
public:
    virtual ~IClubStatsService() = default;
    // Of the signed-in player, whichever club is named; nothing without one or after a refusal.
    virtual Task<std::optional<ServerTypes::ManagerStats>> GetManagerStats(QString id) = 0;
};

class ClubStatsService : public IClubStatsService, public TaskOwner {
public:
    explicit ClubStatsService(IRPCService& rpc) : rpc(rpc) {}
    Task<std::optional<ServerTypes::ManagerStats>> GetManagerStats(QString id) override;

private:
    IRPCService& rpc;
};
