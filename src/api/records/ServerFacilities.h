// Facilities on the wire, and what their levels cost and give.
#pragma once

#include "fields.h"
#include "json.h"

namespace ServerTypes {

struct Metadata {
    int type = 0;
    QString description;
    FIELDS(type, description)
};

struct Properties {
    float upgradeCostCash = 0;
    int upgradeTimeMins = 0;
    std::optional<OrderedMap<QString, float>> stats;
    FIELDS(upgradeCostCash, upgradeTimeMins, stats)
};

struct Facility {
    QString name;
    int level = 0;
    bool isUpgrading = false;
    // In Unix seconds, which a float would miss by up to a minute.
    double upgradeStartedTimestamp = 0, upgradeCompleteTimestamp = 0;
    std::optional<Metadata> metadata;
    std::optional<Properties> upgradedProperties, currentProperties;  // the next level's, up to the top, and this one's
    int instantUpgradeCost = 0;
    QString message;
    FIELDS(name, level, isUpgrading, upgradeStartedTimestamp, upgradeCompleteTimestamp, metadata, upgradedProperties,
           currentProperties, instantUpgradeCost, message)
};

struct FacilityLevelData {
    OrderedMap<QString, std::vector<Properties>> Levels;
    OrderedMap<QString, Metadata> MetaData;
    int CompleteFacilityUnitTime = 0, CompleteFacilityUnitCreditCost = 0, SkipFacilityConstructionUnitTime = 0;
    template <class V> void Fields(V& v) {
        v("facilities_level_properties", Levels, OmitNull), v("facilities_metadata", MetaData, OmitNull),
            v("completeFacilityUnitTime", CompleteFacilityUnitTime),
            v("completeFacilityUnitCreditCost", CompleteFacilityUnitCreditCost),
            v("skipFacilityConstructionUnitTime", SkipFacilityConstructionUnitTime);
    }
};

}  // namespace ServerTypes
