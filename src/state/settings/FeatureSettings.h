// What the live operations switch and tune: filled at each start.
#pragma once

#include "fields.h"
#include "ordered_map.h"

#include <optional>
#include <vector>

// Features by name, on or off. An unknown one is off.
struct FeatureSettingsScriptable {
    OrderedMap<QString, bool> featureEnabled;

    bool HasFeature(const QString& name) const { return featureEnabled.contains(name); }
    void AddFeature(const QString& name, bool enabled) { featureEnabled.Set(name, enabled); }
    bool FeatureEnabled(const QString& name) const {
        const bool* enabled = featureEnabled.Find(name);
        return enabled && *enabled;
    }
    void SetFeatureEnabled(const QString& name, bool enabled) { featureEnabled.Set(name, enabled); }
    void ToggleFeatureEnabled(const QString& name) { featureEnabled.Set(name, !FeatureEnabled(name)); }
};

// What the club overview promotes. The live operations send it in this form.
struct FeatureUIConfigScriptable {
    QString clubOverviewOfferProductID;
    std::vector<QString> clubOverviewEventIDs;

    FIELDS(clubOverviewOfferProductID, clubOverviewEventIDs)
};

struct MonetisationSettingsScriptable {
    OrderedMap<QString, float> values;

    void SetValue(const QString& name, float value) { values.Set(name, value); }
    std::optional<float> GetValue(const QString& name) const {
        const float* value = values.Find(name);
        return value ? std::optional(*value) : std::nullopt;
    }
};
