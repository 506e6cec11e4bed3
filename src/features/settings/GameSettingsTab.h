// How the game behaves: a switch for each one of the player's settings, and his language.
#pragma once

#include "LanguageChange.h"
#include "Scenes.h"
#include "SettingsRow.h"
#include "settings/ApplicationSettingsState.h"
#include "settings/GlobalSettings.h"

class Settings_GameSettingsViewModel : public SettingsTabViewModel {
    Q_OBJECT

public:
    Settings_GameSettingsViewModel(BaseTabView& view, ILocalizer& texts, ApplicationSettingsState& state,
                                   LanguageChange& language, const Scenes& scenes,
                                   const GlobalSettingsScriptable& settings);

    // The key of a switch's label: "MusicEnabled" is "music".
    static QString ToKebabCase(QString name);

private:
    Made LanguageDropdown(LanguageChange& language) const;
};
