/*
 * Works out how many boosts close the gap to a maximum or use up the hours left. InitialiseValues
 * fetches what one boost does from the live operations, and Take stores it in the settings under
 * the flag's name. The getters read the settings on each call and fall back on the caller's
 * default, so costs can be asked for before any flag is in.
 */
#include "monetisation/MonetisationService.h"

#include "ILiveOpsClient.h"
#include "core/GWDConstants.h"
#include "log.h"
#include "settings/FeatureSettings.h"

#include <cmath>

using GWDConstants::MonetisationMajorBoostIncrease;
using GWDConstants::MonetisationMinorBoostIncrease;

// Failures end here. A bad flag stops the loop: those stored before it stay, those after it are
// skipped.
Task<> MonetisationService::InitialiseValues() {
    Log.Debug("MonetisationService.InitialiseValues() Getting flags...");
    try {
        const auto flags = co_await liveOps.GetFlags({MonetisationMinorBoostIncrease, MonetisationMajorBoostIncrease});
        for (const auto& flag : flags) Take(flag.Name, flag.Value);
    } catch (const std::exception& error) {
        Log.Error(QString("MonetisationService.InitialiseValues() Error, use defaults: ") + error.what());
    }
    Log.Debug("MonetisationService.InitialiseValues() Done");
}

void MonetisationService::Take(const QString& name, const QString& value) {
    Log.Debug(name + " " + value);
    const float impact = value.toFloat();
    // Text that isn't a number reads as 0. The negated test catches NaN too.
    if (!(impact > 0)) throw std::runtime_error("no boost can do this: " + value.toStdString());
    settings.SetValue(name, impact);
}

float MonetisationService::GetMinorBoostImpact(float defaultValue) const {
    return settings.GetValue(MonetisationMinorBoostIncrease).value_or(defaultValue);
}

int MonetisationService::CalculateFullMinorBoostCost(float currentValue, float max, float defaultValue) const {
    if (currentValue >= max) return 0;
    // The impact is a share of 100 points: from 72 to 100 at 0.1 is 28 / 10 = 2.8, so 3 boosts.
    // The default must be above zero, as it may be the divisor.
    return static_cast<int>(std::ceil((max - currentValue) / (GetMinorBoostImpact(defaultValue) * 100)));
}

int MonetisationService::CalculateFullMinorBoostCost(const std::vector<float>& currentValues, float max,
                                                     float defaultValue) const {
    int cost = 0;
    // Each value is rounded up alone: two at 95 of 100 with 0.1 cost 2, not 1.
    for (const float value : currentValues) cost += CalculateFullMinorBoostCost(value, max, defaultValue);
    return cost;
}

float MonetisationService::GetMajorBoostImpact(float defaultValue) const {
    return settings.GetValue(MonetisationMajorBoostIncrease).value_or(defaultValue);
}

int MonetisationService::CalculateFullMajorBoostCost(Moment endTime, Moment now, float defaultValue) const {
    return CalculateFullMajorBoostCost(std::vector{endTime}, now, defaultValue);
}

int MonetisationService::CalculateFullMajorBoostCost(const std::vector<Moment>& endTimes, Moment now,
                                                     float defaultValue) const {
    if (now == noMoment) now = clock.Now();
    std::vector<float> hours;
    // A started hour counts in full: 90 minutes become 2. Ends in the past give zero or less,
    // which the sum skips.
    for (const Moment end : endTimes)
        hours.push_back(std::ceil(std::chrono::duration<float, std::ratio<3600>>(end - now).count()));
    return CalculateFullMajorBoostCost(hours, defaultValue);
}

int MonetisationService::CalculateFullMajorBoostCost(const std::vector<float>& hours, float defaultValue) const {
    int cost = 0;
    // 30 hours at 24 a boost are 1.25, so 2 boosts.
    for (const float left : hours)
        if (left > 0) cost += static_cast<int>(std::ceil(left / GetMajorBoostImpact(defaultValue)));
    return cost;
}
