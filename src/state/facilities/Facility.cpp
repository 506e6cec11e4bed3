/*
 * Works out prices, build times and progress for sub-facilities, and files them in their facility
 * by type. Upgrade and GenerateFakeData only set fields; no timer here finishes an upgrade.
 */
#include "facilities/Facility.h"

#include "core/lists.h"
#include "log.h"
#include "numbers.h"

int SubFacility::GetCostToForceUpgrade() const {
    // Grows with the level to be reached: from level 0 it is 5 * 1 = 5, from level 3 it is 5 * 32
    // = 160.
    return static_cast<int>(RoundHalfEven(5 * std::pow(static_cast<float>(CurrentLevel + 1), 2.5f)));
}

void SubFacility::Upgrade(Moment now) {
    EngineLog.Info("<color=lime>Upgrade</color>");
    const auto next = NextLevel.Get();
    BuildingInProgress = true;
    BuildingStartTime = now;
    // Two hours become 20 seconds. Without a next level the building ends at the moment it starts.
    BuildingEndTime = now + std::chrono::seconds(10) * (next ? next->UpgradeTimeHours.Get() : 0);
}

void SubFacility::GenerateFakeData() {
    EngineLog.Info("<color=lime>GenerateFakeData</color>");
    const auto next = std::make_shared<FacilityLevel>();
    next->LevelNumber = 1;
    next->UpgradeTimeHours = 2;
    next->UpgradeCost = 100;
    NextLevel = next;
    CurrentLevel = 0;
    MaxLevel = 10;
    IsMaxLevel = false;
    BuildingInProgress = false;
    BuildingEndTime = noMoment;
}

std::shared_ptr<SubFacility> Facility::GetSubFacilityByType(GWDConstants::SubFacilityType type) const {
    const auto found = lists::FirstWith(SubFacilities, &SubFacility::SubFacilityType, type);
    if (!found) EngineLog.Warn("Can't find sub facility of type: " + EnumName(type));
    return found;
}

void Facility::AddOrUpdateSubFacility(const std::shared_ptr<SubFacility>& subFacility) {
    lists::ReplaceOrAppend(SubFacilities, &SubFacility::SubFacilityType, subFacility);
}

float Facility::CalculateAverage() const {
    int current = 0, most = 0;
    for (const auto& subFacility : SubFacilities) {
        current += subFacility->CurrentLevel;
        most += subFacility->MaxLevel;
    }
    // Levels 2 of 10 and 5 of 10 give 7 / 20 * 10 = 3.5. The casts prevent a whole-number
    // division, and a facility without sub-facilities counts as 0.
    return most == 0 ? 0 : static_cast<float>(current) / static_cast<float>(most) * 10;
}
