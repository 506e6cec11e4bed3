/*
 * Keeps the rows twice: as the collection that owns them, and as places, plain pointers to those
 * that can be scrolled to, which is what the model counts. When rows change, the views leave,
 * Number gives the rows their index and place, the model reports the difference and the views are
 * filled again; in between, RowAt finds nothing. Take opens the table anew, while UpdateVisible
 * keeps what it can. Presses and drags arrive as places, are turned into rows and go out as
 * events.
 */
#include "Table.h"

#include "log.h"

// The starting index is set first because Take already jumps to it. An empty collection still ends
// the waiting, so that the table shows as empty, but doesn't count as the first rows.
void Table::Init(TableRows collection, int index) {
    startingIndex = index;
    const bool empty = collection.empty();
    Take(std::move(collection));
    if (empty) return EngineLog.Warn("Collection list must not be zero. Call Init again to show table.");
    isInit = true;
    OnInitComplete.Raise();
}

void Table::SetCollection(TableRows collection) {
    if (!isInit) return Init(std::move(collection));
    if (collection.size() == rows.size()) {
        // The places point into the old rows, and UpdateVisible writes to them before it replaces
        // them.
        const auto old = std::exchange(rows, std::move(collection));  // still placed until the update is done
        return UpdateVisible();
    }
    Take(std::move(collection));
    OnCollectionChanged.Raise();
}

void Table::Await() {
    Take({});
    isInit = false;
    isWaiting = true;
    sortedColumn = -1;
    emit changed();
}

// Unlike SetCollection, this goes through UpdateVisible whatever the number of rows, so the model
// isn't opened anew at the starting row.
void Table::ChangeCollection(TableRows collection) {
    if (!isInit) return Init(std::move(collection));
    if (hasHeader && sortedColumn >= 0 && !collection.empty()) {
        const bool descending = SortedDescending();
        // Number marks the header only later, but the sorting comes first. The direction is kept
        // in the header row, so it has to move from the old one to the new one.
        collection.front()->isHeader = true;
        collection.front()->sortedDescending = descending;
        collection = SortedByColumn(collection, sortedColumn, descending);
    }
    const auto old = std::exchange(rows, std::move(collection));  // still placed until the update is done
    UpdateVisible();
    OnCollectionChanged.Raise();
}

// Opens the table with other rows.
void Table::Take(TableRows collection) {
    // This needs the old rows, which still have their views and places here.
    if (carried) EndCarrying();
    LeaveViews();
    beginResetModel();
    rows = std::move(collection);
    places = Number();
    isWaiting = false;
    endResetModel();
    emit changed();
    FillViews();
    // Comes last, when the model has its new rows and the place can be found in it.
    emit jumped(StartingPlace());
}

// Tells each row where it stands, and gives those that are to be seen.
Table::Places Table::Number() {
    Places seen;
    seen.reserve(rows.size());
    int index = 0, subHeaders = 0;
    for (const auto& row : rows) {
        // Rows lie far apart in memory: fetched ahead, a hundred thousand take half the time.
        if (index + 16 < static_cast<int>(rows.size())) __builtin_prefetch(rows[index + 16].get());
        row->isHeader = hasHeader && index == 0;
        subHeaders += row->isSubHeader;
        // Subheaders are left out of the alternation: if row 2 has the other look and row 3 is a
        // subheader, row 4 is plain and row 5 has the other look again.
        row->isAltMode = useAltMode && (index + subHeaders) % 2 == 0;
        row->index = index++;
        const bool isSeen = !row->isHeader && (!row->isHidden || row->isSubHeader);
        // A header, a row, a hidden row and another row get the places -1, 0, -1 and 1. A hidden
        // subheader keeps its place.
        row->place = isSeen ? static_cast<int>(seen.size()) : -1;
        if (isSeen) seen.push_back(row.get());
    }
    return seen;
}

void Table::UpdateVisible() {
    LeaveViews();
    // Number reaches only rows that are still in the collection. The others keep this -1, by which
    // Reshape knows that they went.
    for (auto* row : places) row->place = -1;
    Places next = Number();
    // With as many places as before the model reports nothing: the same views are filled with
    // whatever row now stands at their place.
    if (next.size() == places.size())
        places = std::move(next);
    else
        Reshape(std::move(next));
    emit changed();
    FillViews();
}

