/*
 * Changes to the items, the page size or the page end in Show, which resets the model, so that the
 * view reads the whole page afresh.
 */
#include "ListPaginator.h"

void ListPaginator::Initialise(QVariantList next) {
    items = std::move(next);
    Show(0);
}

void ListPaginator::Add(const QVariant& item) {
    items.append(item);
    Show(page);
}

void ListPaginator::Remove(const QVariant& item) {
    items.removeOne(item);
    Show(page);
}

void ListPaginator::SetMaxEntriesPerPage(int count) {
    // TotalPages divides by this, so it can't be 0.
    maxEntriesPerPage = std::max(1, count);
    Show(page);
}

void ListPaginator::next() {
    if (HasNext()) Show(page + 1);
}

void ListPaginator::previous() {
    if (HasPrevious()) Show(page - 1);
}

void ListPaginator::Show(int wanted) {
    beginResetModel();
    // Of 23 items at 10 a page, page 2 shows 3. Once those are removed, page 1 shows with 10;
    // without items it is page 0 with none.
    page = std::clamp(wanted, 0, std::max(0, TotalPages() - 1));
    shown = std::min(maxEntriesPerPage, static_cast<int>(items.size()) - page * maxEntriesPerPage);
    endResetModel();
    emit changed();
}

int ListPaginator::rowCount(const QModelIndex& parent) const { return parent.isValid() ? 0 : shown; }

QVariant ListPaginator::data(const QModelIndex& index, int role) const {
    return role == Qt::UserRole && index.isValid() ? items.value(page * maxEntriesPerPage + index.row()) : QVariant();
}
