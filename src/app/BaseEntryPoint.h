// Leaves the empty first scene for the start, and remembers what a tapped notification wants to open.
#pragma once

#include "SceneLoader.h"
#include "notifications/ILocalNotifications.h"
#include "settings/GlobalSettings.h"

class BaseEntryPoint : public TaskOwner {
public:
    BaseEntryPoint(SceneLoader& scenes, Navigator& navigator, IAnalyticsHandler& analytics,
                   const GlobalSettingsScriptable& settings, ILocalNotifications& notifications, const Clock& clock)
        : scenes(scenes),
          navigator(navigator),
          analytics(analytics),
          settings(settings),
          notifications(notifications),
          clock(clock) {}

    void Start() { Run().Detach(); }

private:
    Task<> Run();

    SceneLoader& scenes;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    const GlobalSettingsScriptable& settings;
    ILocalNotifications& notifications;
    const Clock& clock;
};
