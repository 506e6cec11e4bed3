// What the players are like. A player's id in data packs gives the same person for ever, with the same gifts and looks:
// the smaller the id, the greater the talent. PlayerNames has his name; what becomes of him is written in Players.
#pragma once

#include "ServerPlayers.h"

enum class Line { Keeper, Defence, Midfield, Attack };

struct Footballer {
    int position, positions;  // where he plays best, and wherever he can play: flags
    int age;                  // when he is first seen
    float rating, potential;
    int height, weight, foot, skinColour, hairColour, hairStyle, facialHair;
};

// Each division has 500 of them, in groups of 25 that make a squad. Sixteen groups found its clubs; the others are
// free.
inline constexpr int squadSize = 25, groupsOfDivision = 20, divisions = 10, clubsOfDivision = 16;
inline constexpr int footballers = divisions * groupsOfDivision * squadSize;

// The kind of card: players on a special one have grown beyond themselves.
inline constexpr int ordinaryCard = 1, specialCard = 3;

Footballer FootballerOf(int dataId, int card = ordinaryCard);
int PositionOf(int dataId);   // the best one
int PositionsOf(int dataId);  // all that he can play

Line LineOf(int position);
// A player is as good as the mean of what his line needs most.
const std::vector<float ServerTypes::PlayerAttributes::*>& NeedsOf(Line line);
ServerTypes::PlayerAttributes AttributesOf(int dataId, Line line, float rating);

int ValueOf(float rating, float potential, int age);
int WageOf(int value);  // for each match
