// The club's facilities on the game server. The server names each by its SubFacilityType.
#pragma once

#include "IRPCService.h"
#include "ServerFacilities.h"

class IFacilitiesService {
public:
    virtual ~IFacilitiesService() = default;
    // FacilitiesService ignores clubId and asks by facilityId alone.
    virtual Task<ServerTypes::Facility> GetFacility(QString clubId, QString facilityId) = 0;
    virtual Task<std::vector<ServerTypes::Facility>> GetFacilities() = 0;
    virtual Task<std::optional<ServerTypes::FacilityLevelData>> GetFacilitiesLevels() = 0;
    // A refusal reaches the caller with the server's own words, such as "insufficient currency".
    virtual Task<ServerTypes::Facility> UpgradeFacility(QString facilityId) = 0;
    // Unlike the other two changes, this one isn't harmless to repeat: two calls that arrive take
    // time off twice. It reads the facility first, and that reading can fail before anything is
    // changed.
    virtual Task<ServerTypes::Facility> ReduceUpgradeTime(QString facilityId) = 0;
    virtual Task<ServerTypes::Facility> CompleteUpgrade(QString facilityId) = 0;
};

class FacilitiesService : public IFacilitiesService, public TaskOwner {
public:
    explicit FacilitiesService(IRPCService& rpc) : rpc(rpc) {}

    Task<ServerTypes::Facility> GetFacility(QString clubId, QString facilityId) override;
    Task<std::vector<ServerTypes::Facility>> GetFacilities() override;
    Task<std::optional<ServerTypes::FacilityLevelData>> GetFacilitiesLevels() override;
    Task<ServerTypes::Facility> UpgradeFacility(QString facilityId) override;
    Task<ServerTypes::Facility> ReduceUpgradeTime(QString facilityId) override;
    Task<ServerTypes::Facility> CompleteUpgrade(QString facilityId) override;

private:
    // Sends one change and gives the facility as the reply describes it, or one with just a
    // message when the reply is empty or "null".
    Task<ServerTypes::Facility> Change(QString rpcId, QString facilityId);
    // Expects the facility as it was before the first attempt; a later reading would hide that the
    // time had already been taken off.
    Task<ServerTypes::Facility> ReduceUnlessDone(ServerTypes::Facility before);

    // Not owned, so it must outlive this service.
    IRPCService& rpc;
};
