/*
 * Turns one table of named formations into arrays indexed by formation id, and answers which
 * positions suit a cell and how badly a player is out of place. At start-up the cells are parsed
 * into g_formations, and formationPositions follows because it falls back on them. Ids from
 * NUM_NAMED on have no row in the table, so the functions that take an id treat them apart where
 * they need a name or a number of defenders. A cell is written as column then row, but the grids
 * are indexed by row first. Sets of positions are bit masks.
 */
#include "FormationData.h"

#include <algorithm>

using Helpers::PlayerPosition;

namespace {
// The place of a row in the table is its formation's id, so putting one in the middle would shift
// the ids after it, along with the lists that refer to them.
struct Row {
    // GetFormationIdByName searches the first name only. It needn't be unique: ids 21 and 23 are
    // both 3-4-2-1.
    const char *name, *alternative;
    // Picks the grid in GetFormationPositionGrid and isn't always the first digit of the name: the
    // formations with five at the back have 3 here.
    int defenders;
    // Two digits and a space for each of the eleven slots. The parser counts on this fixed width
    // of three, so a missing or doubled space would shift all the slots after it.
    const char* cells;      // column and row of each slot
    const char* positions;  // missing where the cells say it
};
}  // namespace

// By formation id.
static constexpr Row rows[] = {
    {"4-4-2", "4-4-2", 4, "30 02 22 42 62 05 25 45 65 28 48", "GK DR DC DC DL MR MC MC ML FR FL"},
    {"4-3-3", "4-3-3", 4, "30 02 22 42 62 15 35 55 38 07 67", "GK DR DC DC DL DMR MC MC FR FC FL"},
    {"4-5-1", "4-5-1", 4, "30 02 22 42 62 06 24 36 44 66 38", "GK DR DC DC DL DMR DMC DML MR MC AM"},
    {"3-4-3", "3-4-3", 3, "30 12 32 52 05 24 44 65 38 26 46", "GK DC DC DC DMR DML MR ML FR FC FL"},
    {"3-5-2", "3-5-2", 3, "30 12 32 52 24 35 44 04 64 28 48", "GK DC DC DC DMC DMC DMR DML MC FC FC"},
    {"3-3-3-1", "3-3-3-1", 3, "30 12 32 52 14 34 54 06 36 66 38", "GK DC DC DC DMC DMC DMC MR ML AM FC"},
    {"5-4-1", "5-4-1", 3, "30 02 12 32 52 62 14 25 45 54 38", "GK DC DC DC DL DR DMR DML MR ML FC"},
    {"5-3-2 A", "5-3-2 A", 3, "30 02 12 32 52 62 24 35 44 28 48", ""},
    {"5-2-3", "5-2-3", 3, "30 02 12 32 52 62 24 44 17 38 57", "GK DC DC DC DL DR DMR DML MR ML FC"},
    {"4-4-2 C", "4-4-2 B", 4, "30 02 22 42 62 34 25 45 36 28 48", "GK DR DC DC DL DM MC AM AM FC FC"},
    {"4-3-3 B", "4-3-3靠边", 4, "30 02 22 42 62 24 35 44 38 07 67", "GK DR DC DC DL DM MR ML AM FR FL"},
    {"4-5-1 B", "4-5-1防守", 4, "30 02 22 42 62 15 26 34 46 55 38", "GK DR DC DC DL DMR DMC DML MR ML AM"},
    {"4-2-3-1", "4-2-3-1", 4, "30 02 22 42 62 24 44 16 36 56 38", "GK DR DC DC DL DMC DMC MR ML AM AM"},
    {"4-3-2-1", "4-3-2-1", 4, "30 02 22 42 62 24 35 44 38 16 56", "GK DR DC DC DL DMC DMC AMR AML AM FC"},
    {"4-4-1-1", "4-4-1-1", 4, "30 02 22 42 62 05 25 45 65 37 38", "GK DR DC DC DL MR ML MC MC AM FC"},
    {"4-3-1-2 B", "4-3-1-2 B", 4, "30 02 22 42 62 24 35 44 37 28 48", "GK DR DC DC DL DM MC AM AM FC FC"},
    {"3-4-1-2", "3-4-1-2", 3, "30 12 32 52 04 24 44 64 36 28 48", "GK DC DC DC DMR DML MR ML AM FC FC"},
    {"5-3-2 B", "5-3-2", 3, "30 02 12 31 52 62 24 35 44 28 48", "GK DC DC DC DL DR DMC DMC MC FC FC"},
    {"5-3-2 C", "5-3-2 C", 3, "30 02 12 32 52 62 25 34 45 28 48", ""},
    {"4-2-4", "4-2-4", 4, "30 02 22 42 62 25 45 06 28 48 66", "GK DR DC DC DL DM DM FR FL FC FC"},
    {"4-2-2-2", "4-2-2-2", 4, "30 02 22 42 62 25 45 06 66 28 48", "GK DR DC DC DL DMC DMC MR ML AM AM"},
    {"3-4-2-1", "3-4-2-1", 3, "30 12 32 52 04 25 45 64 38 27 47", ""},
    {"4-1-3-2", "4-1-3-2", 4, "30 02 22 42 62 34 16 36 56 28 48", "GK DR DC DC DL DM MC MC AM FC FC"},
    {"3-4-2-1", "3-2-2-2-1", 3, "30 12 32 52 24 44 16 56 38 27 47", "GK DC DC DC DMC DMC MR ML AM AM FC"},
    {"4-2-3-1 B", "4-2-3-1靠边", 4, "30 02 22 42 62 24 44 16 36 56 38", "GK DR DC DC DL DMC DMC MR ML AM AM"},
    {"5-4-1 B", "5-4-1 B", 3, "30 02 12 32 52 62 14 25 45 54 38", ""},
    {"4-3-1-2", "4-3-1-2", 4, "30 02 22 42 62 24 35 36 44 28 48", "GK DR DC DC DL DM MC AM AM FC FC"},
    {"3-1-3-3", "3-1-3-3", 3, "30 12 32 52 34 15 36 55 18 38 58", "GK DC DC DC DM MR ML AMR AML AM FC"},
};

