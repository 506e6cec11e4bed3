// What the root scope needs for the game to speak with its game server.
#pragma once

#include "scope.h"

// The scope has to hold a GameServerSettings besides the platform's own services.
void RegisterGameServer(Scope& root);
