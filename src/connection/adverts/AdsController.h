// Adverts that the player watches for a reward.
#pragma once

#include "IAdvertNetwork.h"
#include "LoadingSpinner.h"
#include "Navigator.h"
#include "analytics.h"
#include "application.h"
#include "localizer.h"
#include "sound/AudioManager.h"

class AdsController : public TaskOwner {
public:
    enum class RewardType {
        FacilityUpgrade,
        BoostTeamTraining,
        BoostIndividualTraining,
        BoostPostMatchXp,
        FreePack,
        BuyNowRefresh
    };

    AdsController(MainLoop& loop, IAdvertNetwork& network, IConsentPlatform& consent, IAnalyticsHandler& analytics,
                  AudioManager& audio, ApplicationSettingsState& settings, LoadingSpinnerViewModel& loadingSpinner,
                  ApplicationSignals& application, Navigator& navigator, ILocalizer& texts);

    // Asks for consent, then starts the network, whatever the answer.
    void SetupAds() { FollowConsent().Detach(); }
    void SetConsent(bool consent);
    void SetUserID(const QString& id);

    // Whether the player has earned the reward, once that is known. He hears of it when there is no advert.
    //
    //   if (!co_await adverts.ShowRewardedVideo(AdsController::RewardType::FacilityUpgrade)) co_return;
    Answer<bool> ShowRewardedVideo(RewardType type);
    bool IsRewardVideoAvailable() const { return isRewardVideoAvailable; }
    bool IsAdInProgress() const { return isAdInProgress; }

    static QString GetAdPlacementId(RewardType type);

private:
    Task<> FollowConsent();
    void InitializeAdsNetwork();
    void PauseMusic(bool pause);
    Task<> Show(RewardType type, Answer<bool> earned);
    Task<> WaitASecond();
    void TellThereIsNone();
    Task<> WaitForLateReward(Answer<bool> earned);

    void OnClosed(const AdvertInfo& advert);
    void OnRewarded(const AdvertPlacement& placement, const AdvertInfo& advert);
    void OnShowFailed(const AdvertError& error, const AdvertInfo& advert);

    MainLoop& loop;
    IAdvertNetwork& network;
    IConsentPlatform& consent;
    IAnalyticsHandler& analytics;
    AudioManager& audio;
    ApplicationSettingsState& settings;
    LoadingSpinnerViewModel& loadingSpinner;
    ApplicationSignals& application;
    Navigator& navigator;
    ILocalizer& texts;

    bool isRewardVideoAvailable = false, isAdInProgress = false;
    std::optional<Answer<bool>> onRewardedVideo;  // for who asked for the advert that is showing
    Subscriptions hooks;
};
