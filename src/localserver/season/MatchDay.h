// Matches are played when their time has come, also those that came due while nobody was here. What follows from them
// happens at the same moment: tables and cups, tired legs, cards, injuries and reports.
#pragma once

#include "season/Leagues.h"
#include "season/MatchSimulation.h"

void AddMatchDay(Calls& calls);

// The line-up that a club sends out now.
Side SideOf(World& world, int club);
// Both line-ups and what was decided so far, if the match has begun.
Script ScriptOf(World& world, const Fixture& fixture);
void Finish(World& world, Fixture fixture, const MatchSimulation& match);
