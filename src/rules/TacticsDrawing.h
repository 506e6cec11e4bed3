// Where the eleven of a formation stand on a flat pitch of any size, and a plain grid of places on a rectangle.
#pragma once

#include <QPointF>
#include <QSizeF>
#include <QString>
#include <vector>

namespace Tactics {

namespace FormationDrawer {

// From the middle of the pitch's left edge, up is positive. Lying, the team plays to the right; standing, upwards.
// Fails with std::out_of_range for more than eleven markers or a formation that is none.
std::vector<QPointF> Draw2DFormation(int formationId, QSizeF pitch, int markers, bool portrait);
// How far a column lies from the middle one.
int SwitchPosXFormationData(int column);

}  // namespace FormationDrawer

// Nodes in equal cells around the middle of a rectangle. Each catches what comes near it.
class Grid {
public:
    Grid(int gridSizeX, int gridSizeY, double colliderRadius = 50)
        : colliderRadius(colliderRadius), gridSizeX(gridSizeX), gridSizeY(gridSizeY) {}

    void CreateGrid(QSizeF rectangle);
    void RemoveGrid() { nodes.clear(); }
    bool GridReady() const { return !nodes.empty(); }
    int GridSizeX() const { return gridSizeX; }
    int GridSizeY() const { return gridSizeY; }

    // Fails with std::out_of_range outside the grid, and before it is made.
    QPointF GetNodePosition(int column, int row) const;
    static QString GetNodeName(int column, int row) { return QString("Node_(%1,%2)").arg(column).arg(row); }
    // The name of the nearest node that reaches there; empty where none does.
    QString GetNodeAt(QPointF point) const;

    double colliderRadius;

private:
    int gridSizeX, gridSizeY;
    std::vector<QPointF> nodes;  // row by row
};

}  // namespace Tactics
