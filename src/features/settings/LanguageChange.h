// Puts the whole game into another language. It outlives the settings, which open anew in it.
#pragma once

#include "ILiveOpsClient.h"
#include "LoadingSpinner.h"
#include "Navigator.h"
#include "analytics.h"
#include "localizer.h"

// Choose starts the change behind a spinner and returns at once. The flag it shares with Change
// lets one change run at a time, so a choice made meanwhile is dropped, not queued.
class LanguageChange : public TaskOwner {
public:
    LanguageChange(Localizer& localizer, Navigator& navigator, LoadingSpinnerViewModel& spinner,
                   IAnalyticsHandler& analytics, ILiveOpsClient& liveOps, MainLoop& loop)
        : localizer(localizer),
          navigator(navigator),
          spinner(spinner),
          analytics(analytics),
          liveOps(liveOps),
          loop(loop) {}

    void Choose(const QString& code) { spinner.ShowSpinner(Change(code)).Detach(); }

private:
    // Takes the code by value: the task still needs it after its pauses, when the caller's string
    // may be gone.
    Task<> Change(QString code);

    Localizer& localizer;
    Navigator& navigator;
    LoadingSpinnerViewModel& spinner;
    IAnalyticsHandler& analytics;
    ILiveOpsClient& liveOps;
    MainLoop& loop;
    Reactive<bool> changing;
};
