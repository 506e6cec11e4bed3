// Who brings tools to the testers' console, and whether the console is there.
#pragma once

#include "TSIngameDebugConsole.h"
#include "core/IIDCPlugin.h"

class TSIDCService {
public:
    explicit TSIDCService(TSIngameDebugConsole& console) : console(console) {}

    // Its buttons stay for as long as the subscription lives, or until another plugin comes under the same name.
    [[nodiscard]] Subscription RegisterPlugin(const QString& name, IIDCPlugin& plugin);

    void AddDefaultButtons() { console.AddDefaultButtons(); }
    void ShowManager() { console.popup = true; }
    void HideManager() { console.popup = false; }
    void ShowLogWindow() { console.showLogWindow(); }
    void HideLogWindow() { console.hideLogWindow(); }
    bool GetManagerState() const { return console.popup; }

private:
    struct Entry {
        const IIDCPlugin* plugin;
        TSIngameDebugConsole::Added added;
    };
    void Withdraw(const QString& name, const IIDCPlugin* plugin);

    TSIngameDebugConsole& console;
    OrderedMap<QString, Entry> plugins;
};

// The tools that a scope brings. They end with it: nothing of a closed scene can be pressed.
template <class... Plugins> class ConsoleTools {
public:
    ConsoleTools(Scope& scope, TSIDCService& service) : scope(scope), service(service) {}
    void Start() { ((tools += service.RegisterPlugin(Plugins::key, scope.Get<Plugins>())), ...); }
    void Dispose() { tools.Clear(); }

private:
    Scope& scope;
    TSIDCService& service;
    Subscriptions tools;
};
template <class... Plugins> void RegisterTools(Scope& scope) {
    (scope.Single<Plugins>(), ...);
    scope.EntryPoint<ConsoleTools<Plugins...>>();
}
