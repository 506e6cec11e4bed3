// A match that somebody watches or manages: the same simulation, told minute by minute over the web socket.
#pragma once

#include "Calls.h"

void AddLiveMatches(Calls& calls);
