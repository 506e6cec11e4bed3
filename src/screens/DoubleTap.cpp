#include "DoubleTap.h"

#include <QGuiApplication>
#include <QStyleHints>

// Who has the finger is known once the press has been delivered. Without it there is no click.
bool DoubleTap::eventFilter(QObject*, QEvent* event) {
    if (event->type() != QEvent::MouseButtonRelease && event->type() != QEvent::TouchEnd) return false;
    auto& lift = static_cast<QPointerEvent&>(*event);
    const auto& point = lift.point(0);
    QObject* const now = lift.exclusiveGrabber(point);
    if (!now) return false;
    const auto& hints = *QGuiApplication::styleHints();
    const ulong later = point.pressTimestamp() - since;
    if (now != pressed && later > 0 && later < ulong(hints.mouseDoubleClickInterval()) &&
        (point.position() - place).manhattanLength() <= hints.touchDoubleTapDistance()) {
        lift.setExclusiveGrabber(point, nullptr);
    } else {
        pressed = now;
        since = point.pressTimestamp();
        place = point.pressPosition();
    }
    return false;
}
