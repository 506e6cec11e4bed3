// Players get better in training and in matches, up to what is in them. Once a day the team trains, and once a day some
// players train on their own.
#pragma once

#include "clubs/Players.h"
#include "season/Leagues.h"

void AddTraining(Calls& calls);

// What the match has taught those who played in it for the club. By now they may have left.
void LearnFromMatch(World& world, const Fixture& fixture, int club, std::vector<Player> players);
