// What is known about the player, what may be done with it, and how he gets rid of it.
#pragma once

#include "AccountDeletion.h"
#include "SettingsRow.h"
#include "analytics/TrackingConsent.h"
#include "settings/FeatureSettings.h"
#include "settings/GlobalSettings.h"

class Settings_DataViewModel : public SettingsTabViewModel {
    Q_OBJECT

public:
    Settings_DataViewModel(BaseTabView& view, ILocalizer& texts, Navigator& navigator, AccountDeletion& deletion,
                           TrackingConsent& tracking, const GlobalSettingsScriptable& settings,
                           const FeatureSettingsScriptable& features);

private:
    void AskBeforeDeletion();

    Navigator& navigator;
    AccountDeletion& deletion;
    TrackingConsent& tracking;
};
