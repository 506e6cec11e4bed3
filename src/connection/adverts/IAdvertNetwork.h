// The network that shows adverts and rewards the player for watching them, and the platform that asks for his consent.
#pragma once

#include "events.h"
#include "task.h"

#include <QString>
#include <optional>

struct AdvertInfo {
    QString AdNetwork, AdUnitName;
    std::optional<double> Revenue;  // in dollars
    QString ToString() const { return AdNetwork + "/" + AdUnitName; }
};
struct AdvertPlacement {
    QString Name, RewardName;
    int RewardAmount = 0;
};
struct AdvertError {
    int Code = 0;
    QString Description;
};

class IAdvertNetwork {
public:
    virtual ~IAdvertNetwork() = default;
    virtual void Start() = 0;  // nothing is shown before
    virtual void ValidateIntegration() = 0;
    virtual void SetUserId(const QString& id) = 0;
    virtual void SetConsent(bool consent) = 0;
    virtual void SetMetaData(const QString& name, const QString& value) = 0;
    virtual void OnApplicationPause(bool paused) = 0;
    virtual bool IsRewardedVideoAvailable() const = 0;
    virtual void ShowRewardedVideo(const QString& placement) = 0;

    Events<const AdvertInfo&> Opened, Closed, Available;
    Events<> Unavailable;
    Events<const AdvertError&, const AdvertInfo&> ShowFailed;
    Events<const AdvertPlacement&, const AdvertInfo&> Rewarded, Clicked;
};

// Both calls fail with the platform's error.
class IConsentPlatform {
public:
    virtual ~IConsentPlatform() = default;
    virtual Task<> Update() = 0;
    virtual Task<> LoadAndShowFormIfRequired() = 0;
    virtual QString Status() const = 0;
};

// For adverts of our own nobody has to be asked.
class NoConsentNeeded : public IConsentPlatform {
public:
    Task<> Update() override { co_return; }
    Task<> LoadAndShowFormIfRequired() override { co_return; }
    QString Status() const override { return "NotRequired"; }
};
