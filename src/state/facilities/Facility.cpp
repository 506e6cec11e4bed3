#include "facilities/Facility.h"

#include "log.h"
#include "numbers.h"

using GWDConstants::SubFacilityType;

static auto FindOfType(const std::vector<std::shared_ptr<SubFacility>>& list, SubFacilityType type) {
    return std::find_if(list.begin(), list.end(), [&](const auto& entry) { return entry->SubFacilityType == type; });
}

int SubFacility::GetCostToForceUpgrade() const {
    return static_cast<int>(RoundHalfEven(5 * std::pow(static_cast<float>(CurrentLevel + 1), 2.5f)));
}

void SubFacility::Upgrade(const Clock& clock) {
    EngineLog.Info("<color=lime>Upgrade</color>");
    const auto next = NextLevel.Get();
    BuildingInProgress = true;
    BuildingStartTime = clock.Now();
    BuildingEndTime = clock.Now() + std::chrono::seconds(10) * (next ? next->UpgradeTimeHours.Get() : 0);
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
    const auto found = FindOfType(SubFacilities.list(), type);
    if (found != SubFacilities.end()) return *found;
    EngineLog.Warn("Can't find sub facility of type: " + EnumName(type));
    return nullptr;
}

void Facility::AddOrUpdateSubFacility(std::shared_ptr<SubFacility> subFacility) {
    auto& list = SubFacilities.list();
    const auto found = FindOfType(list, subFacility->SubFacilityType);
    if (found == list.end())
        list.push_back(std::move(subFacility));
    else
        list[found - list.begin()] = std::move(subFacility);
}

float Facility::CalculateAverage() const {
    int current = 0, most = 0;
    for (const auto& subFacility : SubFacilities) {
        current += subFacility->CurrentLevel;
        most += subFacility->MaxLevel;
    }
    return most == 0 ? 0 : static_cast<float>(current) / static_cast<float>(most) * 10;
}
