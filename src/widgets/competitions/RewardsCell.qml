pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A table's cell with what a place pays. Its content: an icon and an amount for each kind; an empty one leaves its room
// free.
BaseCellComponent {
    id: root

    Row {
        anchors.right: parent.right
        Repeater {
            model: root.content || []
            Amount { required property var modelData; width: (root.width - Theme.px(24)) / root.content.length; height: root.height; icon: modelData[0]; text: modelData[1]; color: root.face }
        }
    }
}
