import QtQuick
import Goalward.Widgets

// One of a player's values, with a mark that is filled once he has learned something of it.
Row {
    id: root

    property string name
    property bool trained: false

    spacing: Theme.px(6)
    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        width: Theme.px(8)
        height: width
        radius: width / 2
        color: root.trained ? Theme.ink : "transparent"
        border { width: Theme.hair; color: root.trained ? Theme.ink : Theme.inkSoft }
    }
    Label { width: root.width - x; text: root.name; font: Theme.small }
}