// Takes out what went and puts in what came, so that the list keeps its position.
void Table::Reshape(Places next) {
    const auto went = [](const auto& row) { return row->place < 0; };
    // Runs of rows that went are taken out from the end, each reported with the positions it has
    // at that moment.
    for (auto last = places.end(); last != places.begin();) {
        const auto end = std::find_if(std::reverse_iterator(last), places.rend(), went).base();
        if (end == places.begin()) break;
        const auto first = std::find_if_not(std::reverse_iterator(end), places.rend(), went).base();
        beginRemoveRows({}, static_cast<int>(first - places.begin()), static_cast<int>(end - places.begin()) - 1);
        last = places.erase(first, end);
        endRemoveRows();
    }
    // What remains must already be in its new order, since putting rows in between can't swap two
    // of them. Otherwise the model is reset.
    if (!std::ranges::is_sorted(places, {}, [](const auto& row) { return row->place; })) {
        beginResetModel();
        places = std::move(next);
        return endResetModel();
    }
    // With A and C left and A, B, C, D wanted, C stands at 1 but belongs at 2, so B goes in at 1.
    // Behind C nothing is left, so D goes in at 3.
    for (std::size_t first = 0; first < next.size(); ++first) {
        const auto stays = first < places.size() ? static_cast<std::size_t>(places[first]->place) : next.size();
        if (stays == first) continue;
        beginInsertRows({}, static_cast<int>(first), static_cast<int>(stays) - 1);
        places.insert(places.begin() + first, next.begin() + first, next.begin() + stays);
        endInsertRows();
        first = stays;
    }
}

// All rows leave before the first one comes, so that whoever keeps something for each index never mixes them up.
void Table::LeaveViews() {
    isChanging = true;
    for (auto* view : std::vector(views)) view->Leave();
}

void Table::FillViews() {
    isChanging = false;
    // Filling may add or remove views. The copy keeps the loop valid, and the check passes over
    // those that are gone.
    for (auto* view : std::vector(views))
        if (std::ranges::find(views, view) != views.end()) view->Fill();
}

// Only fills the view again, if the row has one. A row that was hidden or shown needs
// UpdateVisible, which gives out the places. The index must be that of a row, or at() throws.
void Table::UpdateRow(int index) {
    if (!isInit) return;
    EngineLog.Debug(QString("<color=lime>### Update row with index %1</color>").arg(index));
    if (auto* view = GetRowByIndex(index)) view->Fill();
}

void Table::UpdateRowById(const QString& id) {
    if (!isInit) return;
    EngineLog.Debug("<color=lime>### Update row with id " + id + "</color>");
    if (auto* view = GetRowByID(id)) view->Fill();
}

void Table::SortColumn(int column, bool descending) {
    sortedColumn = column;
    if (hasHeader && !rows.empty()) rows.front()->sortedDescending = descending;
    // Sorted rows of the same number are filled in place, without OnCollectionChanged.
    SetCollection(SortedByColumn(rows, column, descending));
}

void Table::RemoveID(const std::vector<int>& ids) {
    const TableRows old = rows;  // still placed until the update is done
    std::erase_if(rows, [&](const auto& row) {
        bool isNumber = false;
        const int id = row->id.toInt(&isNumber);
        // An id such as "abc" converts to 0, so without isNumber a request to remove 0 would take
        // it too.
        return isNumber && std::ranges::find(ids, id) != ids.end();
    });
    UpdateVisible();
    if (rows.size() != old.size()) OnCollectionChanged.Raise();
}

void Table::RemoveIndex(std::vector<int> positions) {
    // From the back, so that the positions still to come stay right: of 1 and 3, taking 1 first
    // would move row 4 to 3. Each position must exist and be given once.
    std::ranges::sort(positions, std::greater());
    TableRows removed;  // still placed until the update is done
    for (const int position : positions) {
        removed.push_back(std::move(rows[position]));
        rows.erase(rows.begin() + position);
    }
    UpdateVisible();
}

TableRow* Table::GetRowByID(const QString& id) const {
    const auto row = std::ranges::find(rows, id, [](const auto& row) { return row->id; });
    return row == rows.end() ? nullptr : ViewOf(**row);
}

TableRowData* Table::GetRowDataByID(int id) const {
    for (const auto& row : rows) {
        bool isNumber = false;
        // The conversion sets isNumber, so it has to stand before the check.
        if (row->id.toInt(&isNumber) == id && isNumber) return row.get();
    }
    return nullptr;
}

void Table::SetCellText(int row, int cell, const QString& text) {
    if (row < 0 || row >= static_cast<int>(rows.size())) return;
    auto& cells = rows[row]->cells;
    if (cell < 0 || cell >= static_cast<int>(cells.size())) return;
    cells[cell].text = text;
    if (auto* view = GetRowByIndex(row)) view->Fill();
}

void Table::JumpTo(int index) {
    // Kept for later too: when SetCollection brings another number of rows, the table opens here
    // again.
    startingIndex = index;
    if (!isWaiting) emit jumped(PlaceNear(index));
}

void Table::Scroll(int index, double seconds, bool basedOnDistance) {
    if (!places.empty()) emit scrolled(PlaceNear(index), seconds, basedOnDistance);
}

// The place of a row, or of the next one that can be seen.
int Table::PlaceNear(int index) const {
    // Places rise with the index, so a binary search will do. If only rows 2 and 3 are seen, index
    // 1 gives place 0 and index 9 gives place 1, the last. Without places the result is -1.
    const auto next = std::ranges::lower_bound(places, index, {}, [](const auto& row) { return row->index; });
    return std::min(static_cast<int>(next - places.begin()), static_cast<int>(places.size()) - 1);
}

