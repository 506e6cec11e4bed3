pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A table's cell with what a place pays. Its content: an icon and an amount for each kind; an empty one leaves its room
// free. They share the column after a gap of 24.
BaseCellComponent {
    id: root

    Row {
        anchors.right: parent.right
        Repeater {
            id: kinds
            model: root.content || []
            Amount {
                required property var modelData
                width: (root.width - Theme.px(24)) / kinds.count
                height: root.height
                icon: modelData[0]
                text: modelData[1]
                color: root.face
            }
        }
    }
}
