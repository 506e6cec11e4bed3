/*
 * Keeps the player's switches in one settings file: construction and reset read it, Save writes
 * it.
 */
#include "settings/ApplicationSettingsState.h"

#include "core/StateFiles.h"

static constexpr const char* fileName = "GameSettings";

ApplicationSettingsState::ApplicationSettingsState(const DataFolder& folder) : folder(folder) {
    ApplicationSettingsState::ResetData();
}

void ApplicationSettingsState::Save() const {
    try {
        WriteToFile(folder, fileName, data);
    } catch (const FileError& error) {
        EngineLog.Error(QString("The settings were not saved: %1").arg(error.what()));
    }
}

void ApplicationSettingsState::ResetData() {
    // A fresh record, so unsaved switches fall back to their defaults rather than to their current
    // values.
    ApplicationSettingsStateData saved;
    Load(folder, fileName, saved);
    // The assignment below replaces the whole record, so the live value is carried over.
    saved.Saving = data.Saving;
    saved.ShowPlayerExpireRetireDebugButtons = false;
    data = saved;
}
