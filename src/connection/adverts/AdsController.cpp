/*
 * Runs rewarded adverts from consent to reward. Setup asks for consent, subscribes to the
 * network's events and starts it. A request then waits behind a spinner, checks that an advert is
 * ready and hands it to the network. From there the events take over: a reward answers true, a
 * failure answers false, and closing without a reward starts a last wait. The progress flag admits
 * one request at a time, and the stored answer links the events to whoever asked.
 */
#include "AdsController.h"

#include "log.h"

#include <QSysInfo>

using namespace std::chrono_literals;

namespace {

struct Placement {
    const char *type, *id;
};
// In the order of RewardType.
constexpr Placement placements[] = {{"FacilityUpgrade", "RV_FacilityUpgrade"},
                                    {"BoostTeamTraining", "RV_TeamTraining"},
                                    {"BoostIndividualTraining", "RV_IndividualTraining"},
                                    {"BoostPostMatchXp", "RV_PostMatchXP"},
                                    {"FreePack", "RV_FreePack"},
                                    {"BuyNowRefresh", "RV_RefreshBuyNow"}};

// The type's number is the index into the table, so a new type needs its row at the same place. A
// value past the end throws instead of reading outside the table, and so does a negative one,
// which becomes a huge index in the cast.
const Placement& PlacementOf(AdsController::RewardType type) {
    const auto index = static_cast<std::size_t>(type);
    if (index >= std::size(placements)) throw std::out_of_range("rewardType");
    return placements[index];
}

void Say(const QString& text) { Log.Info("AdsController:: " + text); }

}  // namespace

AdsController::AdsController(MainLoop& loop, IAdvertNetwork& network, IConsentPlatform& consent,
                             IAnalyticsHandler& analytics, AudioManager& audio, ApplicationSettingsState& settings,
                             LoadingSpinnerViewModel& loadingSpinner, ApplicationSignals& application,
                             Navigator& navigator, ILocalizer& texts)
    : loop(loop),
      network(network),
      consent(consent),
      analytics(analytics),
      audio(audio),
      settings(settings),
      loadingSpinner(loadingSpinner),
      application(application),
      navigator(navigator),
      texts(texts) {}

QString AdsController::GetAdPlacementId(RewardType type) { return PlacementOf(type).id; }

// The form is asked for only after the status has been updated. Both steps share one try block, so
// a failed update skips the form as well, and the network is started all the same.
Task<> AdsController::FollowConsent() {
    try {
        co_await consent.Update();
        Say("Consent status: " + consent.Status());
        co_await consent.LoadAndShowFormIfRequired();
        Say("Consent form finished. ConsentStatus: " + consent.Status());
    } catch (const std::exception& error) {
        Log.Error(QString("Consent Error: %1. Proceeding with initialization.").arg(error.what()));
    }
    InitializeAdsNetwork();
}

void AdsController::InitializeAdsNetwork() {
    hooks.Clear();  // the game may start anew in the same run
    hooks += network.Available.Subscribe([this](const AdvertInfo& advert) {
        // Follows the network's latest report. Show reads it together with the network's own
        // answer.
        isRewardVideoAvailable = true;
        Say("Reward video AVAILABLE. AdInfo: " + advert.ToString());
    });
    hooks += network.Unavailable.Subscribe([this] {
        isRewardVideoAvailable = false;
        Say("Reward video UNAVAILABLE");
    });
    hooks += network.Opened.Subscribe([this](const AdvertInfo& advert) {
        Say("Rewarded video opened. Ad Info: " + advert.ToString());
        PauseMusic(true);
    });
    hooks += network.Clicked.Subscribe([](const AdvertPlacement& placement, const AdvertInfo& advert) {
        Say("Rewarded video clicked. Placement: " + placement.Name + ", AdInfo: " + advert.ToString());
    });
    hooks += network.Closed.Subscribe([this](const AdvertInfo& advert) { OnClosed(advert); });
    hooks += network.Rewarded.Subscribe(
        [this](const AdvertPlacement& placement, const AdvertInfo& advert) { OnRewarded(placement, advert); });
    hooks += network.ShowFailed.Subscribe(
        [this](const AdvertError& error, const AdvertInfo& advert) { OnShowFailed(error, advert); });
    hooks += application.Pause.Subscribe([this](bool paused) { network.OnApplicationPause(paused); });
    Say("Setup");
    // Starting comes after all the subscriptions, so that a report made during the start already
    // finds its handler.
    network.Start();
    Say("Validate integration");
    network.ValidateIntegration();
}

void AdsController::SetUserID(const QString& id) {
    Say("Set User ID " + id);
    network.SetUserId(id);
}

void AdsController::SetConsent(bool given) {
    Say(QString("Set Consent %1").arg(given));
    network.SetConsent(given);
    // The flag is the reverse of the consent: given true, do_not_sell is sent as "false".
    network.SetMetaData("do_not_sell", given ? "false" : "true");
}

