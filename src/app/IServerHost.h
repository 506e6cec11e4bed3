// Knows where the game server is, and starts it where it runs on this machine.
#pragma once

#include "task.h"

#include <stdexcept>

class IServerHost {
public:
    // Somebody plays with this data folder already.
    struct AlreadyOpen : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    // The world on this machine can't be read any longer.
    struct DamagedWorld : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    virtual ~IServerHost() = default;
    virtual Task<> Reach() = 0;
    // In place of a damaged one, whose file is kept.
    virtual void BeginNewWorld() = 0;
};
