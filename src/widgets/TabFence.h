// Keeps the Tab key inside the item that it is put into, which lies over others: a modal, an open menu. Whoever plays
// by keyboard doesn't wander off below it, and is where he was before once it has gone.
#pragma once

#include <QQmlEngine>
#include <QQuickWindow>

class TabFence : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

private:
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    bool eventFilter(QObject* window, QEvent* event) override;
    void Step(QQuickItem& from, bool forward) const;
    void Follow();
    void GiveBack();
    bool Holds(const QQuickItem* item) const;

    QPointer<QQuickWindow> watched;
    QPointer<QQuickItem> last;     // to have the keyboard of all that lie elsewhere
    QPointer<QQuickItem> outside;  // the one who had it when this was opened
};
