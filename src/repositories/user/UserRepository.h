// Keeps what the game knows of the signed-in player in step with the server.
#pragma once

#include "MetaGameSystems.h"
#include "user/UserState.h"

class UserRepository {
public:
    UserRepository(IEconomySystem& economy, UserState& state);

private:
    Subscription wallet;
};
