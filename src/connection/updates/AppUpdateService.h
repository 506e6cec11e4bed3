// Stops a version of the game that is too old for its servers.
#pragma once

#include "ILiveOpsClient.h"
#include "settings/GlobalSettings.h"

struct UpdateRequired : std::runtime_error {
    using std::runtime_error::runtime_error;
};

class IAppUpdateService {
public:
    virtual ~IAppUpdateService() = default;
    // Fails with UpdateRequired for a version that is too old, with anything else when it can't be told. Keeps the
    // addresses of the stores.
    virtual Task<> AppUpdateRequired(QString flagName) = 0;
};

class AppUpdateService : public IAppUpdateService, public TaskOwner {
public:
    AppUpdateService(ILiveOpsClient& liveOps, GlobalSettingsScriptable& settings)
        : liveOps(liveOps), settings(settings) {}

    Task<> AppUpdateRequired(QString flagName) override;
    // Versions have two to four numbers: 1.10 is newer than 1.9, and 1.2.0 than 1.2.
    static void IsMinVersionGreater(const QString& minVersion, const QString& appVersion);

private:
    ILiveOpsClient& liveOps;
    GlobalSettingsScriptable& settings;
};
