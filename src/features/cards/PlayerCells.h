// What every list of players tells of one: the cells of a Table, for the columns of SquadTableView and PlayersTable.
#pragma once

#include "Looks.h"
#include "TableData.h"

#include <QMetaEnum>

class PlayerCells {
public:
    PlayerCells(Looks& looks, const CountryFlagResolver& flags) : looks(looks), flags(flags) {}

    TableCellData Flag(const Player& he) const { return {flags.Get(he.CountryID), he.CountryID, -1}; }
    TableCellData Face(const Player& he) const { return {looks.Face(he), ""}; }
    TableCellData Name(const Player& he) const { return {he.GetShortName()}; }
    TableCellData Age(const Player& he) const { return {QString::number(he.Age), static_cast<float>(he.Age)}; }
    TableCellData Place(const Player& he) const { return {looks.Place(he.Position), static_cast<float>(he.Position)}; }
    TableCellData Rating(const Player& he) const { return {he.Rating.Get(), "", he.Rating}; }
    TableCellData Potential(const Player& he) const {
        return {QVariantList{he.Rating.Get(), he.PlayerPotential.Get()}, "", he.PlayerPotential};
    }

private:
    Looks& looks;
    const CountryFlagResolver& flags;
};

// The page of such a table knows its columns by their names.
template <class Column> QString ColumnName(Column column) {
    return QMetaEnum::fromType<Column>().valueToKey(static_cast<int>(column));
}
template <class Column> QStringList ColumnNames(const std::vector<Column>& columns) {
    QStringList names;
    for (const Column column : columns) names << ColumnName(column);
    return names;
}
// A player's face stands beside his flag.
template <class Column> void AddFaces(std::vector<Column>& columns) {
    const auto flag = std::ranges::find(columns, Column::Nat);
    if (flag != columns.end()) columns.insert(std::next(flag), Column::Face);
}
