// The catalogue of formations: where each of the eleven stands, what the server calls it, and who is out of place
// where.
//
// A cell is a column, from 0 on the formation's right flank to 6 on its left, and a row, from 0 at the own goal to 8.
#pragma once

#include "TacticsRules.h"

#include <array>
#include <cstdint>
#include <optional>

struct FormationPosData {
    std::array<int, 2> pos{};  // column and row
    std::vector<TacticsRules::PlayerRoles> defaultInstructions{};
};

// The position masks of all cells, by row and column.
struct FormationPositionGrid {
    std::array<std::array<int, 7>, 9> posGrid{};
};

namespace FormationData {

inline constexpr int GRID_NUM_ROWS = 9, GRID_NUM_COLS = 7, NUM_POSITIONS = 16;
inline constexpr int NUM_NAMED = 28, NUM_FORMATIONS = 32;  // the last four are the player's own

using Slots = std::array<FormationPosData, 11>;

struct FormationDataFor2DPitch {
    int numrows, numcols;
    const Slots& positions;
};

// By formation id, then by place in the line-up.
extern const std::array<Slots, NUM_FORMATIONS> g_formations;
// What a place in the line-up stands for. It follows an order of its own, not always that of the cells.
extern const std::array<std::array<Helpers::PlayerPosition, 11>, NUM_FORMATIONS> formationPositions;
extern const std::array<const char*, NUM_NAMED> formationNames;  // as the server stores them
extern const std::array<const char*, NUM_NAMED> alternativeFormationNames;
extern const std::array<int, NUM_NAMED> formation_num_defenders;  // a back five counts as three

inline constexpr std::array<std::uint8_t, NUM_NAMED> formationDisplayOrder = {
    0, 9, 26, 14, 15, 19, 20, 22, 2, 11, 12, 24, 1, 10, 27, 13, 4, 7, 17, 18, 3, 16, 21, 23, 6, 25, 8, 5};
inline constexpr std::array<std::uint8_t, 5> invalidFormationIds = {5, 7, 18, 21, 25};
inline constexpr std::array<std::uint8_t, 8> UserFormations = {0, 1, 2, 6, 19, 9, 12, 16},
                                             OppositeFormations = {20, 12, 3, 12, 12, 3, 5, 26};
inline constexpr int CustomFormationCounter = 12;

// How far a single position, by the number of its bit, is out of place in a cell: 0 at home, up to 14 slightly, from 15
// on badly.
extern const std::uint8_t Grid_outtapos_multi[NUM_POSITIONS][GRID_NUM_ROWS][GRID_NUM_COLS];

// Those that may be chosen, as a list shows them.
std::vector<int> GetValidFormationIds();
// Nothing for a text that is no formation's name. Where two share one, it means the valid one.
std::optional<int> GetFormationIdByName(const QString& formation);
// The same, with "4-4-2" in place of nothing.
int GetFormationIdOrDefault(const QString& formation);
QString GetFormationName(int formationId);  // empty for the player's own
FormationDataFor2DPitch GetFormation(int formationId);
const FormationPositionGrid& GetFormationPositionGrid(int formationId);
int GetFormationToCounter(int formationId);
QString GetName(int formationIndex);  // a formation has no second name yet: always empty

// The grade of a player's best position in the cell; 100 for someone without any.
int GetOutOfPositionGrade(int multiPosition, const std::array<int, 2>& cell);

// Which positions are at home in each cell, and which only slightly out of place.
struct GridPositions {
    FormationPositionGrid g_black_gridpos, g_orange_gridpos;
};
const GridPositions& MakeGridPos();

}  // namespace FormationData
