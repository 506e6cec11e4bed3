// The part of a table that is on screen: a row view and its cells, each of which shows one row's data after another.
#pragma once

#include "TableData.h"
#include "events.h"

#include <QPointer>
#include <QtQml>

class Table;

// What is written into a cell lasts until the row is filled anew; what its data holds, for good.
class TableCell : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a row")
    Q_PROPERTY(QString rowID READ RowID NOTIFY changed)
    Q_PROPERTY(QString text READ Text WRITE SetText NOTIFY changed)
    Q_PROPERTY(QString icon READ Icon WRITE SetIcon NOTIFY changed)
    Q_PROPERTY(QVariant content READ Content WRITE SetContent NOTIFY changed)

public:
    explicit TableCell(QObject* row) : QObject(row) {}
    void Setup(const QString& id, const TableCellData& data);

    const QString& RowID() const { return rowID; }
    const QString& Text() const { return shown.text; }
    const QString& Icon() const { return shown.icon; }
    const QVariant& Content() const { return shown.content; }
    void SetText(const QString& text) { Set(shown.text, text); }
    void SetIcon(const QString& icon) { Set(shown.icon, icon); }
    void SetContent(const QVariant& content) { Set(shown.content, content); }

signals:
    // The row that the cell showed is gone. What its content runs for that row alone ends here.
    void exited();
    void changed();

private:
    template <class T>
    void Set(T& old, const T& value) {
        if (old == value) return;
        old = value;
        emit changed();
    }

    QString rowID;
    TableCellData shown;
};

// A page puts one into each delegate of its list and says which place it has. The effects belong to the row's data:
// they are still there when the player scrolls back.
class TableRow : public QObject, public QQmlParserStatus {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(Table* table READ GetTable WRITE SetTable NOTIFY placeChanged)
    Q_PROPERTY(int place READ Place WRITE SetPlace NOTIFY placeChanged)
    Q_PROPERTY(bool active READ IsActive WRITE SetActive NOTIFY placeChanged)
    Q_PROPERTY(bool isSubHeader READ IsSubHeader NOTIFY filled)
    Q_PROPERTY(bool isAltMode READ IsAltMode NOTIFY filled)
    Q_PROPERTY(int index READ Index NOTIFY filled)
    Q_PROPERTY(bool isSettled READ IsSettled NOTIFY settledChanged)
    Q_PROPERTY(bool highlighted READ IsHighlighted NOTIFY effectsChanged)
    Q_PROPERTY(bool red READ IsRed NOTIFY effectsChanged)
    Q_PROPERTY(bool selected READ IsSelected NOTIFY effectsChanged)
    Q_PROPERTY(bool greyedOut READ IsGreyedOut NOTIFY effectsChanged)
    Q_PROPERTY(bool disabled READ IsDisabled NOTIFY effectsChanged)
    Q_PROPERTY(bool blinking READ IsBlinking NOTIFY effectsChanged)

public:
    using QObject::QObject;
    ~TableRow() override;

    // The row that is shown; none before the first filling and after the row has left.
    const std::shared_ptr<TableRowData>& Data() const { return data; }
    int Index() const { return index; }
    bool IsSubHeader() const { return data && data->isSubHeader; }
    bool IsAltMode() const { return data && data->isAltMode; }
    // Outside the row: a warning and the first cell.
    TableCell& GetCell(int column);
    Q_INVOKABLE TableCell* cell(int column);

    // Not while the row is filled: what differs from the row before is no change to be animated.
    bool IsSettled() const { return settled; }
    bool IsHighlighted() const { return Effects().highlighted; }
    bool IsRed() const { return Effects().red; }
    bool IsSelected() const { return Effects().selected; }
    bool IsGreyedOut() const { return Effects().greyedOut || IsDisabled(); }
    bool IsDisabled() const { return Effects().disabled; }
    bool IsBlinking() const { return Effects().blinking; }
    // A row that is greyed out lights up for none of these.
    void Highlight(bool active) { Light(&TableRowEffects::highlighted, active); }
    void HighlightRed(bool active) { Light(&TableRowEffects::red, active); }
    void Select(bool active) { Light(&TableRowEffects::selected, active); }
    void Flash() { emit flashed(); }
    void Blink(bool active) { SetEffect(&TableRowEffects::blinking, active); }
    void GreyOut(bool active) { SetEffect(&TableRowEffects::greyedOut, active); }
    // Greyed out, and deaf to the player.
    void Disable(bool active) { SetEffect(&TableRowEffects::disabled, active); }

    Table* GetTable() const { return table; }
    void SetTable(Table* table);
    int Place() const { return place; }
    void SetPlace(int place);
    bool IsActive() const { return active; }
    void SetActive(bool active);
    void Fill();
    void Leave();

    // What follows the row's data while it is on screen. Ends by itself when the row leaves or is filled anew.
    Subscriptions disposables;

signals:
    void placeChanged();
    void filled();
    void settledChanged();
    void effectsChanged();
    void flashed();

private:
    void classBegin() override {}
    void componentComplete() override;
    const TableRowEffects& Effects() const;
    void SetSettled(bool settled);
    void SetEffect(bool TableRowEffects::* effect, bool active);
    void Light(bool TableRowEffects::* effect, bool active);

    QPointer<Table> table;
    std::shared_ptr<TableRowData> data;
    std::vector<TableCell*> cells;
    int place = -1, index = -1;
    bool active = true, complete = false, settled = true;
};
