// What the system and an echo say of the device's connection.
#pragma once

#include "task.h"

#include <optional>

enum class Reachability { None, CarrierData, LocalNetwork };

class INetwork {
public:
    virtual ~INetwork() = default;
    virtual Reachability InternetReachability() = 0;
    // The milliseconds that an echo takes; nothing when it fails.
    virtual Task<std::optional<int>> Ping() = 0;
};
