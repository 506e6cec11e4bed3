// Keeps the second half of a double click from whatever has come under the finger since the first half.
#pragma once

#include <QPointer>
#include <QQuickWindow>

// Whether two presses belong together, by the milliseconds and the way between them.
bool IsDoubleTap(quint64 later, QPointF way);

// A menu that closes, a row that goes, a sheet that has been answered: what lay below them may cost money.
class DoubleTap : public QObject {
public:
    explicit DoubleTap(QQuickWindow& window) { window.installEventFilter(this); }

private:
    bool eventFilter(QObject* window, QEvent* event) override;

    QPointer<QObject> pressed;
    ulong since = 0;
    QPointF place;
};
