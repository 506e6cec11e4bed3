// Keeps the Tab key inside the item that it is put into, which lies over others: a modal, an open menu. Whoever plays
// by keyboard doesn't wander off below it.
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

    QPointer<QQuickWindow> watched;
};
