pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A table's cell with what a place pays. Its content: an icon and an amount for each kind.
BaseCellComponent {
    id: root

    Row {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        Repeater {
            model: root.content ?? []
            Amount { required property var modelData; width: Theme.px(84); icon: modelData[0]; text: modelData[1]; color: root.face }
        }
    }
}
