// A place for developers' experiments outside the game's features.
#pragma once

#include "players/PlayerState.h"

namespace TSSandbox {

// Tells the log what the state of the players consists of, whenever the scene that carries it starts.
class Sort {
public:
    explicit Sort(PlayerState& playersState) : playersState(playersState) {}
    void Start() const;

private:
    PlayerState& playersState;
};

}  // namespace TSSandbox
