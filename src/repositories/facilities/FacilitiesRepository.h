// Builds the club's facilities, and keeps what the game shows of them.
#pragma once

#include "MetaGameSystems.h"
#include "economy/Paying.h"
#include "facilities/FacilitiesDataMapper.h"
#include "facilities/FacilitiesService.h"
#include "messages/TickMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "one_at_a_time.h"

class IFacilitiesRepository {
public:
    using Facilities = std::vector<std::shared_ptr<Facility>>;

    virtual ~IFacilitiesRepository() = default;
    // Null for a part that the game doesn't show; a failed request throws.
    virtual Task<std::shared_ptr<Facility>> GetFacility(GWDConstants::SubFacilityType type) = 0;
    virtual Task<Facilities> GetFacilities() = 0;
    // Both give "success" or nothing. A price that the wallet can't cover opens the offer to buy more.
    virtual Task<QString> UpgradeFacility(GWDConstants::SubFacilityType type, int upgradeCost) = 0;
    virtual Task<Facilities> GetFacilitiesData() = 0;
    // Gives the changed facility, or null for a part that isn't shown. Failures reach the caller
    // as exceptions.
    virtual Task<std::shared_ptr<Facility>> ReduceUpgradeTime(GWDConstants::SubFacilityType type) = 0;
    virtual Task<QString> CompleteUpgrade(GWDConstants::SubFacilityType type, int instantUpgradeCost) = 0;
};

// The constructor subscribes to the minute tick, so an upgrade's end is noticed without a page
// asking for it.
class FacilitiesRepository : public IFacilitiesRepository, public Payer {
public:
    FacilitiesRepository(IFacilitiesService& service, FacilitiesState& state, IEconomySystem& economy,
                         IObjectivesRepository& objectives, PackOffers& offers, const Clock& clock,
                         const Broker<TickMinuteEvent>& minutes);

    Task<std::shared_ptr<Facility>> GetFacility(GWDConstants::SubFacilityType type) override;
    Task<Facilities> GetFacilities() override;
    Task<QString> UpgradeFacility(GWDConstants::SubFacilityType type, int upgradeCost) override;
    // No shortcut to stored data: it sends the same requests as GetFacilities().
    Task<Facilities> GetFacilitiesData() override { return GetFacilities(); }
    Task<std::shared_ptr<Facility>> ReduceUpgradeTime(GWDConstants::SubFacilityType type) override;
    Task<QString> CompleteUpgrade(GWDConstants::SubFacilityType type, int instantUpgradeCost) override;

private:
    // Logs a refusal and shows it to the player, except for lack of money.
    void Tell(const ServerError& refusal);
    bool IsDue() const;
    // Has to be asked before a change is sent, and its answer handed to Take().
    int MaxLevelOf(GWDConstants::SubFacilityType type) const;
    // The common end of every change: voids older lists, refreshes the wallet, then updates the
    // state.
    Task<std::shared_ptr<Facility>> Take(ServerTypes::Facility changed, GWDConstants::SubFacilityType type,
                                         int maxLevel);

    IFacilitiesService& service;
    FacilitiesState& state;
    FacilitiesDataMapper mapper;
    IEconomySystem& economy;
    IObjectivesRepository& objectives;
    const Clock& clock;
    // Its callback uses this object, so the subscription must not outlive it.
    Subscription building;
    // Shared by GetFacilities() and Take(), which decide by it whose answer still counts.
    Turns questions;
};
