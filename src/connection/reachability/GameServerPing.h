// Asks the game server itself for the echo, by opening a connection to it: what counts is that the game can be played,
// and on one machine that needs no internet.
#pragma once

#include "GameServerSettings.h"
#include "INetwork.h"

class GameServerPing : public INetwork, public TaskOwner {
public:
    explicit GameServerPing(const GameServerSettings& server) : server(server) {}
    Reachability InternetReachability() override;
    Task<std::optional<int>> Ping() override;

private:
    const GameServerSettings& server;
};
