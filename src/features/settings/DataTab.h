// What is known about the player, what may be done with it, and how he gets rid of it.
#pragma once

#include "AccountDeletion.h"
#include "ScreenContainers.h"
#include "SettingsRow.h"
#include "analytics/AnalyticsServices.h"
#include "settings/FeatureSettings.h"
#include "settings/GlobalSettings.h"

class Settings_DataViewModel : public SettingsTabViewModel {
    Q_OBJECT

public:
    Settings_DataViewModel(BaseTabView& view, ILocalizer& texts, Navigator& navigator, AccountDeletion& deletion,
                           Preferences& preferences, IAttributionService& attribution,
                           const GlobalSettingsScriptable& settings, const FeatureSettingsScriptable& features,
                           const PreloadedAssetLoader& pages);

private:
    void ToggleTracking(bool on);
    void AskBeforeDeletion();

    Navigator& navigator;
    AccountDeletion& deletion;
    Preferences& preferences;
    IAttributionService& attribution;
};
