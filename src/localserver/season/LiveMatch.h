// A match that somebody watches or manages: the same simulation, told minute by minute over the web socket.
#pragma once

#include "ServerMatches.h"
#include "calls/Calls.h"

void AddLiveMatches(Calls& calls);

// For tests: sends all that has happened once more, as after a lost message.
void RepeatMatches(World& world);
// For tests: nothing but this happens in a match that hasn't begun.
void StageMatch(World& world, int fixture, std::vector<ServerTypes::Matchevent> events);
