/*
 * Polls the scenes in each frame until its own is both active and alone, then builds the scope
 * between two analytics events.
 */
#include "WaitAndLoad.h"

void WaitAndLoad::Tick() {
    if (built || scenes.active.Get() != sceneName || scenes.loaded != QStringList(sceneName)) return;
    // Set first, so that a Tick from within buildScope can't build again.
    built = true;
    analytics.LogEvent("LoadingStep", {{"GameLifeTimeScope", "Start"}});
    buildScope();
    analytics.LogEvent("LoadingStep", {{"GameLifeTimeScope", "Completed"}});
}
