/*
 * Wires up the objects of the game. RegisterGame fills the root scope with what lasts for the
 * whole run. AddScenes then ties each scene name from the settings to one of the four functions at
 * the end, which SceneLoader calls with a fresh child scope when it loads that scene. What they
 * register is therefore made anew for each visit, while the scenes share what the root holds.
 */
#include "Scopes.h"

#include "BaseEntryPoint.h"
#include "Connection.h"
#include "ConsoleFeature.h"
#include "Features.h"
#include "FixturesFeature.h"
#include "FrameFeature.h"
#include "GameClock.h"
#include "GameEntryPoint.h"
#include "InboxFeature.h"
#include "InitialEntryPoint.h"
#include "LastClub.h"
#include "LiveFeature.h"
#include "MatchEntryPoint.h"
#include "MatchdayFeature.h"
#include "NewUserEntryPoint.h"
#include "RPCService.h"
#include "Repositories.h"
#include "Services.h"
#include "SignedSponsors.h"
#include "SleepWatch.h"
#include "States.h"
#include "TutorialFeature.h"
#include "analytics/AnalyticsServices.h"
#include "device/DeviceData.h"
#include "localizer.h"
#include "parameters/ModalParams.h"
#include "phone.h"
#include "registration.h"
#include "sound/MatchDayAudioController.h"

namespace {

// Says what went wrong in the error modal.
class ErrorNotice : public IErrorNotice {
public:
    explicit ErrorNotice(Navigator& navigator) : navigator(navigator) {}
    // Doesn't wait for the modal: its task is detached, and the text goes in unchanged.
    void Show(const QString& text) override {
        ErrorModalParam error;
        error.message = text;
        navigator.ShowModal(UIConstants::ModalViewID::ErrorModal, error).Detach();
    }

private:
    Navigator& navigator;
};

// How long the game's scene takes to build, for the analytics. The first of its entry points.
class GameSceneStep {
public:
    // The time from construction to Start is what the two events measure.
    explicit GameSceneStep(IAnalyticsService& analytics) : analytics(analytics) { Tell("Start"); }
    void Start() { Tell("Completed"); }

private:
    void Tell(const char* how) { analytics.LogEvent("LoadingStep", {{"GameLifeTimeScope", how}}); }
    IAnalyticsService& analytics;
};

}  // namespace

void RegisterGame(Scope& root) {
    root.Single<GameClock, Clock>();
    root.Single<Preferences>();
    root.Single<Localizer, ILocalizer>();
    RegisterState(root);
    RegisterScreens(root);
    RegisterConnection(root);
    RegisterPhone(root);
    root.Single<ErrorNotice, IErrorNotice>();
    RegisterServices(root);
    RegisterRepositories(root);
    // Reports 0 bytes to download, so whoever asks through the interface finds nothing to fetch.
    root.Single<ShippedAssets, IRemoteAssets>();
    root.Single<Welcome>();
    root.Single<SceneLoader>();
    root.EntryPoint<BaseEntryPoint>();
    root.EntryPoint<SleepWatch>();
    RegisterFeatures(root);
}

// Needs RegisterGame first, for the SceneLoader. A scene left out here can't be reached by a
// RequestSceneChangeEvent, as the loader drops names it doesn't know.
void AddScenes(Scope& root) {
    const auto& settings = root.Get<GlobalSettingsScriptable>();
    auto& scenes = root.Get<SceneLoader>();
    scenes.Add(settings.loadingScene, InitialSceneLifetimeScope);
    scenes.Add(settings.clubCreationScene, NewUserLifetimeScope);
    scenes.Add(settings.gameScene, GameLifetimeScope);
    scenes.Add(settings.matchScene, MatchLifetimeScope);
}

// StartServices refers to the other three bundles, so all four live together in this scope.
void InitialSceneLifetimeScope(Scope& scope) {
    scope.Single<StartPhone>();
    scope.Single<StartServers>();
    scope.Single<StartClub>();
    scope.Single<StartServices>();
    scope.EntryPoint<InitialEntryPoint>();
}

// Registers nothing else, so whatever the entry point's constructor takes has to come from a scope
// above.
void NewUserLifetimeScope(Scope& scope) { scope.EntryPoint<NewUserEntryPoint>(); }

// Runs again when a match leads back to the game, so nothing here may count on being built only
// once in a run.
void GameLifetimeScope(Scope& scope) {
    scope.EntryPoint<GameSceneStep>();
    scope.EntryPoint<DeviceDataManager>();
    RegisterFrame(scope);
    RegisterFixturesOfGame(scope);
    RegisterMatchdayOfGame(scope);
    RegisterInboxOfGame(scope);
    RegisterTutorialOfGame(scope);
    scope.Single<GameEntryPoint::Services>();
    scope.EntryPoint<GameEntryPoint>();
    scope.EntryPoint<LastClub>();
    scope.EntryPoint<SignedSponsors>();
    RegisterConsoleOfGame(scope);
}

void MatchLifetimeScope(Scope& scope) {
    scope.Single<MatchDayAudioController>();
    RegisterFixturesOfMatch(scope);
    RegisterLiveOfMatch(scope);
    scope.EntryPoint<MatchEntryPoint>();
    RegisterConsoleOfMatch(scope);
}