void AdsController::PauseMusic(bool pause) {
    // With music switched off in the settings, neither pausing nor resuming reaches the audio
    // manager.
    if (settings.GetData().MusicEnabled) audio.PauseMusic(pause);
}

// Returns at once, while Show runs on its own with the same answer. The caller learns the result
// when Show or one of the event handlers gives it.
Answer<bool> AdsController::ShowRewardedVideo(RewardType type) {
    const Answer<bool> earned;
    Show(type, earned).Detach();
    return earned;
}

void AdsController::TellThereIsNone() { navigator.Toast(texts.LocalizeAsync("advert-none")); }

// The spinner needs a task to wait for, and this one keeps it up for a second before the advert is
// looked for.
Task<> AdsController::WaitASecond() { co_await loop.Delay(1s); }

Task<> AdsController::Show(RewardType type, Answer<bool> earned) {
    const auto [name, placement] = PlacementOf(type);
    Say(QString("Attempting to show Rewarded Video. Type: ") + name);
    // A second request gets false straight away, without a toast. It leaves the flag and the
    // stored answer alone, because both belong to the request that came first.
    if (isAdInProgress) {
        Log.Warn(
            QString("AdsController:: ShowRewardedVideo called for %1 but an ad is already in progress.").arg(name));
        co_return earned.Give(false);
    }
    // Set before the first wait, so that another request made while the spinner turns is refused.
    isAdInProgress = true;
    co_await loadingSpinner.ShowSpinner(WaitASecond());
    // Checked only after the spinner, since an advert may arrive or vanish during that second. The
    // last event and the network itself must both say that one is there.
    if (!isRewardVideoAvailable || !network.IsRewardedVideoAvailable()) {
        Log.Warn(QString("AdsController:: ShowRewardedVideo called for %1, but ad is not available/ready.").arg(name));
        // The flag has to be cleared on this path too, as no event will follow to do it, and later
        // requests would all be refused.
        isAdInProgress = false;
        TellThereIsNone();
        co_return earned.Give(false);
    }
    Say(QString("Ad is available for %1, proceeding to show.").arg(name));
    // Stored before the call, so that an event raised from inside it finds the answer. The task
    // then ends without giving one, which is left to the handlers below.
    onRewardedVideo = earned;
    network.ShowRewardedVideo(placement);
}

void AdsController::OnRewarded(const AdvertPlacement& placement, const AdvertInfo& advert) {
    // An advert without a known revenue reports an empty value and not 0, which would read as a
    // real amount.
    analytics.LogEvent("ad_impression", "success",
                       EventParameters{{"ad_platform", QSysInfo::productType()},
                                       {"ad_source", advert.AdNetwork},
                                       {"ad_format", "reward video"},
                                       {"ad_unit_name", advert.AdUnitName},
                                       {"ad_unit_code", "-"},
                                       {"currency", "USD"},
                                       {"value", advert.Revenue ? QVariant(*advert.Revenue) : QVariant()},
                                       {"ad_placement", placement.Name}});
    isAdInProgress = false;
    Say(QString("Rewarded video rewarded. Placement: %1, Reward: %2 %3, AdInfo: %4")
            .arg(placement.Name, QString::number(placement.RewardAmount), placement.RewardName, advert.ToString()));
    // The field is emptied before the answer is given. OnClosed then sees that nothing is
    // outstanding, and a repeated reward event finds nobody to tell.
    if (const auto earned = std::exchange(onRewardedVideo, std::nullopt)) earned->Give(true);
}

void AdsController::OnClosed(const AdvertInfo& advert) {
    isAdInProgress = false;
    Say("Rewarded video closed. Ad Info: " + advert.ToString());
    PauseMusic(false);
    // When the reward came first, the field is already empty and no wait starts. Otherwise the
    // answer stays in the field during the wait, where OnRewarded can still find it and give true.
    if (onRewardedVideo) WaitForLateReward(*onRewardedVideo).Detach();
}

// Networks may report the reward after the advert has closed.
Task<> AdsController::WaitForLateReward(Answer<bool> earned) {
    // The caller must not wait forever when no reward comes, so ten seconds after closing the
    // answer is false.
    co_await loop.Delay(10s);
    earned.Give(false);
}

void AdsController::OnShowFailed(const AdvertError& error, const AdvertInfo& advert) {
    isAdInProgress = false;
    Log.Error(QString("AdsController:: Rewarded video show failed. ErrorCode: %1, Description: %2, AdInfo: %3")
                  .arg(QString::number(error.Code), error.Description, advert.ToString()));
    analytics.LogEvent("adReward_failed", "failed", "true");
    PauseMusic(false);  // it may have opened before
    // The toast is shown only when a request is still unanswered. Emptying the field keeps later
    // events from answering it again.
    if (const auto earned = std::exchange(onRewardedVideo, std::nullopt)) {
        TellThereIsNone();
        earned->Give(false);
    }
}
