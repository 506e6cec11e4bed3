#include "SceneLoader.h"

#include "log.h"
#include "one_at_a_time.h"

SceneLoader::SceneLoader(Scope& root, UIRegistry& registry, Navigator& navigator, Scenes& scenes,
                         LoadingSpinnerViewModel& spinner, MainLoop& loop,
                         const Broker<RequestSceneChangeEvent>& requests)
    : root(root),
      registry(registry),
      navigator(navigator),
      scenes(scenes),
      spinner(spinner),
      loop(loop),
      requesting(requests.Subscribe([this](const auto& request) { Request(request); })) {}

// One change after another. Who wishes for the same scene again joins the change that is under way.
void SceneLoader::Request(const RequestSceneChangeEvent& request) {
    if (!known.contains(request.newSceneName)) return;  // the start of a whole new run is the game's own
    const bool isFirst = wishes.empty();
    if (isFirst || wishes.back().scene != request.newSceneName)
        wishes.push_back({request.newSceneName, request.enqueueType, request.wipeNavigator, {}});
    if (request.callbackOnChange) wishes.back().callbacks.push_back(request.callbackOnChange);
    if (isFirst) FollowWishes().Detach();
}

Task<> SceneLoader::FollowWishes() {
    const Departure departure(spinner);
    while (!wishes.empty()) {
        co_await loop.Until([this] { return !loading; });
        Wish& wish = wishes.front();  // until all have heard of it: who wishes for more queues behind it
        const QString current = scenes.active;
        if (current == wish.scene) {
            Log.Error("attempted to change to the same scene");
        } else {
            if (wish.wipeNavigator) WipeNavigator();
            co_await spinner.ShowSpinner(Load(current, wish.scene, ParentFor(wish.parent)));
            while (!wish.callbacks.empty())
                for (const auto& call : std::exchange(wish.callbacks, {})) call();
        }
        wishes.pop_front();
    }
}

void SceneLoader::EndAll() {
    StopTasks();
    for (const auto& scope : std::exchange(scopes, {})) scope->End();
}

void SceneLoader::WipeNavigator() {
    if (auto* top = navigator.GetTopScreen()) top->Close();
    navigator.CloseAllModals();
    navigator.ResetNavigator(false);
}

std::shared_ptr<Scope> SceneLoader::ParentFor(EnqueueType type) const {
    const auto current = GetScenesLifetimeScope(scenes.active);
    return type == EnqueueType::ChildOfCurrent && current ? current : root.shared_from_this();
}

Task<> SceneLoader::LoadSceneAsync(QString currentScene, QString newScene) {
    if (currentScene == newScene) {
        Log.Warn("Attempted to load the same scene that is currently open");
        co_return;
    }
    co_await Load(currentScene, newScene, root.shared_from_this());
}

Task<> SceneLoader::Load(QString currentScene, QString newScene, std::shared_ptr<Scope> parent) {
    const Raised flag(loading);
    Log.Debug("Changing scene from " + currentScene + " to " + newScene);
    const auto scope = parent->Child();
    known.value(newScene)(*scope);
    scopes[newScene] = scope;
    navigator.ResetNavigator(false);  // nobody steps back into a scene that is over
    registry.SetCurrentLifetimeScope(scope);
    navigator.SetCurrentLifetimeScope(scope);
    scenes.active = newScene;
    Loaded.Raise(newScene, *scope);
    scope->Start();
    Log.Debug(newScene + " loaded. Unloading of " + currentScene + " starting");
    // It goes only later: whoever asked for the change may belong to it and still be running.
    const auto old = scopes.take(currentScene);
    if (old) old->End();
    co_await loop.EndOfFrame();
    co_await loop.EndOfFrame();
    Log.Debug(newScene + " fully loaded. " + currentScene + " fully nuked");
}
