// The meta-game's systems on the game server.
#pragma once

#include "IGameServerSystem.h"
#include "MetaGameSystems.h"

class Scope;

// All of them, which the game's start gets ready together.
class MetaGameSystems : public TaskOwner {
public:
    MetaGameSystems(IGameServerSystem& gameServer, IEconomySystem& economy, IAchievementsSystem& achievements,
                    IInventorySystem& inventory, IEventLeaderboardsSystem& leaderboards, IStreaksSystem& streaks,
                    IAuctionsSystem& auctions, ITutorialsSystem& tutorials)
        : gameServer(gameServer),
          systems{&economy, &achievements, &inventory, &leaderboards, &streaks, &auctions, &tutorials} {}
    Task<> Initialize();

private:
    IGameServerSystem& gameServer;
    const std::vector<IMetaGameSystem*> systems;
};

void RegisterMetaGame(Scope& root);
