// What this device remembers of its session from one start to the next.
#pragma once

#include "Session.h"
#include "device.h"
#include "preferences.h"

class SessionStore {
public:
    static constexpr char PrefsAuthToken[] = "GameServer.AuthToken";
    static constexpr char PrefsRefreshToken[] = "GameServer.RefreshToken";
    static constexpr char PrefsEnvironment[] = "GameServer.Environment";

    SessionStore(Preferences& preferences, const Device& device) : preferences(preferences), device(device) {}

    std::optional<Session> Restore() const;
    // Its tokens, and the device that it belongs to.
    void Save(const Session& session);
    // The id to sign in with: this device's own, unless a tester has set another one.
    QString DeviceId() const;
    // A session of another environment is worth nothing in this one. True when there was one.
    bool ForgetOtherEnvironment(const QString& environment);

private:
    Preferences& preferences;
    const Device& device;
};
