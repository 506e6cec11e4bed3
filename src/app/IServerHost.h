// Knows where the game server is, and starts it where it runs on this machine.
#pragma once

#include "task.h"

class IServerHost {
public:
    virtual ~IServerHost() = default;
    virtual Task<> Reach() = 0;
};
