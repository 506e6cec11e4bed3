// Stands in for the advert network where there is none: a short advert of our own, which pays as any other.
#pragma once

#include "Navigator.h"
#include "adverts/IAdvertNetwork.h"

class HouseAdverts : public IAdvertNetwork, public TaskOwner {
public:
    explicit HouseAdverts(Navigator& navigator) : navigator(navigator) {}

    void Start() override { Available.Raise(info); }
    void ValidateIntegration() override {}
    void SetUserId(const QString&) override {}
    void SetConsent(bool) override {}
    void SetMetaData(const QString&, const QString&) override {}
    void OnApplicationPause(bool) override {}
    bool IsRewardedVideoAvailable() const override { return true; }
    void ShowRewardedVideo(const QString& placement) override { Show(placement).Detach(); }

    // The panel tells how it went.
    void Watched(const QString& placement) { Rewarded.Raise({placement, "reward", 1}, info); }
    void Left() { Closed.Raise(info); }

private:
    Task<> Show(QString placement);

    Navigator& navigator;
    const AdvertInfo info{"Goalward", "AdvertModal", {}};
};
