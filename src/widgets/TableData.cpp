/*
 * Builds rows of text cells and orders copies of row lists by one column. SortedByColumn cuts the
 * list at header and sub-header rows and hands each stretch between them to SortSection. That asks
 * SortValue for a number per cell and orders the rest by the collation of the language. The rows
 * are shared pointers, so a sorted list refers to the same records as the one passed in.
 */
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
    // An order given by the caller wins over the text, and 0 counts as given.
    if (cell.sortOrder >= 0) return cell.sortOrder;
    std::array<char, 64> digits;
    char* end = digits.data();
    for (const QChar c : cell.text) {
        const char16_t unit = c.unicode();
        const bool digit = unit >= '0' && unit <= '9';
        if (!digit && unit != ',' && unit != '.') continue;
        // Text with more than 64 digits and separators has no number and sorts as words.
        if (end == digits.data() + digits.size()) return -1;
        *end++ = digit ? static_cast<char>(unit) : '.';
    }
    float value = 0;
    const auto read = std::from_chars(digits.data(), end, value);
    // The whole buffer has to be one number: "1.2.3" stops at the second dot and gives -1, as does
    // text without a digit.
    return read.ec == std::errc() && read.ptr == end ? value : -1;
}

namespace {
const TableCellData* CellAt(const TableRowData& row, int column) {
    return column >= 0 && column < static_cast<int>(row.cells.size()) ? &row.cells[column] : nullptr;
}

// Sorts rows that are neither headers nor sub-headers: those with a number by it, those without before them by their
// text. Equal rows keep their order in either direction.
void SortSection(TableRows::iterator first, TableRows::iterator last, int column, bool descending) {
    std::vector<std::pair<float, int>> numbers;
    std::vector<std::pair<QCollatorSortKey, int>> words;
    numbers.reserve(last - first);
    const QCollator language;
    for (auto row = first; row != last; ++row) {
        const int position = static_cast<int>(row - first);
        const auto* cell = CellAt(**row, column);
        const float value = cell ? SortValue(*cell) : -1;
        // Tested before the sign is turned, so a real 1 that becomes -1 for a descending sort
        // still counts as a number.
        if (value != -1)
            numbers.emplace_back(descending ? -value : value, position);
        else
            words.emplace_back(language.sortKey(cell ? cell->text : QString()), position);
    }
    // The position breaks ties: 3, 5, 3 descending gives the keys (-3,0), (-5,1), (-3,2), hence 5,
    // the first 3, the second 3.
    std::ranges::sort(numbers);
    std::ranges::sort(words, [&](const auto& a, const auto& b) {
        const int order = a.first.compare(b.first);
        return order == 0 ? a.second < b.second : (order < 0) != descending;
    });

    TableRows sorted;
    sorted.reserve(last - first);
    const auto take = [&](const auto& keys) {
        // Each position occurs once in the two lists together, so no pointer is moved out twice.
        for (const auto& key : keys) sorted.push_back(std::move(first[key.second]));
    };
    if (descending) take(numbers);
    take(words);
    if (!descending) take(numbers);
    std::ranges::move(sorted, first);
}
}  // namespace

TableRows SortedByColumn(const TableRows& rows, int column, bool descending) {
    TableRows sorted = rows;
    const auto fixed = [](const auto& row) { return row->isHeader || row->isSubHeader; };
    for (auto first = sorted.begin(); first != sorted.end();) {
        const auto last = std::find_if(first, sorted.end(), fixed);
        SortSection(first, last, column, descending);
        // Steps over the fixed row that ended the section; the end itself must not be advanced.
        first = last == sorted.end() ? last : last + 1;
    }
    return sorted;
}
