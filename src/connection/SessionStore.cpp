/*
 * Keeps the two tokens of a session in the preferences, beside the device id and the environment
 * they belong to. ForgetOtherEnvironment has to run before Restore, or tokens of another
 * environment would be read back.
 */
#include "SessionStore.h"

std::optional<Session> SessionStore::Restore() const {
    return Session::Restore(preferences.GetText(PrefsAuthToken), preferences.GetText(PrefsRefreshToken));
}

void SessionStore::Save(const Session& session) {
    preferences.Set(Device::PrefsId, DeviceId());
    preferences.Set(PrefsAuthToken, session.Token());
    preferences.Set(PrefsRefreshToken, session.RefreshToken());
    preferences.Save();
}

QString SessionStore::DeviceId() const {
    const QString chosen = preferences.GetText("DEBUG_DEVICE_ID");
    return chosen.isEmpty() ? device.uniqueId : chosen;
}

bool SessionStore::ForgetOtherEnvironment(const QString& environment) {
    const QString stored = preferences.GetText(PrefsEnvironment);
    if (stored == environment) return false;
    preferences.Set(PrefsEnvironment, environment);
    // With no environment stored yet, the tokens are left alone.
    if (stored.isEmpty()) return false;
    preferences.Delete(PrefsAuthToken);
    preferences.Delete(PrefsRefreshToken);
    return true;
}
