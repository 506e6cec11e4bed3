#include "TableData.h"

#include <QCollator>
#include <algorithm>
#include <array>
#include <charconv>

std::shared_ptr<TableRowData> TableRowData::CreateRow(const QStringList& titles) {
    auto row = std::make_shared<TableRowData>();
    row->cells.assign(titles.begin(), titles.end());
    return row;
}

// Only digits and separators count, so that money and percentages sort as numbers: "£1,5M" is 1.5.
float SortValue(const TableCellData& cell) {
    if (cell.sortOrder >= 0) return cell.sortOrder;
    std::array<char, 64> digits;
    char* end = digits.data();
    for (const QChar c : cell.text) {
        const char16_t unit = c.unicode();
        const bool digit = unit >= '0' && unit <= '9';
        if (!digit && unit != ',' && unit != '.') continue;
        if (end == digits.data() + digits.size()) return -1;
        *end++ = digit ? static_cast<char>(unit) : '.';
    }
    float value = 0;
    const auto read = std::from_chars(digits.data(), end, value);
    return read.ec == std::errc() && read.ptr == end ? value : -1;
}

namespace {
const TableCellData* CellAt(const TableRowData& row, int column) {
    return column >= 0 && column < static_cast<int>(row.cells.size()) ? &row.cells[column] : nullptr;
}

struct SortKey {
    float value;
    int row;
};

// Sorts the rows from first to last, which are neither headers nor sub-headers.
void SortSection(TableRows::iterator first, TableRows::iterator last, int column, bool descending) {
    std::vector<SortKey> keys;
    keys.reserve(last - first);
    std::vector<QCollatorSortKey> texts;  // of the rows without a number
    std::vector<int> textOf(last - first, -1);
    const QCollator collator;
    for (auto row = first; row != last; ++row) {
        const int position = static_cast<int>(row - first);
        const auto* cell = CellAt(**row, column);
        const float value = cell ? SortValue(*cell) : -1;
        keys.push_back({value, position});
        if (value != -1) continue;
        textOf[position] = static_cast<int>(texts.size());
        texts.push_back(collator.sortKey(cell ? cell->text : QString()));
    }
    // Equal rows keep their order in either direction.
    std::ranges::sort(keys, [&](const SortKey& a, const SortKey& b) {
        if (a.value != b.value) return (a.value < b.value) != descending;
        const int order = a.value == -1 ? texts[textOf[a.row]].compare(texts[textOf[b.row]]) : 0;
        return order == 0 ? a.row < b.row : (order < 0) != descending;
    });

    TableRows sorted;
    sorted.reserve(keys.size());
    for (const SortKey& key : keys) sorted.push_back(std::move(first[key.row]));
    std::ranges::move(sorted, first);
}
}  // namespace

TableRows SortedByColumn(const TableRows& rows, int column, bool descending) {
    TableRows sorted = rows;
    const auto fixed = [](const auto& row) { return row->isHeader || row->isSubHeader; };
    for (auto first = sorted.begin(); first != sorted.end();) {
        const auto last = std::find_if(first, sorted.end(), fixed);
        SortSection(first, last, column, descending);
        first = last == sorted.end() ? last : last + 1;
    }
    return sorted;
}
