import QtQuick
import Goalward.Widgets

// Scales its target, from wherever that stands, with one of the curves of Ease. What is hidden jumps to its end.
NumberAnimation {
    id: root

    property: "scale"

    function scaleTo(end, milliseconds) { scaleFromTo((target as Item).scale, end, milliseconds, Ease.linear) }
    function scaleFromTo(begin, end, milliseconds, ease) {
        stop()
        if (milliseconds < 1 || !(target as Item).visible) {
            target.scale = end
            return
        }
        from = begin
        to = end
        duration = milliseconds
        easing = ease
        start()
    }
}
