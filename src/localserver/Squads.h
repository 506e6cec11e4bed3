// Line-ups: who plays where. People choose for their clubs; the computer chooses for the others, and for whoever can't
// play.
#pragma once

#include "Players.h"
#include "ServerSquads.h"

void AddSquads(Calls& calls);

inline constexpr int starters = 11, lineupSize = 16;

// The line in which the game's pitch draws the slot. A formation's name counts its lines from the defence to the
// attack, and its slots mostly follow the same order.
Line LineOf(const QString& formation, int slot);
// What is left of a player who isn't where he belongs.
double Fit(Line his, Line here);

// Fills the places that are empty or held by someone who can't play, from all players of the club.
void CompleteLineup(const World& world, std::vector<int>& lineup, const QString& formation,
                    const std::vector<Player>& players);

// As its manager left it, or as the computer would play today. Without the players' own records.
ServerTypes::SquadV2 SquadOf(World& world, int club, const std::vector<Player>& players);
ServerTypes::SquadV2 SquadOf(World& world, int club);

bool IsInLineup(World& world, const Player& player);

// Takes a player who has left out of the line-up that the manager has saved.
void Replace(World& world, int club, int player);

// Sets the formation, who holds a role, or an instruction; these go by the names of the tactics editor, "passingStyle",
// or of the record, "passing_style". False for what doesn't exist.
bool Instruct(ServerTypes::SquadV2Base& squad, const QString& what, const QString& value);
