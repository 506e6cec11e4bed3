// The data table that nearly every list screen shows: the squad, auctions, leagues, results.
//
// A view model holds a Table, hands it rows and listens to its events; its page lays the table out with a DataTable.
// Rows that are hidden are left out here, so that the page only ever sees what can be scrolled to.
//
//   players.hasHeader = players.isSortable = true;
//   subscriptions += players.OnCellPress.Subscribe([this](auto& row, auto&) { OpenProfile(row.id); });
//   subscriptions += players.OnRowFilled.Subscribe([this](TableRow& row) {
//       row.disposables += Find(row).Rating.Subscribe([&row](float rating) { row.GetCell(2).SetContent(rating); });
//   });
//   players.Init(std::move(rows));
#pragma once

#include "TableRow.h"

#include <QAbstractListModel>
#include <QPointF>

class Table : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isWaiting READ IsWaiting NOTIFY changed)
    Q_PROPERTY(bool isEmpty READ IsEmpty NOTIFY changed)
    Q_PROPERTY(QStringList titles READ Titles NOTIFY changed)
    Q_PROPERTY(int sortedColumn READ SortedColumn NOTIFY changed)
    Q_PROPERTY(bool sortedDescending READ SortedDescending NOTIFY changed)
    Q_PROPERTY(RowCreationStyle animationStyle READ AnimationStyle NOTIFY changed)
    Q_PROPERTY(QString emptyText READ EmptyText NOTIFY changed)
    Q_PROPERTY(int startingPlace READ StartingPlace NOTIFY changed)
    Q_PROPERTY(int carriedPlace READ CarriedPlace NOTIFY changed)

public:
    enum RowCreationStyle { None, Animated, AnimatedEaseOutBack };
    Q_ENUM(RowCreationStyle)
    enum Direction { Top, Bottom, Left, Right };
    Q_ENUM(Direction)

    // Settings, made before Init.
    bool hasHeader = false;    // row 0 holds the titles
    bool isSortable = false;   // pressing a title sorts, where its column doesn't say otherwise
    bool useAltMode = false;   // every other row has the alternating look
    bool DragAndDrop = false;  // a long press picks a row up

    using OfRow = Events<TableRow&>;
    using OfCell = Events<TableRowData&, TableCellData&>;
    using OfPointer = Events<QPointF, TableRow&>;
    using OfTwoRows = Events<TableRowData&, TableRowData&>;  // the carried row, and the one below it
    OfCell OnCellPress, OnHeaderCellPress;
    // A row came on screen or was filled anew: the time to follow what it shows (see TableRow::disposables). It left.
    OfRow OnRowFilled, OnRowRemoved;
    Events<> OnInitComplete, OnCollectionChanged;
    OfPointer OnCellLongPress, OnCellDrag, OnCellScrollDrag;
    OfTwoRows OnCellDrop, OnCellPointerEnter;
    OfRow OnCellPointerUp, OnCellPointerExit;
    Events<Direction> OnPull;  // the list was pulled beyond an end and released

    // Shows the rows, opening at one of them. Without rows the table says that it is empty.
    void Init(TableRows collection, int startingIndex = 0);
    bool IsInit() const { return isInit; }
    const TableRows& Collection() const { return rows; }
    // The first rows open the table, as Init does. Later as many as before are filled in place; any other number opens
    // it again at its starting row.
    void SetCollection(TableRows collection);
    // Back to the start: it waits for rows about something else.
    void Await();
    // Other rows, many of which were there before: these stay where the player sees them. What he has sorted stays
    // sorted.
    void ChangeCollection(TableRows collection);

    // After changes to the rows' data: of many rows, or of one. Hidden rows go, others come back.
    void UpdateVisible();
    void UpdateRow(int index);
    void UpdateRowById(const QString& id);

    void SortColumn(int column, bool descending);
    void RemoveID(const std::vector<int>& ids);
    void RemoveIndex(std::vector<int> positions);

    // The view that shows the row now, if any.
    TableRow* GetRowByID(const QString& id) const;
    TableRow* GetRowByIndex(int index) const { return ViewOf(*rows.at(index)); }
    TableRowData& GetRowDataByIndex(int index) const { return *rows.at(index); }
    TableRowData* GetRowDataByID(int id) const;
    TableCellData& GetCellData(int row, int cell) const { return rows.at(row)->cells.at(cell); }
    void SetCellText(int row, int cell, const QString& text);

    void JumpTo(int index);
    void ScrollTo(int index, double seconds) { Scroll(index, seconds, false); }
    // A way through the whole list takes the longest time, a shorter one less.
    void ScrollToTimeBasedOnDistance(int index, double longest) { Scroll(index, longest, true); }
    void ScrollToTop(double seconds) { ScrollTo(0, seconds); }
    void ScrollToBottom(double seconds) { ScrollTo(static_cast<int>(rows.size()) - 1, seconds); }
    // To the very top or bottom. A second push within half a second does nothing.
    void ScrollTo(Direction direction, double seconds) { emit flung(direction, seconds); }

    void SetAnimationStyle(RowCreationStyle style);
    void SetEmptyTableText(const QString& text);

    // What the page asks and reports. A place counts the rows that can be scrolled to; -1 is none of them.
    bool IsWaiting() const { return isWaiting; }
    bool IsEmpty() const { return !isWaiting && places.empty(); }
    QStringList Titles() const;
    int SortedColumn() const { return sortedColumn; }
    bool SortedDescending() const { return hasHeader && !rows.empty() && rows.front()->sortedDescending; }
    RowCreationStyle AnimationStyle() const { return animationStyle; }
    const QString& EmptyText() const { return emptyText; }
    int StartingPlace() const { return PlaceNear(startingIndex); }
    int CarriedPlace() const { return carried ? carried->place : -1; }
    Q_INVOKABLE void pressCell(int place, int column);
    Q_INVOKABLE void pressTitle(int column, const QVariant& isSortable);
    Q_INVOKABLE void longPress(int place, QPointF position);
    Q_INVOKABLE void drag(int place, QPointF position);
    Q_INVOKABLE void release(int place);
    Q_INVOKABLE void pull(Direction direction) { OnPull.Raise(direction); }

    // For the row views.
    std::shared_ptr<TableRowData> RowAt(int place) const;
    void Add(TableRow& view) { views.push_back(&view); }
    void Remove(TableRow& view) { std::erase(views, &view); }
    void ShowEffects(const TableRowData& row);

    int rowCount(const QModelIndex& parent = {}) const override;
    QVariant data(const QModelIndex&, int) const override { return {}; }

signals:
    void changed();
    void jumped(int place);
    void scrolled(int place, double seconds, bool basedOnDistance);
    void flung(Table::Direction direction, double seconds);

private:
    void Take(TableRows collection);
    // Rows that can be scrolled to. They belong to the collection.
    using Places = std::vector<TableRowData*>;
    Places Number();
    void Reshape(Places next);
    void LeaveViews();
    void FillViews();
    void Scroll(int index, double seconds, bool basedOnDistance);
    int PlaceNear(int index) const;
    TableRow* ViewOf(const TableRowData& row) const;
    TableRow* ViewAt(int place) const;
    void MoveOver(std::shared_ptr<TableRowData> row);
    void EndCarrying();

    TableRows rows;
    Places places;
    std::vector<TableRow*> views;
    std::shared_ptr<TableRowData> carried, below;
    int startingIndex = 0, sortedColumn = -1;
    RowCreationStyle animationStyle = Animated;
    QString emptyText;
    bool isInit = false, isWaiting = true, isChanging = false;
};
