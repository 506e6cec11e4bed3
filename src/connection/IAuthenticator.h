// Signs the player in with the phone's games platform.
#pragma once

#include "Session.h"
#include "task.h"

class IGameServerSystem;

class IAuthenticator {
public:
    virtual ~IAuthenticator() = default;
    // The session that the game goes on with, or none when there is none to be had.
    virtual Task<std::optional<Session>> Authorizer(IGameServerSystem* gameServerSystem) = 0;
    virtual Task<std::optional<Session>> Authenticate(IGameServerSystem* gameServerSystem) = 0;
    virtual Task<> LoginWithProvider() = 0;
};
