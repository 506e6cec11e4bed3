#include "settings/ApplicationSettingsState.h"

#include "core/StateFiles.h"

static constexpr const char* fileName = "GameSettings";

ApplicationSettingsState::ApplicationSettingsState(const DataFolder& folder) : folder(folder) {
    ApplicationSettingsState::ResetData();
}

void ApplicationSettingsState::Save() const { WriteToFile(folder, fileName, data); }

void ApplicationSettingsState::ResetData() {
    ApplicationSettingsStateData saved;
    Load(folder, fileName, saved);
    saved.Saving = data.Saving;
    saved.ShowPlayerExpireRetireDebugButtons = false;
    data = saved;
}
