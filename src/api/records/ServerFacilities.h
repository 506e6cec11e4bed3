// Facilities on the wire, and what their levels cost and give.
#pragma once

#include "json.h"

namespace ServerTypes {

struct Metadata {
    int type = 0;
    QString description;
    template <class V> void Fields(V& v) { v("type", type), v("description", description); }
};

struct Properties {
    float upgradeCostCash = 0;
    int upgradeTimeMins = 0;
    std::optional<OrderedMap<QString, float>> stats;
    template <class V> void Fields(V& v) {
        v("upgradeCostCash", upgradeCostCash), v("upgradeTimeMins", upgradeTimeMins), v("stats", stats);
    }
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
    template <class V> void Fields(V& v) {
        v("name", name), v("level", level), v("isUpgrading", isUpgrading),
            v("upgradeStartedTimestamp", upgradeStartedTimestamp),
            v("upgradeCompleteTimestamp", upgradeCompleteTimestamp), v("metadata", metadata),
            v("upgradedProperties", upgradedProperties), v("currentProperties", currentProperties),
            v("instantUpgradeCost", instantUpgradeCost), v("message", message);
    }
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