void Table::SetAnimationStyle(RowCreationStyle style) {
    animationStyle = style;
    emit changed();
}

void Table::SetEmptyTableText(const QString& text) {
    emptyText = text;
    emit changed();
}

QStringList Table::Titles() const {
    QStringList titles;
    if (hasHeader && !rows.empty())
        for (const auto& cell : rows.front()->cells) titles << cell.text;
    return titles;
}

void Table::pressCell(int place, int column) {
    const auto row = RowAt(place);
    if (!row || row->isSubHeader || row->effects.disabled || column < 0 ||
        column >= static_cast<int>(row->cells.size()))
        return;
    auto& cell = row->cells[column];
    // Listeners learn the column from the cell, so it is written just before the event.
    cell.index = column;
    OnCellPress.Raise(*row, cell);
}

void Table::pressTitle(int column, const QVariant& sortable) {
    if (!hasHeader || rows.empty() || column >= static_cast<int>(rows.front()->cells.size())) return;
    // A copy of the pointer, which keeps the header alive while sorting replaces the rows.
    const auto header = rows.front();
    // What the column says goes before the table's own setting, which counts only if the column
    // says nothing. The press is reported whether it sorts or not.
    if (sortable.isValid() ? sortable.toBool() : isSortable) {
        EngineLog.Debug("<color=lime>[Table] Sort Column</color>");
        SortColumn(column, !header->sortedDescending);
    }
    auto& cell = header->cells[column];
    cell.index = column;
    OnHeaderCellPress.Raise(*header, cell);
}

void Table::longPress(int place, QPointF position) {
    auto* view = ViewAt(place);
    if (!view || view->IsDisabled()) return;
    if (DragAndDrop) {
        // The row itself is held, not its place, so it stays the carried one when its view goes or
        // its place changes.
        carried = view->Data();
        view->GreyOut(true);
        emit changed();
    }
    OnCellLongPress.Raise(position, *view);
}

void Table::drag(int place, QPointF position) {
    // A listener to the first event may make the view go, so it is looked at again before the
    // second.
    const QPointer view = ViewAt(place);
    if (view) OnCellScrollDrag.Raise(position, *view);
    if (!carried) return;
    MoveOver(RowAt(place));
    if (view) OnCellDrag.Raise(position, *view);
}

// Moves the highlight to another row, or takes it away when given none. Staying on the same row
// raises nothing.
void Table::MoveOver(std::shared_ptr<TableRowData> row) {
    if (row == below) return;
    if (const auto left = std::exchange(below, row)) {
        left->effects.highlighted = false;
        ShowEffects(*left);
        if (auto* view = ViewOf(*left)) OnCellPointerExit.Raise(*view);
    }
    // Read after the exit event, whose listeners may have ended the carrying. The copy keeps the
    // row alive during the next event.
    const auto dragged = carried;
    if (!row || !dragged) return;
    row->effects.highlighted = true;
    ShowEffects(*row);
    OnCellPointerEnter.Raise(*dragged, *row);
}

void Table::release(int place) {
    if (const auto dragged = carried) {
        // Carrying ends before the drop is reported, so that listeners can hand in other rows with
        // nothing in hand. The target is looked up only afterwards, and a row dropped on itself is
        // no drop.
        EndCarrying();
        if (const auto target = RowAt(place); target && target != dragged) OnCellDrop.Raise(*dragged, *target);
    }
    if (auto* view = ViewAt(place)) OnCellPointerUp.Raise(*view);
}

void Table::EndCarrying() {
    // Needs a carried row, which the callers check.
    const auto dragged = std::exchange(carried, nullptr);
    dragged->effects.greyedOut = false;
    ShowEffects(*dragged);
    MoveOver(nullptr);
    emit changed();
}

void Table::ShowEffects(const TableRowData& row) {
    for (auto* view : views)
        if (view->Data().get() == &row) emit view->effectsChanged();
}

std::shared_ptr<TableRowData> Table::RowAt(int place) const {
    // The places hold plain pointers, so the index leads back to the collection for one that
    // shares ownership.
    return !isChanging && place >= 0 && place < static_cast<int>(places.size()) ? rows[places[place]->index] : nullptr;
}

TableRow* Table::ViewOf(const TableRowData& row) const {
    const auto view = std::ranges::find(views, &row, [](const auto* view) { return view->Data().get(); });
    return view == views.end() ? nullptr : *view;
}

TableRow* Table::ViewAt(int place) const {
    const auto row = RowAt(place);
    return row ? ViewOf(*row) : nullptr;
}

int Table::rowCount(const QModelIndex& parent) const { return parent.isValid() ? 0 : static_cast<int>(places.size()); }
