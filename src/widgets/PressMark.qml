import QtQuick
import Goalward.Screens

// What everything that can be pressed shows of a touch: it darkens while pressed, and wears a frame while the keyboard
// is on it.
Rectangle {
    id: root

    property bool pressed
    property bool focused
    readonly property bool framed: Keyboard.used && focused

    visible: framed || pressed
    z: 1
    anchors.fill: parent
    color: pressed ? Qt.alpha(Theme.ink, Theme.pressShade) : "transparent"
    border { width: root.framed ? Theme.px(3) : 0; color: Theme.ink }

    Rectangle {
        visible: root.framed
        anchors { fill: parent; margins: Theme.px(3) }
        color: "transparent"
        border { width: Theme.px(2); color: Theme.white }
    }
}
