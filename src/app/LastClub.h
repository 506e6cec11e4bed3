// The club that was played on this device last: the start shows its colours before the server has said a word.
#pragma once

#include "Looks.h"
#include "NavigationMessages.h"
#include "preferences.h"
#include "user/UserState.h"

class LastClub {
public:
    LastClub(Preferences& preferences, const UserState& user, Looks& looks,
             const Broker<AfterScreenPushEvent>& screenPushed)
        : preferences(preferences), user(user), looks(looks), screenPushed(screenPushed) {}

    // While the game's scene runs, each new screen is an occasion to look whether the club has changed.
    void Start() {
        looking = screenPushed.Subscribe([this](auto&) { Remember(); });
    }
    void Dispose() { looking.reset(); }

    // Its name, badge, home and away shirt as the drawn pieces take them; empty on a device that has met no club.
    static QVariantMap Remembered(const Preferences& preferences);

private:
    void Remember();

    Preferences& preferences;
    const UserState& user;
    Looks& looks;
    const Broker<AfterScreenPushEvent>& screenPushed;
    Subscription looking;
};
