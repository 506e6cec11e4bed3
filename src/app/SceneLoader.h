// Switches between the scenes of the game. Each scene has a scope for what only it needs; it ends with the scene, and
// its memory goes with the last scene that stands on it.
#pragma once

#include "LoadingSpinner.h"
#include "Navigator.h"
#include "Scenes.h"
#include "UIRegistry.h"

#include <deque>

class SceneLoader : public TaskOwner {
public:
    // Registers what the scene needs in a fresh scope.
    using Configure = void (*)(Scope& scope);

    SceneLoader(Scope& root, UIRegistry& registry, Navigator& navigator, Scenes& scenes,
                LoadingSpinnerViewModel& spinner, MainLoop& loop, const Broker<RequestSceneChangeEvent>& requests);

    void Add(const QString& name, Configure configure) { known[name] = configure; }

    // Goes on once the new scene has started and the old one is gone. The new scope lies below the root scope.
    Task<> LoadSceneAsync(QString currentScene, QString newScene);
    // Nothing for a scene that isn't loaded.
    std::shared_ptr<Scope> GetScenesLifetimeScope(const QString& name) const { return scopes.value(name); }

    // The scopes hold the root scope, which holds this loader: it can't go before this.
    void EndAll();

    // The scope of a scene that has just started, before the old one ends.
    Events<const QString&, Scope&> Loaded;

private:
    struct Wish {
        QString scene;
        EnqueueType parent;
        bool wipeNavigator;
        std::vector<std::function<void()>> callbacks;
    };
    void Request(const RequestSceneChangeEvent& request);
    Task<> FollowWishes();
    void WipeNavigator();
    Task<> Load(QString currentScene, QString newScene, std::shared_ptr<Scope> parent);
    std::shared_ptr<Scope> ParentFor(EnqueueType type) const;

    Scope& root;
    UIRegistry& registry;
    Navigator& navigator;
    Scenes& scenes;
    LoadingSpinnerViewModel& spinner;
    MainLoop& loop;
    QHash<QString, Configure> known;
    QHash<QString, std::shared_ptr<Scope>> scopes;
    std::deque<Wish> wishes;
    Reactive<bool> loading;
    Subscription requesting;
};
