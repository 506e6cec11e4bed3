// Line-ups: who plays where. People choose for their clubs; the computer chooses for the others, and for whoever can't
// play.
#pragma once

#include "ServerSquads.h"
#include "clubs/Players.h"

void AddSquads(Calls& calls);

inline constexpr int starters = 11, lineupSize = 16;

// Where the manager's board draws the slot: column and row, from 0 at the own goal. On the bench sits a keeper, and
// somebody for each line.
using Cell = std::array<int, 2>;
Cell CellOf(const QString& formation, int slot);
Line LineOf(const QString& formation, int slot);
// What is left of a player with these positions, who may be out of place there as the board shows it.
double Fit(int positions, const Cell& cell);

// Fills the places that are empty or held by someone who can't play, from all players of the club.
void CompleteLineup(const World& world, std::vector<int>& lineup, const QString& formation,
                    const std::vector<Player>& players);

// As its manager left it, or as the computer would play today. Without the players' own records.
ServerTypes::SquadV2 SquadOf(World& world, int club, const std::vector<Player>& players);
ServerTypes::SquadV2 SquadOf(World& world, int club);

bool IsInLineup(World& world, const Player& player);

// Takes a player who has left out of the line-up that the manager has saved; 0 stands for a place that nobody has.
void Replace(World& world, int club, int player);

// Sets the formation, who holds a role, or an instruction; these go by the names of the tactics editor, "passingStyle",
// or of the record, "passing_style". False for what doesn't exist.
bool Instruct(ServerTypes::SquadV2Base& squad, const QString& what, const QString& value);
