import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// A line of an open dropdown.
T.ItemDelegate {
    id: root

    required property int index
    property bool ticks: false      // several may be chosen

    implicitHeight: Theme.touch
    leftPadding: Theme.px(14)
    rightPadding: Theme.px(14)

    background: Rectangle {
        color: root.checked && !root.ticks ? Theme.ink : root.highlighted ? Theme.spotTint : "transparent"
    }
    contentItem: Label {
        rightPadding: Theme.px(28)
        text: root.text
        color: root.checked && !root.ticks ? Theme.paper : Theme.ink
        font: root.checked ? Theme.strong : Theme.body
        Icon {
            visible: root.ticks && root.checked
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            name: "check"
            size: Theme.px(18)
        }
    }
    PressMark { pressed: root.down; focused: root.activeFocus }
}
