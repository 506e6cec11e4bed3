// What the club earns and spends.
#pragma once

#include "IRPCService.h"
#include "ServerFinances.h"

class IFinancesService {
public:
    virtual ~IFinancesService() = default;
    // Today's and this season's. After a refusal there are no sheets, and the message says why.
    virtual Task<ServerTypes::ClubFinances> GetFinances() = 0;
    // All zero after a refusal.
    virtual Task<ServerTypes::MatchReportFinances> GetMatchReportFinances(int fixtureId) = 0;
};

class FinancesService : public IFinancesService {
public:
    explicit FinancesService(IRPCService& rpc) : rpc(rpc) {}
    Task<ServerTypes::ClubFinances> GetFinances() override;
    Task<ServerTypes::MatchReportFinances> GetMatchReportFinances(int fixtureId) override;

private:
    IRPCService& rpc;
};