template <class T, std::size_t size = FormationData::NUM_NAMED> static std::array<T, size> Column(T Row::* column) {
    // The braces zero the array, so entries beyond the table's last row would be null or 0.
    std::array<T, size> all{};
    // Copies one value for each row of the table without looking at the size of the target, so the
    // table must not have more rows than NUM_NAMED.
    std::ranges::transform(rows, all.begin(), column);
    return all;
}

namespace FormationData {

const std::array<const char*, NUM_NAMED> formationNames = Column(&Row::name);
const std::array<const char*, NUM_NAMED> alternativeFormationNames = Column(&Row::alternative);
const std::array<int, NUM_NAMED> formation_num_defenders = Column(&Row::defenders);

// Only the named ids are filled from the table; the slots of the others stay as FormationPosData
// makes them.
const std::array<Slots, NUM_FORMATIONS> g_formations = [] {
    std::array<Slots, NUM_FORMATIONS> formations;
    // Slot 4 of the 4-4-2 starts at character 12, where "62" gives column 6, row 2. One digit each
    // means that neither can go beyond 9.
    for (int id = 0; id < NUM_NAMED; ++id)
        for (int slot = 0; slot < 11; ++slot)
            formations[id][slot].pos = {rows[id].cells[slot * 3] - '0', rows[id].cells[slot * 3 + 1] - '0'};
    return formations;
}();

// Must stay below g_formations: statics of one source file are initialised in the order in which
// they are defined, and this one reads the cells. The two helpers also run during start-up, so
// they can't count on dynamically initialised objects of other source files.
const std::array<std::array<PlayerPosition, 11>, NUM_FORMATIONS> formationPositions = [] {
    std::array<std::array<PlayerPosition, 11>, NUM_FORMATIONS> formations;
    for (int id = 0; id < NUM_FORMATIONS; ++id) {
        // An empty text splits into no words at all, so each slot then gets its position from its
        // cell. That is the way of the ids without a row too.
        const auto written = QString(id < NUM_NAMED ? rows[id].positions : "").split(' ', Qt::SkipEmptyParts);
        // The choice is made slot by slot: a text of only eight words would leave the last three
        // slots to their cells.
        for (int slot = 0; slot < 11; ++slot)
            formations[id][slot] = slot < written.size()
                                       ? Helpers::StringToPosition(written[slot])
                                       : TacticsRules::GetFormationPosition(g_formations[id][slot].pos);
    }
    return formations;
}();

// clang-format off
const std::uint8_t Grid_outtapos_multi[NUM_POSITIONS][GRID_NUM_ROWS][GRID_NUM_COLS] = {
    {  // GK
        {0, 0, 0, 0, 0, 0, 0}, {40, 40, 40, 40, 40, 40, 40}, {40, 40, 40, 40, 40, 40, 40},
        {40, 40, 40, 40, 40, 40, 40}, {40, 40, 40, 40, 40, 40, 40}, {40, 40, 40, 40, 40, 40, 40},
        {40, 40, 40, 40, 40, 40, 40}, {40, 40, 40, 40, 40, 40, 40}, {40, 40, 40, 40, 40, 40, 40},
    },
    {  // DL
        {40, 40, 40, 40, 40, 40, 40}, {2, 4, 4, 4, 4, 2, 0}, {2, 4, 4, 4, 4, 2, 0},
        {2, 4, 4, 4, 4, 2, 0}, {5, 5, 5, 5, 5, 2, 0}, {15, 15, 15, 15, 15, 15, 15},
        {25, 25, 25, 25, 25, 25, 25}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
    },
    {  // DC
        {40, 40, 40, 40, 40, 40, 40}, {3, 0, 0, 0, 0, 0, 3}, {3, 0, 0, 0, 0, 0, 3},
        {3, 0, 0, 0, 0, 0, 3}, {5, 5, 5, 5, 5, 5, 5}, {15, 15, 15, 15, 15, 15, 15},
        {25, 25, 25, 25, 25, 25, 25}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
    },
    {  // DR
        {40, 40, 40, 40, 40, 40, 40}, {0, 2, 4, 4, 4, 4, 2}, {0, 2, 4, 4, 4, 4, 2},
        {0, 2, 4, 4, 4, 4, 2}, {0, 2, 5, 5, 5, 5, 5}, {15, 15, 15, 15, 15, 15, 15},
        {25, 25, 25, 25, 25, 25, 25}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
    },
    {  // DML
        {40, 40, 40, 40, 40, 40, 40}, {15, 15, 15, 15, 15, 15, 15}, {5, 5, 5, 5, 5, 5, 5},
        {1, 3, 3, 3, 3, 2, 0}, {1, 3, 3, 3, 3, 2, 0}, {1, 3, 3, 3, 3, 2, 0},
        {15, 5, 5, 5, 5, 5, 15}, {25, 15, 15, 15, 15, 15, 25}, {25, 25, 25, 25, 25, 25, 25},
    },
    {  // DMC
        {40, 40, 40, 40, 40, 40, 40}, {15, 15, 15, 15, 15, 15, 15}, {5, 5, 5, 5, 5, 5, 5},
        {3, 0, 0, 0, 0, 0, 3}, {3, 0, 0, 0, 0, 0, 3}, {3, 3, 3, 3, 3, 3, 3},
        {15, 5, 5, 5, 5, 5, 15}, {25, 15, 15, 15, 15, 15, 25}, {25, 25, 25, 25, 25, 25, 25},
    },
    {  // DMR
        {40, 40, 40, 40, 40, 40, 40}, {15, 15, 15, 15, 15, 15, 15}, {5, 5, 5, 5, 5, 5, 5},
        {0, 2, 3, 3, 3, 3, 1}, {0, 2, 3, 3, 3, 3, 1}, {0, 2, 3, 3, 3, 3, 1},
        {15, 5, 5, 5, 5, 5, 15}, {25, 15, 15, 15, 15, 15, 25}, {25, 25, 25, 25, 25, 25, 25},
    },
    {  // ML
        {40, 40, 40, 40, 40, 40, 40}, {15, 15, 15, 15, 15, 15, 15}, {15, 15, 15, 15, 15, 15, 15},
        {5, 5, 5, 5, 5, 5, 5}, {3, 3, 3, 3, 3, 2, 2}, {1, 3, 3, 3, 3, 2, 0},
        {1, 3, 3, 3, 3, 2, 0}, {15, 5, 5, 5, 5, 5, 5}, {15, 15, 15, 15, 15, 15, 15},
    },
    {  // MC
        {40, 40, 40, 40, 40, 40, 40}, {15, 15, 15, 15, 15, 15, 15}, {15, 15, 15, 15, 15, 15, 15},
        {5, 5, 5, 5, 5, 5, 5}, {3, 1, 1, 1, 1, 1, 3}, {3, 0, 0, 0, 0, 0, 3},
        {3, 3, 3, 3, 3, 3, 3}, {15, 5, 5, 5, 5, 5, 15}, {15, 15, 15, 15, 15, 15, 15},
    },
    {  // MR
        {40, 40, 40, 40, 40, 40, 40}, {15, 15, 15, 15, 15, 15, 15}, {15, 15, 15, 15, 15, 15, 15},
        {5, 5, 5, 5, 5, 5, 5}, {2, 2, 3, 3, 3, 3, 3}, {0, 2, 3, 3, 3, 3, 1},
        {0, 2, 3, 3, 3, 3, 1}, {5, 5, 5, 5, 5, 5, 15}, {15, 15, 15, 15, 15, 15, 15},
    },
    {  // AML
        {40, 40, 40, 40, 40, 40, 40}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
        {25, 25, 35, 25, 25, 25, 25}, {5, 15, 15, 15, 15, 15, 5}, {4, 4, 5, 5, 5, 2, 1},
        {1, 3, 3, 3, 3, 1, 0}, {1, 2, 3, 3, 3, 0, 0}, {1, 3, 5, 5, 5, 2, 0},
    },
    {  // AMC
        {40, 40, 40, 40, 40, 40, 40}, {25, 25, 25, 25, 25, 25, 25}, {25, 25, 25, 25, 25, 25, 25},
        {15, 15, 15, 15, 15, 15, 15}, {5, 5, 5, 5, 5, 5, 5}, {3, 2, 2, 2, 2, 2, 3},
        {3, 0, 0, 0, 0, 0, 3}, {5, 1, 0, 0, 0, 1, 5}, {15, 15, 15, 15, 15, 15, 15},
    },
    {  // AMR
        {40, 40, 40, 40, 40, 40, 40}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
        {25, 25, 35, 25, 25, 25, 25}, {5, 15, 15, 15, 15, 15, 5}, {1, 2, 5, 5, 5, 4, 4},
        {0, 1, 3, 3, 3, 3, 1}, {0, 0, 3, 3, 3, 2, 1}, {0, 2, 5, 5, 5, 3, 1},
    },
    {  // FL
        {40, 40, 40, 40, 40, 40, 40}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
        {35, 35, 35, 35, 35, 35, 35}, {25, 25, 25, 25, 25, 25, 25}, {15, 15, 15, 15, 15, 15, 15},
        {5, 5, 5, 5, 5, 5, 5}, {1, 2, 3, 3, 2, 0, 0}, {1, 2, 3, 3, 2, 0, 0},
    },
    {  // FC
        {40, 40, 40, 40, 40, 40, 40}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
        {35, 35, 35, 35, 35, 35, 35}, {25, 25, 25, 25, 25, 25, 25}, {15, 15, 15, 15, 15, 15, 15},
        {5, 5, 5, 5, 5, 5, 5}, {3, 1, 0, 0, 0, 1, 3}, {3, 1, 0, 0, 0, 1, 3},
    },
    {  // FR
        {40, 40, 40, 40, 40, 40, 40}, {35, 35, 35, 35, 35, 35, 35}, {35, 35, 35, 35, 35, 35, 35},
        {35, 35, 35, 35, 35, 35, 35}, {25, 25, 25, 25, 25, 25, 25}, {15, 15, 15, 15, 15, 15, 15},
        {5, 5, 5, 5, 5, 5, 5}, {0, 0, 2, 3, 3, 2, 1}, {0, 0, 2, 3, 3, 2, 1},
    },
};
// clang-format on

std::vector<int> GetValidFormationIds() {
    // Starts from the display order and only removes, so what is left keeps that order.
    // CheckFormationExists relies on it when several formations match.
    std::vector<int> ids(formationDisplayOrder.begin(), formationDisplayOrder.end());
    std::erase_if(ids, [](int id) { return std::ranges::count(invalidFormationIds, id) > 0; });
    return ids;
}

// Prefers a valid formation where a name occurs twice. The first valid id ends the search at once,
// while an invalid one is only remembered and returned if no valid one follows. The match is exact
// and case-sensitive, and an unknown name gives nothing.
std::optional<int> GetFormationIdByName(const QString& formation) {
    std::optional<int> found;
    for (int id = 0; id < NUM_NAMED; ++id) {
        // Reading the names as Latin-1 works because they are plain ASCII. The alternative names
        // are not, and couldn't be compared in this way.
        if (formation != QLatin1String(formationNames[id])) continue;
        if (std::ranges::count(invalidFormationIds, id) == 0) return id;
        // Keeps the first invalid match; later ones don't replace it.
        if (!found) found = id;
    }
    return found;
}
// An unknown name gives id 0, the 4-4-2, so a caller who has to tell the two apart needs
// GetFormationIdByName.
int GetFormationIdOrDefault(const QString& formation) { return GetFormationIdByName(formation).value_or(0); }
// Ids from NUM_NAMED on have an empty name. A negative id passes the test, but at() then throws.
QString GetFormationName(int formationId) { return formationId < NUM_NAMED ? formationNames.at(formationId) : ""; }

FormationDataFor2DPitch GetFormation(int formationId) {
    return {GRID_NUM_ROWS, GRID_NUM_COLS, g_formations.at(formationId)};
}

// Gives for each cell the mask of positions that belong there. There are only two grids, one for
// formations with 3 in the defenders column and one for the rest, so the result depends on the id
// only through that number.
const FormationPositionGrid& GetFormationPositionGrid(int formationId) {
    using enum PlayerPosition;
    // Row 0 is the keeper's, and column 0 is the right side of the pitch. Cells that suit several
    // positions join them with a bitwise or, so each PlayerPosition needs a bit of its own.
    static constexpr PlayerPosition cells[GRID_NUM_ROWS][GRID_NUM_COLS] = {
        {GK, GK, GK, GK, GK, GK, GK},
        {DR | DMR, DC, DC, DC, DC, DC, DL | DML},
        {DR | DMR, DC, DC, DC, DC, DC, DL | DML},
        {DMR, DMC, DMC, DMC, DMC, DMC, DML},
        {DMR, DMC | MC, DMC | MC, DMC | MC, DMC | MC, DMC | MC, DML},
        {DMR | MR, DMC | MC, DMC | MC, DMC | MC, DMC | MC, DMC | MC, DML | ML},
        {AMR, AMC | AMR, AMC, AMC, AMC, AML | AMC, AML},
        {AMR | FR, AMC | AMR | FR, AMC | FC, AMC | FC, AMC | FC, AML | AMC | FL, AML | FL},
        {FR, FC | FR, FC, FC, FC, FL | FC, FL}};
    // Built on the first call and kept until the program ends, so the returned reference stays
    // valid.
    static const auto grids = [] {
        std::array<FormationPositionGrid, 2> both;
        for (int row = 0; row < GRID_NUM_ROWS; ++row)
            std::ranges::transform(cells[row], both[0].posGrid[row].begin(), [](auto cell) { return int(cell); });
        both[1] = both[0];  // with a back four, the wide midfielders stand further up
        // Adds to what is there: the cell at row 5, column 0 goes from DMR and MR to DMR, MR and
        // AMR. The next line does the same on the left.
        both[1].posGrid[5][0] |= int(AMR);
        both[1].posGrid[5][6] |= int(AML);
        return both;
    }();
    // The id is tested first, so that ids without a row never reach at(); they get the second
    // grid, like a back four.
    return grids[formationId < NUM_NAMED && formation_num_defenders.at(formationId) == 3 ? 0 : 1];
}

int GetFormationToCounter(int formationId) {
    const auto* found = std::ranges::find(UserFormations, formationId);
    // The place in the first list is used as an index into the second, so the two must keep the
    // same order, and OppositeFormations can't be the shorter one. A formation that isn't listed
    // gets CustomFormationCounter.
    return found == UserFormations.end() ? CustomFormationCounter : OppositeFormations[found - UserFormations.begin()];
}

QString GetName(int) { return ""; }

// Lower is better, and a player with several positions gets the grade of the one that suits the
// cell best. The cell isn't checked, so it must lie inside the grid.
int GetOutOfPositionGrade(int multiPosition, const std::array<int, 2>& cell) {
    // Higher than any grade in the table, and returned as it is when the mask holds no position.
    int best = 100;
    for (int position = 0; position < NUM_POSITIONS; ++position)
        if (multiPosition >> position & 1) best = std::min<int>(best, Grid_outtapos_multi[position][cell[1]][cell[0]]);
    return best;
}

// Turns the table round: instead of a grade for each position and cell, it gives for each cell the
// masks of the positions with a grade of 0 and of those from 1 to 14. It is built once, on the
// first call.
const GridPositions& MakeGridPos() {
    static const auto made = [] {
        GridPositions grids;
        for (int position = 0; position < NUM_POSITIONS; ++position)
            for (int row = 0; row < GRID_NUM_ROWS; ++row)
                for (int column = 0; column < GRID_NUM_COLS; ++column) {
                    const int grade = Grid_outtapos_multi[position][row][column];
                    // DC is block 2, so its bit is 4. On row 2 it has grade 0 at column 3 and goes
                    // into the black mask there; at column 0 it has 3 and goes into the orange
                    // one.
                    if (grade == 0) grids.g_black_gridpos.posGrid[row][column] |= 1 << position;
                    // Grades of 15 and more go into neither mask, so a position missing from both
                    // is far out of place on that cell.
                    if (grade > 0 && grade < 15) grids.g_orange_gridpos.posGrid[row][column] |= 1 << position;
                }
        return grids;
    }();
    return made;
}

}  // namespace FormationData
