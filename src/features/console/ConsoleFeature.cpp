/*
 * Brings the console and its tools into the scopes of the app, the game and the match, and puts
 * its page on the window. The app's scope gets the console, its service and the first tools, and
 * ConsoleStart adds the ones for the world and the device once the features are known.
 * ConsoleWindow waits until the console is first seen before it makes the page.
 */
#include "ConsoleFeature.h"

#include "ClubPlugins.h"
#include "DevicePlugins.h"
#include "GameWorldPlugin.h"
#include "MarketPlugins.h"
#include "PageEngine.h"
#include "PlayersPlugin.h"
#include "ProgressPlugins.h"
#include "ScreenContainers.h"
#include "Sort.h"
#include "TestViews.h"
#include "fixtures/FixturePlugin.h"

static bool HasDebugButtons(const FeatureSettingsScriptable& features) {
    return features.FeatureEnabled(GWDConstants::DevConsoleDebugButtons);
}

// Nothing is asked of the features here, as they may not be known yet; AddTools asks them later.
void RegisterConsole(Scope& root) {
    root.EntryPoint<TSIngameDebugConsole>();
    root.Single<TSIDCService>();
    root.Single<ConsoleStart>();
    root.Single<GameWorldPlugin>();
    root.Single<DeviceLevelPlugin>();
    RegisterTools<SaveLogsToFilePlugin>(root);
    RegisterTestViews(root);
}

void RegisterConsoleOfGame(Scope& scene) {
    // Asked once, while the scene is put together. A feature switched on later brings no tools
    // into a scene that already stands.
    if (!HasDebugButtons(scene.Get<FeatureSettingsScriptable>())) return;
    RegisterTools<BuyNowPlugin, FixturePlugin, AuctionsPlugin, PlayersPlugin, TrainingPlugin, AssistantManagerPlugin,
                  CurrencyPlugin, ClubPlugin, ScoutingPlugin, NotificationsPlugin, SeasonPassPlugin,
                  EventLeaderboardPlugin, MonetisationPlugin, DailyLoginPlugin, LocalisationPlugin, InventoryPlugin,
                  TestViewsPlugin>(scene);
    scene.EntryPoint<TSSandbox::Sort>();
}

void RegisterConsoleOfMatch(Scope& scene) { RegisterTools<MatchPlugin>(scene); }

// A start that was interrupted begins anew.
void ConsoleStart::AddTools() {
    // The kept subscriptions show whether the tools are there already, so a repeated call doesn't
    // add the buttons twice.
    if (tools.Count() || !HasDebugButtons(features)) return;
    service.AddDefaultButtons();
    tools += service.RegisterPlugin(GameWorldPlugin::key, root.Get<GameWorldPlugin>());
    tools += service.RegisterPlugin(DeviceLevelPlugin::key, root.Get<DeviceLevelPlugin>());
}

void ConsoleStart::Show() {
    // Each feature either shows or hides its part, so another call after a change puts both right.
    features.FeatureEnabled(GWDConstants::DevConsoleEnabled) ? service.ShowManager() : service.HideManager();
    features.FeatureEnabled(GWDConstants::DevConsoleStartOpen) ? service.ShowLogWindow() : service.HideLogWindow();
}

ConsoleWindow::ConsoleWindow(Scope& root, QQuickItem& window) : console(root.Get<TSIngameDebugConsole>()) {
    // Popup and log window share this handler: whichever is seen first makes the page, and the
    // other then finds it there. It refers to the scope and the window, which must outlive the
    // subscriptions.
    const auto show = [this, &root, &window](bool now) {
        if (now && !page) Show(root, window);
    };
    seen += console.popup.Subscribe(show);
    seen += console.isOpen.Subscribe(show);
}

void ConsoleWindow::Show(Scope& root, QQuickItem& window) {
    QQmlComponent component(&root.Get<PageEngine>(), QUrl("qrc:/Goalward/Console/ConsoleWindow.qml"));
    // Above the assistant's notes, which would lie on the tools.
    page = Lay(component, {{"viewModel", QVariant::fromValue(&console)}, {"z", 2}}, window);
}

bool ConsoleWindow::Close() {
    // Only an open log window counts as something to close, not the popup.
    if (!console.isOpen) return false;
    console.hideLogWindow();
    return true;
}
