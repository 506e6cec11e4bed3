pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A formation as eleven dots on half a pitch, attacking upwards.
Item {
    id: root

    property var places: []         // column 0 to 6 and row 0 to 8 of the ten outfield players
    property int marked: -1         // who stands out, counted from the goalkeeper
    property color color: Theme.spot
    readonly property int dot: 2 * Math.round(Math.min(width, 0.8 * height) * 0.06)

    Rectangle { anchors.fill: parent; color: "transparent"; border { width: Theme.px(2); color: Theme.inkFaint } }
    Rectangle {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: parent.width * 0.5
        height: parent.height * 0.17
        color: "transparent"
        border { width: Theme.px(2); color: Theme.inkFaint }
    }
    Repeater {
        model: [[3, 0], ...root.places]
        Rectangle {
            required property var modelData
            required property int index
            width: root.dot * (index === root.marked ? 1.6 : 1)
            height: width
            radius: width / 2
            color: index === root.marked ? Theme.ink : root.color
            x: Math.round(root.width * (0.11 + 0.78 * modelData[0] / 6) - width / 2)
            y: Math.round(root.height * (0.92 - 0.82 * modelData[1] / 8) - height / 2)
        }
    }
}
