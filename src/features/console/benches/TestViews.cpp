/*
 * Makes the test screens, modals and sheets known to the game and gives testers buttons for them.
 * RegisterTestViews ties view IDs to view models and pages in the root scope; TestViewsPlugin
 * later adds console buttons that open views through the navigator by the same IDs.
 */
#include "TestViews.h"

#include "APITestScreenViewModel.h"
#include "TestModals.h"
#include "TestScreen2ViewModel.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

void RegisterTestViews(Scope& root) {
    // TestScreenViewModel takes both brokers in its constructor, so they have to be registered for
    // that screen to be made.
    RegisterBrokers<AddPlayerEvent, RemovePlayerEvent>(root);
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<TestScreenViewModel, Scoped<DebugSpawnBar>>(ScreenViewID::TestScreen,
                                                                            "Console/benches/TestScreen");
    registry.RegisterDependency<TestScreen2ViewModel, Scoped<DebugSpawnBar>>(ScreenViewID::TestScreen2,
                                                                             "Console/benches/TestScreen2");
    registry.RegisterDependency<APITestScreenViewModel, Scoped<DebugSpawnBar>>(ScreenViewID::APITestScreen,
                                                                               "Console/benches/APITestScreen");
    registry.RegisterModalDependencyWithData<TestModalViewModel>(ModalViewID::TestModal, "Console/benches/TestModal");
    registry.RegisterModalDependencyWithData<TestTabbedModalViewModel>(ModalViewID::TabbedModal,
                                                                       "Console/benches/TabbedModal");
    // The keys Tab1 to Tab3 must match the names in TestTabbedModalViewModel's tabs, which asks
    // for its sheets by them.
    for (const int sheet : {1, 2, 3})
        root.Get<PreloadedAssetLoader>().AddObject(QString("Tab%1").arg(sheet),
                                                   QString("Console/benches/TestSheet%1").arg(sheet));
}

void TestViewsPlugin::Register(TSIngameDebugConsole& console) {
    // AchievementsScreen gets a button here but is not among the screens registered above; the
    // same goes for EndOfSeasonReportModal below. The lambdas reach navigator through this, so the
    // plugin must outlive its buttons.
    for (const auto screen : {ScreenViewID::TestScreen, ScreenViewID::TestScreen2, ScreenViewID::APITestScreen,
                              ScreenViewID::AchievementsScreen})
        console.AddButton(EnumName(screen), [this, screen] { navigator.ShowScreen(screen).Detach(); }, "Test Screens");
    for (const auto modal : {ModalViewID::TestModal, ModalViewID::TabbedModal, ModalViewID::EndOfSeasonReportModal})
        console.AddButton(EnumName(modal), [this, modal] { navigator.ShowModal(modal).Detach(); }, "Test Screens");
}
