// Starts the game afresh, as it does by itself when the player comes back after a long time.
#pragma once

#include "IRPCService.h"
#include "LoadingSpinner.h"
#include "application.h"
#include "messages/ScreenMessages.h"
#include "settings/GlobalSettings.h"

class IApplicationService {
public:
    virtual ~IApplicationService() = default;
    // Ends when the start is asked for, with which the whole game is made anew: nothing of this run stays.
    virtual Task<> ResetApp() = 0;

    Events<> Resetting;  // whoever keeps something for one run only lets go of it
};

class ApplicationService : public IApplicationService, public TaskOwner {
public:
    ApplicationService(ApplicationSignals& application, GlobalSettingsScriptable& settings, const Clock& clock,
                       LoadingSpinnerViewModel& spinner, IRPCService& rpc,
                       const Broker<RequestSceneChangeEvent>& sceneChange);
    Task<> ResetApp() override;

private:
    void OnApplicationPause(bool paused);

    GlobalSettingsScriptable& settings;
    const Clock& clock;
    LoadingSpinnerViewModel& spinner;
    IRPCService& rpc;
    const Broker<RequestSceneChangeEvent>& sceneChange;
    Subscription pauses;
    Reactive<bool> resetting;
};
