// Ways to those who make the game; and what developers look into.
#pragma once

#include "SettingsRow.h"
#include "TSIDCService.h"
#include "clubs/ClubState.h"
#include "fixtures/FixtureState.h"
#include "players/PlayerState.h"
#include "settings/GlobalSettings.h"

class Settings_OtherSettingsViewModel : public SettingsTabViewModel {
    Q_OBJECT

public:
    Settings_OtherSettingsViewModel(BaseTabView& view, ILocalizer& texts, const GlobalSettingsScriptable& settings,
                                    TSIDCService& console);
};

// Writes what the game knows into files. Its tab is hidden from players.
class Settings_DebugViewModel : public SettingsTabViewModel {
    Q_OBJECT

public:
    Settings_DebugViewModel(BaseTabView& view, ILocalizer& texts, const DataFolder& folder, FixtureState& fixtures,
                            PlayerState& players, ClubState& clubs);
};
