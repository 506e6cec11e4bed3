/*
 * Sets up the settings modal: the constructor lists the tabs in order with their text keys and
 * takes over the application's version, and OnShown brings the tabs to life.
 */
#include "SettingsModalViewModel.h"

#include <QCoreApplication>

using enum UIConstants::TabViewID;

SettingsModalViewModel::SettingsModalViewModel(BaseModalView& view, Navigator& navigator)
    : BaseModalViewModel(view),
      navigator(navigator),
      tabs(view, {{Settings_GameSettings, "settings-game"},
                  {Settings_Data, "settings-data"},
                  {Settings_Account, "settings-account"},
                  {Settings_OtherSettings, "settings-other"},
                  {Settings_Debug, "settings-debug"}}) {
    version = QCoreApplication::applicationVersion();
}

Task<> SettingsModalViewModel::OnShown() {
    // Done before Initialize, so that the tab is already off when the others are set up.
    tabs.SetTabActive(Settings_Debug, false);  // not for players
    tabs.Initialize({}, navigator);
    co_return;
}
