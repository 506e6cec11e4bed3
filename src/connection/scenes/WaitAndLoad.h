// Builds the scope of a scene once that scene is the only one loaded.
#pragma once

#include "Scenes.h"
#include "analytics/AnalyticsServices.h"

#include <functional>

class WaitAndLoad {
public:
    WaitAndLoad(const Scenes& scenes, IAnalyticsService& analytics, const QString& sceneName,
                std::function<void()> buildScope)
        : scenes(scenes), analytics(analytics), sceneName(sceneName), buildScope(std::move(buildScope)) {}

    // In each frame.
    void Tick();

private:
    const Scenes& scenes;
    IAnalyticsService& analytics;
    const QString sceneName;
    const std::function<void()> buildScope;
    bool built = false;
};
