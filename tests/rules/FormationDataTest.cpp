/*
 * Checks the fixed tables of formations and the drawing that rests on them. Names and ids must
 * lead back to each other, slots must not share a cell, and position masks are graded against the
 * grid. The last two tests compute where markers and grid nodes lie, with coordinates measured
 * from the middle of an axis.
 */
#include "FormationData.h"

#include "TacticsDrawing.h"
#include "testing.h"

#include <set>

using namespace FormationData;
using Helpers::PlayerPosition;

class FormationDataTest : public QObject {
    Q_OBJECT

private slots:
    void namesAreThoseThatTheServerKnows() {
        // The id is optional: 0 is a formation like the others, and an unknown name gives no
        // value. GetFormationIdOrDefault turns that into 0.
        QCOMPARE(GetFormationIdByName("4-4-2"), 0);
        QCOMPARE(GetFormationIdByName("3-1-3-3"), 27);
        QCOMPARE(GetFormationIdByName("3-4-2-1"), 23);  // not the invalid one of the same name
        for (const char* unknown : {"", "4-4-2 B", "3-2-2-2-1", "4-4-2 c"}) QVERIFY(!GetFormationIdByName(unknown));
        QCOMPARE(GetFormationIdOrDefault("a back nine"), 0);
        QCOMPARE(GetFormationName(31), "");
    }
    // What a player picks must come back as the same formation, with eleven places apart and a position for each.
    void everyValidFormationCanBePlayed() {
        QCOMPARE(GetValidFormationIds().size(), 23);
        for (const int id : GetValidFormationIds()) {
            QCOMPARE(GetFormationIdByName(GetFormationName(id)), id);
            std::set<std::array<int, 2>> cells;
            // The set drops duplicates, so a size of 11 means that no two slots share a cell.
            for (const auto& slot : g_formations[id]) cells.insert(slot.pos);
            QCOMPARE(cells.size(), 11);
        }
        // Goes through all formations, not just the valid ones, as the position table must have no
        // gaps for any of them.
        for (int id = 0; id < NUM_FORMATIONS; ++id)
            for (int slot = 0; slot < 11; ++slot)
                QVERIFY(formationPositions[id][slot] != PlayerPosition::ANY && int(formationPositions[id][slot]) > 0);
        QCOMPARE(formationPositions[1][8], PlayerPosition::FR);
        QCOMPARE(formationPositions[7][9], PlayerPosition::FC);  // only its cell says so
    }
    void whoIsOutOfPlace() {
        // Bits of a position mask, which can be combined.
        const int keeper = 1, left = 2, centre = 4, right = 8;
        QCOMPARE(GetOutOfPositionGrade(centre, {0, 2}), 3);
        // One fitting bit is enough: {0, 2} is on the right, so left | right costs nothing, while
        // centre alone is graded 3. An empty mask gets 100, worse than a keeper in midfield with
        // 40.
        QCOMPARE(GetOutOfPositionGrade(left | right, {0, 2}), 0);
        QCOMPARE(GetOutOfPositionGrade(keeper, {3, 5}), 40);
        QCOMPARE(GetOutOfPositionGrade(0, {3, 5}), 100);
        const auto& home = MakeGridPos().g_black_gridpos.posGrid;
        // The grid is indexed by row and then column, the reverse of the {column, row} cells
        // above. Column 6 is the left side and column 0 the right.
        QCOMPARE(home[0][3], keeper);
        QVERIFY(home[1][6] & left && home[1][0] & right);
        QCOMPARE(MakeGridPos().g_orange_gridpos.posGrid[1][0] & centre, centre);
    }
    void countersAndGrids() {
        // Two formations may have the same counter, as 3 and 28 do, so the table can't be read
        // backwards.
        for (const auto& [id, counter] : {std::pair(0, 20), {9, 3}, {16, 26}, {3, 12}, {28, 12}})
            QCOMPARE(GetFormationToCounter(id), counter);
        QCOMPARE(GetFormationPositionGrid(6).posGrid[5][0], 64 | 512);
        for (const int id : {0, 30}) QCOMPARE(GetFormationPositionGrid(id).posGrid[5][0], 64 | 512 | 4096);
    }
    void markersOnAPitch() {
        // Lying, the length runs along x and y is measured from the middle. A margin of 50 puts
        // the keeper at (50, 0) and the outermost defender at -(350 - 50) = -300, 150 further up
        // the pitch.
        const auto lying = Tactics::FormationDrawer::Draw2DFormation(0, {900, 700}, 11, false);
        QCOMPARE(lying[0], QPointF(50, 0));
        QCOMPARE(lying[1], QPointF(200, -300));
        QCOMPARE(lying[10], QPointF(800, 100));
        // Standing, the axes change places: x is 700 / 2 = 350 for the keeper, and y starts at
        // -(450 - 50) = -400. The next line is again 150 further on, at -250.
        const auto standing = Tactics::FormationDrawer::Draw2DFormation(0, {700, 900}, 2, true);
        QCOMPARE(standing[0], QPointF(350, -400));
        QCOMPARE(standing[1], QPointF(650, -250));
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, Tactics::FormationDrawer::Draw2DFormation(0, {1, 1}, 12, false));
    }
    void nodesCatchWhatIsNear() {
        Tactics::Grid grid(3, 2, 40);
        // Nodes have no positions until CreateGrid has been given a size.
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, grid.GetNodePosition(0, 0));
        grid.CreateGrid({300, 200});
        // Cells are 100 by 100 around the middle, so the columns lie at -100, 0 and 100 and the
        // rows at -50 and 50.
        QCOMPARE(grid.GetNodePosition(2, 1), QPointF(100, 50));
        // The point is 20 and 10 away from the node, within the reach of 40. {50, 0} is 50 away on
        // both axes from the nearest nodes and catches none.
        QCOMPARE(grid.GetNodeAt({80, 60}), "Node_(2,1)");
        QCOMPARE(grid.GetNodeAt({50, 0}), "");
    }
};

TEST_CLASS(FormationDataTest);
#include "FormationDataTest.moc"
