import QtQuick
import Goalward.Widgets

// Scales the item it lies in, from wherever it stands.
NumberAnimation {
    property: "scale"

    function scaleTo(size, milliseconds) { scaleFromTo(target.scale, size, milliseconds, Ease.linear) }
    function scaleFromTo(start, end, milliseconds, ease) {
        stop()
        if (milliseconds < 1 || !target.visible) {
            target.scale = end
            return
        }
        from = start
        to = end
        duration = milliseconds
        easing = ease
        restart()
    }
}
