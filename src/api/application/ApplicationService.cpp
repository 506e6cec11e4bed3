/*
 * Measures how long the game was paused and starts it afresh when that was longer than the
 * settings allow. A pause stores its moment in the shared settings, the resume compares it with
 * the clock, and ResetApp disconnects, tells its listeners and asks for the first scene, in that
 * order.
 */
#include "application/ApplicationService.h"

#include "log.h"
#include "one_at_a_time.h"

ApplicationService::ApplicationService(ApplicationSignals& application, GlobalSettingsScriptable& settings,
                                       const Clock& clock, LoadingSpinnerViewModel& spinner, IRPCService& rpc,
                                       const Broker<RequestSceneChangeEvent>& sceneChange)
    : settings(settings),
      clock(clock),
      spinner(spinner),
      rpc(rpc),
      sceneChange(sceneChange),
      pauses(application.Pause.Subscribe([this](bool paused) { OnApplicationPause(paused); })) {}

void ApplicationService::OnApplicationPause(bool paused) {
    if (paused) {
        settings.lastPausedTime = clock.Now();
        return;
    }
    if (settings.lastPausedTime == noMoment) return;  // some systems resume a game that has just started
    // Fractions count: 90 seconds away are 1.5 minutes.
    const std::chrono::duration<float, std::ratio<60>> away = clock.Now() - settings.lastPausedTime;
    Log.Debug(QString("Paused = False - Time since last pause: %1 minutes").arg(away.count()));
    if (away.count() > settings.resetAfterMinutes) ResetApp().Detach();
}

Task<> ApplicationService::ResetApp() {
    // A second call during a reset ends at once, without waiting for the first.
    if (resetting) co_return;
    const Raised flag(resetting);
    co_await spinner.ShowSpinner(rpc.Disconnect());
    Resetting.Raise();
    sceneChange.Publish({settings.initialScene, EnqueueType::ChildOfBase, true});
}
