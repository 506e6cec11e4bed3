// For tests in which days pass: the server takes long to play all divisions, and nobody looks at the other ones.
#pragma once

#include "world/World.h"

inline void PlayOwnLeagueAlone(World& world) {
    world.db.Run(
        "UPDATE fixtures SET played = 1 WHERE contest = 1 AND competition NOT IN "
        "(SELECT competition FROM entries JOIN managed ON club = number)");
}
