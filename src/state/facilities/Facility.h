// What a club builds: facilities such as the stadium, each with sub-facilities that rise level by level.
#pragma once

#include "core/GWDConstants.h"
#include "fields.h"
#include "moment.h"
#include "ordered_map.h"
#include "reactive_list.h"

#include <memory>

// The figures of a facility at one level.
struct Properties {
    float upgradeCostCash = 0;
    int upgradeTimeMins = 0;
    OrderedMap<QString, float> stats;

    FIELDS(upgradeCostCash, upgradeTimeMins, stats)
};

// What the next upgrade reaches, and what it takes.
struct FacilityLevel {
    Reactive<int> LevelNumber, UpgradeTimeHours, UpgradeCost;

    FIELDS(LevelNumber, UpgradeTimeHours, UpgradeCost)
};

struct SubFacility {
    Reactive<QString> ID;
    Reactive<QString> NameKey, ModifierNameKey;                     // keys of texts
    Reactive<QString> ModifierCurrentValue, ModifierUpgradedValue;  // ready-made texts: now and after the upgrade
    Reactive<int> CurrentLevel, MaxLevel;
    Reactive<bool> IsMaxLevel;
    Reactive<std::shared_ptr<FacilityLevel>> NextLevel;  // none at the highest level
    Reactive<bool> BuildingInProgress;
    Reactive<Moment> BuildingStartTime = noMoment, BuildingEndTime = noMoment;
    Reactive<Moment> UpgradeStartedTime = noMoment, UpgradeCompleteTime = noMoment;  // as the server reports them
    GWDConstants::SubFacilityType SubFacilityType = GWDConstants::SubFacilityType::NotSet;
    Reactive<int> InstantUpgradeCost;  // in credits

    // The price of finishing the next upgrade at once.
    int GetCostToForceUpgrade() const;
    // A sample upgrade, in which ten seconds stand for an hour.
    void Upgrade(Moment now);
    void GenerateFakeData();

    FIELDS(ID, NameKey, ModifierNameKey, ModifierCurrentValue, ModifierUpgradedValue, CurrentLevel, MaxLevel,
           IsMaxLevel, NextLevel, BuildingInProgress, BuildingStartTime, BuildingEndTime, UpgradeStartedTime,
           UpgradeCompleteTime, SubFacilityType, InstantUpgradeCost)
};

struct Facility {
    Reactive<QString> ID, Name;
    Reactive<int> Level;
    Reactive<bool> IsUpgrading;
    Reactive<qint64> UpgradeCompleteTimestamp;  // in Unix seconds
    GWDConstants::FacilityType FacilityType = GWDConstants::FacilityType::NotSet;
    Reactive<QString> Description;
    Reactive<std::shared_ptr<Properties>> UpgradedProperties, CurrentProperties;
    ReactiveSerialisableCollection<std::shared_ptr<SubFacility>> SubFacilities;

    // The first one of this type, or nothing.
    std::shared_ptr<SubFacility> GetSubFacilityByType(GWDConstants::SubFacilityType type) const;
    // Files it without a word on the streams of SubFacilities.
    void AddOrUpdateSubFacility(const std::shared_ptr<SubFacility>& subFacility);
    // How far it is built, from 0 to 10.
    float CalculateAverage() const;

    FIELDS(ID, Name, Level, IsUpgrading, UpgradeCompleteTimestamp, FacilityType, Description, UpgradedProperties,
           CurrentProperties, SubFacilities)
};
