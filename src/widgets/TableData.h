// What a screen hands to a Table: a record for each row, with one for each of its cells.
#pragma once

#include <QString>
#include <QVariant>
#include <memory>
#include <vector>

// A cell shows its text and icon, unless its column has a component of its own: that one draws the content.
struct TableCellData {
    TableCellData(QString text = {}, float sortOrder = -1) : text(std::move(text)), sortOrder(sortOrder) {}
    TableCellData(QVariant content, QString text, float sortOrder = -1)
        : text(std::move(text)), content(std::move(content)), sortOrder(sortOrder) {}

    QString text;
    QString icon;  // the name of a stamp
    QVariant content;
    float sortOrder;  // below 0, the cell sorts by its text
    int index = 0;    // its column
};

// What a row shows of itself besides its cells.
struct TableRowEffects {
    bool highlighted = false, red = false, selected = false;
    bool greyedOut = false, disabled = false, blinking = false;
};

struct TableRowData {
    // A row with a text cell for each title.
    static std::shared_ptr<TableRowData> CreateRow(const QStringList& titles);

    QString id;
    std::vector<TableCellData> cells;
    bool isSubHeader = false;  // a title between two sections, which are sorted apart
    bool isHidden = false;     // filtered out

    // Kept by the table.
    int index = 0;  // its position in the collection
    bool isHeader = false;
    bool sortedDescending = false;
    bool isAltMode = false;
    int place = -1;  // among the rows that can be scrolled to
    TableRowEffects effects;
};

using TableRows = std::vector<std::shared_ptr<TableRowData>>;

// What a cell sorts by: its sort order, else the number in its text, else -1.
float SortValue(const TableCellData& cell);

// The rows sorted by a column. Header and sub-header rows stay where they are, and no row crosses them.
TableRows SortedByColumn(const TableRows& rows, int column, bool descending);
