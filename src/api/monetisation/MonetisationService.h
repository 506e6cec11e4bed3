// What a boost does, and how many of them a player needs.
#pragma once

#include "moment.h"
#include "task.h"

#include <QString>
#include <vector>

class ILiveOpsClient;
struct MonetisationSettingsScriptable;

// A minor boost restores a share of a value such as fitness, a major one takes hours from an injury. Callers say what
// one does in case the live operations don't.
class IMonetisationService {
public:
    virtual ~IMonetisationService() = default;
    virtual Task<> InitialiseValues() = 0;

    virtual float GetMinorBoostImpact(float defaultValue) const = 0;
    virtual int CalculateFullMinorBoostCost(float currentValue, float max, float defaultValue) const = 0;
    virtual int CalculateFullMinorBoostCost(const std::vector<float>& currentValues, float max,
                                            float defaultValue) const = 0;

    // "noMoment" stands for the time it is now.
    virtual float GetMajorBoostImpact(float defaultValue) const = 0;
    virtual int CalculateFullMajorBoostCost(Moment endTime, Moment now, float defaultValue) const = 0;
    virtual int CalculateFullMajorBoostCost(const std::vector<Moment>& endTimes, Moment now,
                                            float defaultValue) const = 0;
    virtual int CalculateFullMajorBoostCost(const std::vector<float>& hours, float defaultValue) const = 0;
};

class MonetisationService : public IMonetisationService, public TaskOwner {
public:
    MonetisationService(ILiveOpsClient& liveOps, MonetisationSettingsScriptable& settings, const Clock& clock)
        : liveOps(liveOps), settings(settings), clock(clock) {}
    Task<> InitialiseValues() override;
    float GetMinorBoostImpact(float defaultValue) const override;
    int CalculateFullMinorBoostCost(float currentValue, float max, float defaultValue) const override;
    int CalculateFullMinorBoostCost(const std::vector<float>& currentValues, float max,
                                    float defaultValue) const override;
    float GetMajorBoostImpact(float defaultValue) const override;
    int CalculateFullMajorBoostCost(Moment endTime, Moment now, float defaultValue) const override;
    int CalculateFullMajorBoostCost(const std::vector<Moment>& endTimes, Moment now, float defaultValue) const override;
    int CalculateFullMajorBoostCost(const std::vector<float>& hours, float defaultValue) const override;

private:
    void Take(const QString& name, const QString& value);

    ILiveOpsClient& liveOps;
    MonetisationSettingsScriptable& settings;
    const Clock& clock;
};
