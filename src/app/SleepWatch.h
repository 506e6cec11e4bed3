// Notices that the computer has slept. A phone tells that it puts the game away; a laptop is closed without a word.
#pragma once

#include "Navigator.h"
#include "Scenes.h"
#include "application/ApplicationService.h"
#include "reachability/INetwork.h"

class SleepWatch : public TaskOwner {
public:
    SleepWatch(IApplicationService& application, INetwork& network, const GlobalSettingsScriptable& settings,
               const Scenes& scenes, const Navigator& navigator, MainLoop& loop)
        : application(application),
          network(network),
          settings(settings),
          scenes(scenes),
          navigator(navigator),
          loop(loop) {}

    void Tick();

private:
    Task<> StartAnew();

    IApplicationService& application;
    INetwork& network;
    const GlobalSettingsScriptable& settings;
    const Scenes& scenes;
    const Navigator& navigator;
    MainLoop& loop;
    Moment lastFrame = Clock().Now();
};
