import QtQuick

// A square button that holds one stamp and, when there is one, a count. Its text is for those who can't see the stamp.
ThornvaleButton {
    id: root

    property int count: 0
    property color color: Theme.ink

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    opacity: enabled ? 1 : 0.4

    contentItem: Item {
        Icon { anchors.centerIn: parent; name: root.icon.name; size: Theme.px(24); color: root.color }
        Count { value: root.count; anchors { right: parent.right; top: parent.top; margins: Theme.px(4) } }
    }
}
