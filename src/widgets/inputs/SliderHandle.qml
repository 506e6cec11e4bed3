import QtQuick
import Goalward.Widgets

// What a finger moves on a slider, which takes a touch in its whole height.
Item {
    id: root

    property bool pressed: false
    property bool focused: false

    implicitWidth: Theme.px(16)
    implicitHeight: Theme.touch

    Rectangle {
        anchors.centerIn: parent
        width: parent.width
        height: Theme.px(28)
        color: Theme.ink
        scale: root.pressed ? 1.18 : 1
        border { width: root.focused ? Theme.px(2) : 0; color: Theme.white }
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
        Rectangle {
            visible: root.focused
            anchors { fill: parent; margins: -Theme.px(3) }
            color: "transparent"
            border { width: Theme.px(3); color: Theme.ink }
        }
    }
}
