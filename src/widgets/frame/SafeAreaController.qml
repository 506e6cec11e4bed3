import QtQuick
import Goalward.Widgets

// Keeps its content out of a phone's notch. Only the sides count, unless the distance is to be the same all around.
Item {
    property bool scaleAnchorsWithOffset: false

    anchors {
        fill: parent
        leftMargin: Theme.safeLeft
        rightMargin: scaleAnchorsWithOffset ? Theme.safeLeft : Theme.safeRight
        topMargin: scaleAnchorsWithOffset ? Theme.safeLeft * height / width : 0
        bottomMargin: scaleAnchorsWithOffset ? Theme.safeLeft * height / width : 0
    }
}
