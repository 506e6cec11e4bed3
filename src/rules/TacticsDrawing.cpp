/*
 * Turns the cells of a formation into points on a pitch, and lays out a grid of nodes that can be
 * found by place or by nearness. Drawing keeps no state. A Grid has to be filled by CreateGrid
 * first: until then a search by point finds nothing and a search by column and row throws.
 */
#include "TacticsDrawing.h"

#include "FormationData.h"

#include <cmath>
#include <stdexcept>

namespace Tactics {

std::vector<QPointF> FormationDrawer::Draw2DFormation(int formationId, QSizeF pitch, int markers, bool portrait) {
    const auto& eleven = FormationData::g_formations.at(formationId);
    const double rowStep = (portrait ? pitch.height() : pitch.width()) / FormationData::GRID_NUM_ROWS,
                 columnStep = (portrait ? pitch.width() : pitch.height()) / FormationData::GRID_NUM_COLS;
    std::vector<QPointF> places;
    for (int i = 0; i < markers; ++i) {
        // at() is what stops a twelfth marker, by throwing. With no markers the list is empty.
        const auto& cell = eleven.at(i).pos;
        // All but the keeper stand half a row further back, so that the foremost ones are still on the pitch.
        const double along = rowStep * (cell[1] + (i ? 0 : 0.5)),
                     across = columnStep * SwitchPosXFormationData(cell[0]);
        // Column 0 is the right flank and lies at -3 steps, so upright it must be subtracted to
        // land on the right: on a pitch 70 wide, 35 + 30 = 65.
        places.push_back(portrait ? QPointF(pitch.width() / 2 - across, along - pitch.height() / 2)
                                  : QPointF(along, across));
    }
    return places;
}

// A column outside the grid is put in the middle instead of failing.
int FormationDrawer::SwitchPosXFormationData(int column) { return column >= 0 && column <= 6 ? column - 3 : 0; }

void Grid::CreateGrid(QSizeF rectangle) {
    // Without this a second call would add its nodes behind the old ones, and look-ups would still
    // find those.
    RemoveGrid();
    // The middle of cell i, measured from the middle of the whole length: for 100 in 4 cells the
    // first is at 12.5 - 50 = -37.5.
    const auto place = [](double length, int count, int i) { return length / count * (i + 0.5) - length / 2; };
    for (int row = 0; row < gridSizeY; ++row)
        for (int column = 0; column < gridSizeX; ++column)
            nodes.emplace_back(place(rectangle.width(), gridSizeX, column), place(rectangle.height(), gridSizeY, row));
}

QPointF Grid::GetNodePosition(int column, int row) const {
    // A wrong column could still give a valid index, that of a node in another row, so it is
    // checked here. A row that is too high is left to at().
    if (column < 0 || column >= gridSizeX || row < 0) throw std::out_of_range("no node of the grid");
    return nodes.at(std::size_t(row) * gridSizeX + column);
}

QString Grid::GetNodeAt(QPointF point) const {
    double nearest = colliderRadius;
    QString name;
    for (std::size_t i = 0; i < nodes.size(); ++i) {
        const double distance = std::hypot(nodes[i].x() - point.x(), nodes[i].y() - point.y());
        // A point exactly at the radius still counts, and of two nodes equally near the later one
        // wins.
        if (distance > nearest) continue;
        nearest = distance;
        name = GetNodeName(int(i) % gridSizeX, int(i) / gridSizeX);
    }
    return name;
}

}  // namespace Tactics
