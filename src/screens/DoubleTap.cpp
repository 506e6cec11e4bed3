/*
 * Compares each lift of the finger with the last press that went through, and takes the grab from
 * a different item when both belong to one double tap; the event itself goes on.
 */
#include "DoubleTap.h"

#include <QGuiApplication>
#include <QStyleHints>

bool IsDoubleTap(quint64 later, QPointF way) {
    const auto& hints = *QGuiApplication::styleHints();
    return later > 0 && later < quint64(hints.mouseDoubleClickInterval()) &&
           way.manhattanLength() <= hints.touchDoubleTapDistance();
}

// Who has the finger is known once the press has been delivered. Without it there is no click.
bool DoubleTap::eventFilter(QObject*, QEvent* event) {
    if (event->type() != QEvent::MouseButtonRelease && event->type() != QEvent::TouchEnd) return false;
    auto& lift = static_cast<QPointerEvent&>(*event);
    const auto& point = lift.point(0);
    QObject* const now = lift.exclusiveGrabber(point);
    if (!now) return false;
    if (now != pressed && IsDoubleTap(point.pressTimestamp() - since, point.position() - place)) {
        lift.setExclusiveGrabber(point, nullptr);
    } else {
        // A press that was held back is not remembered, so a third tap is still measured from the
        // first.
        pressed = now;
        since = point.pressTimestamp();
        place = point.pressPosition();
    }
    return false;
}
