/*
 * Lets one row view show the data of whichever place in a Table it is given. A new table, place or
 * active state ends in Fill or Leave: Fill first takes leave of the former row, then copies the
 * new one into the cells and tells the table. Effects are written to the shared row data, not to
 * the view.
 */
#include "TableRow.h"

#include "Table.h"
#include "log.h"

void TableCell::Setup(const QString& id, const TableCellData& data) {
    rowID = id;
    shown = data;
    emit changed();
}

TableRow::~TableRow() {
    // Leave raises OnRowRemoved through the table, so it has to come before the row is taken off
    // it.
    Leave();
    if (table) table->Remove(*this);
}

void TableRow::componentComplete() {
    complete = true;
    Fill();
}

void TableRow::SetTable(Table* next) {
    if (table == next) return;
    Leave();
    if (table) table->Remove(*this);
    table = next;
    if (table) table->Add(*this);
    emit placeChanged();
    Fill();
}

void TableRow::SetPlace(int next) {
    if (place == next) return;
    place = next;
    emit placeChanged();
    Fill();
}

void TableRow::SetActive(bool next) {
    if (active == next) return;
    active = next;
    emit placeChanged();
    if (active)
        Fill();
    else
        Leave();
}

void TableRow::Fill() {
    // Properties may be set in any order while the component is created; componentComplete makes
    // up for the fillings skipped here.
    if (!complete || !table) return;
    Leave();
    data = active ? table->RowAt(place) : nullptr;
    if (!data) return;
    index = data->index;
    SetSettled(false);
    // Cells left over from a wider row are blanked: after five cells, a row of three empties the
    // last two.
    for (std::size_t i = 0; i < std::max(data->cells.size(), cells.size()); ++i)
        cell(static_cast<int>(i))->Setup(data->id, i < data->cells.size() ? data->cells[i] : TableCellData());
    emit filled();
    emit effectsChanged();
    SetSettled(true);
    table->OnRowFilled.Raise(*this);
}

void TableRow::Leave() {
    if (!data) return;
    // Raised while data is still set, so that listeners can read which row is going.
    if (table) table->OnRowRemoved.Raise(*this);
    disposables.Clear();
    for (auto* cell : cells) emit cell->exited();
    data = nullptr;
}

void TableRow::SetSettled(bool next) {
    settled = next;
    emit settledChanged();
}

// Makes the missing cells up to the column; as children of the row they are deleted with it.
TableCell* TableRow::cell(int column) {
    while (static_cast<int>(cells.size()) <= column) cells.push_back(new TableCell(this));
    return cells.at(column);
}

TableCell& TableRow::GetCell(int column) {
    if (data && column >= 0 && column < static_cast<int>(data->cells.size())) return *cell(column);
    EngineLog.Warn(
        QString("Cell index out of range. Tried to get cell with index %1. Using index 0 instead.").arg(column));
    return *cell(0);
}

const TableRowEffects& TableRow::Effects() const {
    static const TableRowEffects none;
    return data ? data->effects : none;
}

void TableRow::SetEffect(bool TableRowEffects::* effect, bool active) {
    if (!data || !table) return;
    data->effects.*effect = active;
    table->ShowEffects(*data);
}

void TableRow::Light(bool TableRowEffects::* effect, bool active) {
    // Only switching on is held back, so a row greyed out while lit can still be switched off.
    if (!active || !IsGreyedOut()) SetEffect(effect, active);
}
