/*
 * Turns the rows on show into the wanted ones by single removals, moves and insertions, each
 * announced to the view.
 */
#include "LiveRows.h"

QVariant LiveRowModel::data(const QModelIndex& index, int role) const {
    if (role != Qt::UserRole || !index.isValid() || index.row() >= Count()) return {};
    return QVariant::fromValue(rows[static_cast<std::size_t>(index.row())].get());
}

void LiveRowModel::Change(const std::vector<Row>& next) {
    const auto before = rows.size();
    std::vector<Row> leaving;
    // From the back, so that an erased row doesn't shift those still to be checked.
    for (int i = Count() - 1; i >= 0; --i) {
        if (std::ranges::count(next, rows[static_cast<std::size_t>(i)])) continue;
        beginRemoveRows({}, i, i);
        leaving.push_back(rows[static_cast<std::size_t>(i)]);
        rows.erase(rows.begin() + i);
        endRemoveRows();
    }
    // Places before i are settled already. From A B C to C A B, C moves from 2 to 0, and then A
    // and B already fit.
    for (int i = 0; i < static_cast<int>(next.size()); ++i) {
        const auto& wanted = next[static_cast<std::size_t>(i)];
        const auto known = std::ranges::find(rows, wanted);
        if (known == rows.end()) {
            beginInsertRows({}, i, i);
            rows.insert(rows.begin() + i, wanted);
            endInsertRows();
        } else if (const int from = static_cast<int>(known - rows.begin()); from != i) {
            beginMoveRows({}, from, from, {}, i);
            std::rotate(rows.begin() + i, known, known + 1);
            endMoveRows();
        }
    }
    if (rows.size() != before) emit countChanged();
    gone.Keep(leaving);
}
