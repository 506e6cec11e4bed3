import QtQuick
import Goalward.Widgets

// The bar at the bottom: one NavTab for each main screen.
TabStrip {
    width: parent ? parent.width : 0
    implicitHeight: Theme.touchPx(60)
    stretch: true
    background: Rectangle {
        color: Theme.card
        Rectangle { width: parent.width; height: Theme.px(2); color: Theme.ink }
    }
}
