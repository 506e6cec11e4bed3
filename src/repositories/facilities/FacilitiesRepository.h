// Builds the club's facilities, and keeps what the game shows of them.
#pragma once

#include "MetaGameSystems.h"
#include "facilities/FacilitiesDataMapper.h"
#include "facilities/FacilitiesService.h"
#include "messages/MoneyMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "user/UserState.h"

class ServerError;

class IFacilitiesRepository {
public:
    using Facilities = std::vector<std::shared_ptr<Facility>>;

    virtual ~IFacilitiesRepository() = default;
    virtual Task<std::shared_ptr<Facility>> GetFacility(GWDConstants::SubFacilityType type) = 0;
    virtual Task<Facilities> GetFacilities() = 0;
    // Both give "success" or nothing. A price that the wallet can't cover opens the offer to buy more.
    virtual Task<QString> UpgradeFacility(GWDConstants::SubFacilityType type, int upgradeCost) = 0;
    virtual Task<Facilities> GetFacilitiesData() = 0;
    virtual Task<std::shared_ptr<Facility>> ReduceUpgradeTime(GWDConstants::SubFacilityType type) = 0;
    virtual Task<QString> CompleteUpgrade(GWDConstants::SubFacilityType type, int instantUpgradeCost) = 0;
};

class FacilitiesRepository : public IFacilitiesRepository, public TaskOwner {
public:
    FacilitiesRepository(IFacilitiesService& service, FacilitiesState& state, IEconomySystem& economy, UserState& user,
                         IObjectivesRepository& objectives,
                         const Broker<InsufficientCurrencyEvent>& insufficientCurrency, const Clock& clock);

    Task<std::shared_ptr<Facility>> GetFacility(GWDConstants::SubFacilityType type) override;
    Task<Facilities> GetFacilities() override;
    Task<QString> UpgradeFacility(GWDConstants::SubFacilityType type, int upgradeCost) override;
    Task<Facilities> GetFacilitiesData() override { return GetFacilities(); }
    Task<std::shared_ptr<Facility>> ReduceUpgradeTime(GWDConstants::SubFacilityType type) override;
    Task<QString> CompleteUpgrade(GWDConstants::SubFacilityType type, int instantUpgradeCost) override;

private:
    int MaxLevelOf(GWDConstants::SubFacilityType type) const;
    Task<std::shared_ptr<Facility>> Take(ServerTypes::Facility changed, GWDConstants::SubFacilityType type,
                                         int maxLevel);
    // A lack of money becomes an offer to get more; everything else is logged.
    void Refused(const ServerError& error, GWDConstants::CurrencyType currency, int cost, std::function<void()> again);

    IFacilitiesService& service;
    FacilitiesState& state;
    FacilitiesDataMapper mapper;
    IEconomySystem& economy;
    UserState& user;
    IObjectivesRepository& objectives;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    const Clock& clock;
};
