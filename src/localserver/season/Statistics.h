// What players and clubs have achieved, added up match by match.
#pragma once

#include "calls/Calls.h"

void AddStatistics(Calls& calls);

// What a manager learns from a match, by the goals between the teams.
inline int ExperienceFor(int difference) { return difference > 0 ? 200 : difference == 0 ? 50 : 10; }

// A player's match.
struct Appearance {
    int player, club;
    int competition, season;
    bool cameOn;           // as a substitute
    int scored, conceded;  // by the teams
    int goals, assists, saves, yellowCards, redCards, injuries;
    bool best;  // of both teams
    double performance;
};
void Count(World& world, const Appearance& appearance);
