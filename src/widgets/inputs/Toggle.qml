import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// Switches something on and off. Printed black with a tick when on.
T.Switch {
    id: root

    implicitWidth: implicitContentWidth + leftPadding
    implicitHeight: Theme.touch
    leftPadding: box.width + (text ? Theme.px(12) : 0)
    Keys.onReturnPressed: event => { if (!event.isAutoRepeat) press() }
    Keys.onEnterPressed: event => { if (!event.isAutoRepeat) press() }
    Keys.onSpacePressed: event => { event.accepted = event.isAutoRepeat }
    Keys.onReleased: event => { event.accepted = event.isAutoRepeat }
    function press() {
        toggle()
        toggled()
    }

    indicator: Rectangle {  // qmllint disable deferred-property-id
        id: box

        readonly property color face: root.enabled ? Theme.ink : Theme.inkFaint

        y: (root.height - height) / 2
        width: Theme.px(56)
        height: Theme.px(30)
        color: root.checked ? face : root.enabled ? Theme.card : "transparent"
        border { width: Theme.px(2); color: face }
        Behavior on color { ColorAnimation { duration: Theme.quick } }
        Rectangle {
            x: root.visualPosition * (parent.width - width)
            width: parent.height
            height: parent.height
            color: !root.enabled ? Theme.paper : root.checked ? Theme.card : Theme.spotTint
            border { width: Theme.px(2); color: box.face }
            Behavior on x { enabled: !root.down; NumberAnimation { duration: Theme.quick } }
            Icon { visible: root.checked; anchors.centerIn: parent; name: "check"; size: Theme.px(18); color: box.face }
        }
    }
    contentItem: Label {
        text: root.text
        color: root.enabled ? Theme.ink : Theme.inkSoft
    }
    PressMark { anchors { leftMargin: -Theme.px(8); rightMargin: -Theme.px(8) } focused: root.activeFocus }
}
