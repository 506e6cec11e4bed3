// The testers' console, and who brings it which tools. Players see nothing of it unless they ask for it in the
// settings.
#pragma once

#include "TSIDCService.h"

struct FeatureSettingsScriptable;

void RegisterConsole(Scope& root);
void RegisterConsoleOfGame(Scope& scene);
void RegisterConsoleOfMatch(Scope& scene);

// What the start knows before the console can show it.
class ConsoleStart {
public:
    ConsoleStart(Scope& root, TSIDCService& service, const FeatureSettingsScriptable& features)
        : root(root), service(service), features(features) {}
    void AddTools();  // once the features are known
    void Show();      // once nothing bars the way into the game

private:
    Scope& root;
    TSIDCService& service;
    const FeatureSettingsScriptable& features;
    Subscriptions tools;
};

// Its page lies on all else in the window. It is made when the console is first seen.
class ConsoleWindow {
public:
    ConsoleWindow(Scope& root, QQuickItem& window);

    // Whether there was one to close.
    bool Close();

private:
    void Show(Scope& root, QQuickItem& window);

    TSIngameDebugConsole& console;
    std::unique_ptr<QQuickItem> page;
    Subscriptions seen;
};
