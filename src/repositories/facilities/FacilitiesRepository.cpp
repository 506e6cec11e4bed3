/*
 * Fetches the facilities, pays for their upgrades and writes each answer into the shared state
 * through the mapper. UpgradeFacility() and CompleteUpgrade() send their request through Pay(),
 * and like ReduceUpgradeTime() they hand the changed record to Take(). GetFacilities() and Take()
 * draw from the same turns, so a list asked for before a change can't overwrite it afterwards. A
 * minute tick fetches the list again once an upgrade should be finished.
 */
#include "facilities/FacilitiesRepository.h"

#include "Replies.h"

using GWDConstants::CurrencyType;
using GWDConstants::SubFacilityType;

// What counts down to the end of an upgrade asks at once. Other pages show what it brings as well.
FacilitiesRepository::FacilitiesRepository(IFacilitiesService& service, FacilitiesState& state, IEconomySystem& economy,
                                           IObjectivesRepository& objectives, PackOffers& offers, const Clock& clock,
                                           const Broker<TickMinuteEvent>& minutes)
    : Payer(offers),
      service(service),
      state(state),
      mapper(state),
      economy(economy),
      objectives(objectives),
      clock(clock),
      building(minutes.Subscribe([this](const auto&) {
          // A failure is only logged. The part stays due until an answer changes it, so the next
          // tick asks again.
          if (IsDue()) LogFailure(GetFacilities()).Detach();
      })) {}

// An upgrade that ends at this very moment counts as due. With nothing loaded yet there is nothing
// to ask for.
bool FacilitiesRepository::IsDue() const {
    return std::ranges::any_of(state.GetData().Facilities, [this](const auto& facility) {
        return std::ranges::any_of(facility->SubFacilities, [this](const auto& part) {
            return part->BuildingInProgress && part->BuildingEndTime.Get() <= clock.Now();
        });
    });
}

// Lack of money is passed over in silence, because the player has by then turned down the pack
// that Pay() offered.
void FacilitiesRepository::Tell(const ServerError& refusal) {
    if (IsShortOfMoney(refusal)) return;
    Log.Error("Error: " + refusal.Message());
    TellRefused("facilities-not-upgraded");
}

// Merges the reply into a known facility, but doesn't add a new one to the state or set MaxLevel.
// Null comes back for a part that the mapper leaves out.
Task<std::shared_ptr<Facility>> FacilitiesRepository::GetFacility(SubFacilityType type) {
    co_return mapper.Populate(co_await service.GetFacility("", EnumName(type)));
}

// The turn is drawn before the requests go out and taken after both answers are in. If a later one
// was taken meanwhile, the records are dropped and the list already known is returned. After that
// check nothing waits any more, so the records go in without a break.
Task<IFacilitiesRepository::Facilities> FacilitiesRepository::GetFacilities() {
    const auto question = questions.Next();
    const auto records = co_await service.GetFacilities();
    const auto levels = co_await service.GetFacilitiesLevels();
    if (!levels) throw std::runtime_error("the levels of the facilities are missing");
    if (!question.Take()) co_return state.GetData().Facilities.list();
    for (const auto& record : records) {
        const auto facility = mapper.Populate(record);
        if (!facility) continue;
        for (const auto& subFacility : facility->SubFacilities) {
            const auto* steps = levels->Levels.Find(EnumName(subFacility->SubFacilityType));
            // The table has an entry for level 0 too: 11 entries make 10 the highest level.
            subFacility->MaxLevel = steps ? static_cast<int>(steps->size()) - 1 : 0;
        }
        // Replaces the mapper's flag, which also counts parts that have reached their last level.
        facility->IsUpgrading = std::ranges::any_of(
            facility->SubFacilities, [](const auto& s) { return s->BuildingInProgress.Get() && !s->IsMaxLevel.Get(); });
        state.AddFacility(facility);
    }
    co_return state.GetData().Facilities.list();
}

Task<QString> FacilitiesRepository::UpgradeFacility(SubFacilityType type, int upgradeCost) {
    // Read before the request, while the state still holds what the level table said.
    const int maxLevel = MaxLevelOf(type);
    try {
        auto changed = co_await Pay<ServerTypes::Facility>(
            {CurrencyType::cash, upgradeCost}, [this, type] { return service.UpgradeFacility(EnumName(type)); });
        // The start comes from the game's clock instead of the reply. It has to be set before
        // Take(), where the mapper reads it.
        changed.upgradeStartedTimestamp = static_cast<double>(ToUnixSeconds(clock.Now()));
        co_await Take(std::move(changed), type, maxLevel);
    } catch (const ServerError& error) {
        Tell(error);
        co_return QString();
    }
    objectives.UpdateSubObjective("complete_starting_objectives", "start_facility_upgrade").Detach();
    objectives.UpdateObjective("fortress").Detach();
    co_return "success";
}

// Nothing is paid here, so it doesn't go through Pay(). Unlike the two paid calls it passes a
// failure on to the caller after logging it.
Task<std::shared_ptr<Facility>> FacilitiesRepository::ReduceUpgradeTime(SubFacilityType type) {
    const int maxLevel = MaxLevelOf(type);
    try {
        co_return co_await Take(co_await service.ReduceUpgradeTime(EnumName(type)), type, maxLevel);
    } catch (const std::exception& error) {
        Log.Error(QString("Error: %1").arg(error.what()));
        throw;
    }
}

Task<QString> FacilitiesRepository::CompleteUpgrade(SubFacilityType type, int instantUpgradeCost) {
    const int maxLevel = MaxLevelOf(type);
    try {
        auto changed = co_await Pay<ServerTypes::Facility>({CurrencyType::credits, instantUpgradeCost}, [this, type] {
            return service.CompleteUpgrade(EnumName(type));
        });
        co_await Take(std::move(changed), type, maxLevel);
        co_return "success";
    } catch (const ServerError& error) {
        Tell(error);
    }
    co_return QString();
}

// The level table alone tells the highest level, so it is carried over from before the change.
int FacilitiesRepository::MaxLevelOf(SubFacilityType type) const {
    for (const auto& facility : state.GetData().Facilities)
        for (const auto& subFacility : facility->SubFacilities)
            if (subFacility->SubFacilityType == type) return subFacility->MaxLevel;
    // Nothing is known of the part before the first GetFacilities().
    return 10;
}

// The record is taken by value, as it has to outlive the wait for the wallet.
Task<std::shared_ptr<Facility>> FacilitiesRepository::Take(ServerTypes::Facility changed, SubFacilityType type,
                                                           int maxLevel) {
    // Comes before the first wait: a list that was asked for earlier could otherwise arrive during
    // it and still be accepted.
    questions.Next().Take();
    co_await LogFailure(economy.RefreshWallet());  // the builders have been told already
    auto facility = mapper.Populate(changed);
    if (!facility) co_return nullptr;
    state.UpdateFacility(facility);
    if (const auto subFacility = facility->GetSubFacilityByType(type)) subFacility->MaxLevel = maxLevel;
    co_return facility;
}
