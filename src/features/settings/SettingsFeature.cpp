/*
 * Registers the services behind the settings, then the modal, then its tabs with the page each is
 * drawn by. The services go into the root scope because they work on while the settings are closed
 * or built anew. A new tab needs an entry here and another in SettingsModalViewModel's list.
 */
#include "SettingsFeature.h"

#include "AccountTab.h"
#include "DataTab.h"
#include "GameSettingsTab.h"
#include "OtherTabs.h"
#include "SettingsModalViewModel.h"
#include "ShippedPages.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;
using enum UIConstants::TabViewID;
using Shown = UIRegistry::Shown;

void RegisterSettings(Scope& root) {
    // Its constructor rewrites links in the global settings, which has to happen before the data
    // tab copies them.
    root.EntryPoint<ShippedPages>();
    root.Single<LanguageChange>();
    root.Single<AccountDeletion>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterModalDependencyWithData<SettingsModalViewModel>(ModalViewID::SettingsModal,
                                                                     "Settings/SettingsModal");
    // Four of the tabs share this page, since they are nothing but rows; the account tab has its
    // own.
    registry.RegisterTabDependencyWithData<Settings_GameSettingsViewModel>(Settings_GameSettings,
                                                                           "Settings/SettingsTab", Shown::Once);
    registry.RegisterTabDependencyWithData<Settings_DataViewModel>(Settings_Data, "Settings/SettingsTab", Shown::Once);
    registry.RegisterTabDependencyWithData<Settings_AccountViewModel>(Settings_Account, "Settings/AccountTab",
                                                                      Shown::Once);
    registry.RegisterTabDependencyWithData<Settings_OtherSettingsViewModel>(Settings_OtherSettings,
                                                                            "Settings/SettingsTab", Shown::Once);
    // Registered like the others, though the modal switches this tab off.
    registry.RegisterTabDependencyWithData<Settings_DebugViewModel>(Settings_Debug, "Settings/SettingsTab",
                                                                    Shown::Once);
}
