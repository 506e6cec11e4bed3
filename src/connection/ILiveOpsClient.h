// What the makers of the game set from afar: flags with a text each, and properties of the player by which they differ.
#pragma once

#include "Wire.h"
#include "task.h"

class ILiveOpsClient {
public:
    virtual ~ILiveOpsClient() = default;
    // Signs in as the game server's player.
    virtual Task<> Authenticate(OrderedMap<QString, QString> defaultProperties,
                                OrderedMap<QString, QString> customProperties) = 0;
    virtual Task<std::optional<Wire::Flag>> GetFlag(QString name) = 0;
    // Those that exist, in the server's order.
    virtual Task<std::vector<Wire::Flag>> GetFlags(std::vector<QString> names) = 0;
    virtual Task<> UpdateProperties(OrderedMap<QString, QString> defaultProperties,
                                    OrderedMap<QString, QString> customProperties, bool recompute) = 0;
};
