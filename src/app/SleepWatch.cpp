#include "SleepWatch.h"

#include "log.h"

// From one frame to the next the clock has moved on. Who founds a club has seen nothing yet that is out of date.
void SleepWatch::Tick() {
    const Moment now = Clock().Now();  // the game's own may be set to another world's
    const std::chrono::duration<float, std::ratio<60>> asleep = now - std::exchange(lastFrame, now);
    if (asleep.count() <= settings.resetAfterMinutes || scenes.active.Get() == settings.clubCreationScene) return;
    Log.Debug(QString("Paused = False - Time since last pause: %1 minutes").arg(asleep.count()));
    StartAnew().Detach();
}

// The network may need a moment to come back. Nobody is torn away from a match or an open sheet.
Task<> SleepWatch::StartAnew() {
    while (!co_await network.Ping()) co_await loop.Delay(std::chrono::seconds(1));
    co_await loop.Until([this] { return scenes.active.Get() == settings.gameScene && !navigator.GetModalCount(); });
    co_await application.ResetApp();
}
