// Knows where the game server is, and starts it where it runs on this machine.
#pragma once

#include "task.h"

// Somebody plays with this data folder already.
struct AlreadyOpen : std::runtime_error {
    using std::runtime_error::runtime_error;
};

class IServerHost {
public:
    virtual ~IServerHost() = default;
    virtual Task<> Reach() = 0;
};
