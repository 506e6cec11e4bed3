// The phone's games platform, which knows its player.
#pragma once

#include "enum_names.h"
#include "task.h"

NAMED_ENUM(SignInStatus, int, Success, InternalError, Canceled);

class IGamesPlatform {
public:
    virtual ~IGamesPlatform() = default;
    // Without asking the player anything, or with the platform's own window.
    virtual Task<SignInStatus> SignInAutomatically() = 0;
    virtual Task<SignInStatus> SignInManually() = 0;
    virtual QString PlayerId() const = 0;
    virtual QString PlayerName() const = 0;
    // With it the game server asks the platform who the player is. A token serves once.
    virtual Task<QString> RequestServerToken() = 0;
};
