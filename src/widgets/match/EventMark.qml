import QtQuick
import Goalward.Widgets

// The stamp of a match event: goal, card, change, injury, missed chance.
Item {
    id: root

    property string kind
    property color color: Theme.ink
    property real size: Theme.px(22)
    readonly property bool booked: kind === "yellow" || kind === "red"

    width: size
    height: size

    Rectangle {
        visible: root.booked
        anchors.centerIn: parent
        width: parent.width * 0.62
        height: parent.height * 0.86
        rotation: 8
        color: root.kind === "red" ? Theme.stop : Theme.caution
        border.width: Theme.hair
        border.color: Theme.ink
    }
    Icon {
        visible: !root.booked
        anchors.fill: parent
        size: parent.width
        color: root.color
        name: ({ goal: "ball", change: "swap", injury: "injury", missed: "target" })[root.kind] || "whistle"
    }
}
