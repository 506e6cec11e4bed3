import QtQuick
import Goalward.Widgets

// A line of the contents page: a title, dots, and how things stand there. A group shows or hides the lines below it.
// What merely is stands in soft text; what waits for the manager is a count in ink; what goes wrong lies on a card.
ThornvaleButton {
    id: root

    property string fact
    property int level: 0           // the card behind the fact: 1 yellow, 2 red
    property int count
    property bool sub: false
    property bool group: false
    property bool open: false
    readonly property color face: checked ? Theme.paper : Theme.ink

    width: parent ? Math.floor(parent.width / (Theme.snug ? 2 : 1)) : 0      // see LeftMenu
    implicitHeight: Theme.touchPx(44)
    Accessible.name: text + (fact ? ", " + fact : "")

    background: Rectangle { color: root.checked ? Theme.ink : "transparent" }
    contentItem: Item {  // qmllint disable deferred-property-id
        Icon {
            visible: !root.sub
            x: Theme.px(24)
            anchors.verticalCenter: parent.verticalCenter
            name: root.icon.name
            size: Theme.px(22)
            color: root.checked ? Theme.blackInk : Theme.spotText
        }
        Label {
            id: label
            x: Theme.px(62)
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, tail.x - x - Theme.px(16))
            text: root.text
            font: root.sub ? Theme.body : Theme.figure
            color: root.face
        }
        Dots {
            anchors {
                left: label.right
                leftMargin: Theme.px(8)
                right: tail.left
                rightMargin: Theme.px(8)
                baseline: label.baseline
            }
            visible: tail.width > 0
            color: root.checked ? Theme.paper : Theme.inkFaint
        }
        Row {
            id: tail
            anchors { right: parent.right; rightMargin: Theme.px(24); verticalCenter: parent.verticalCenter }
            spacing: Theme.px(8)
            Label {
                visible: text !== "" && !root.level
                text: root.fact
                color: root.checked ? Theme.paper : Theme.inkSoft
                anchors.verticalCenter: parent.verticalCenter
            }
            RefCard {
                visible: root.level > 0
                level: root.level
                text: root.fact
                anchors.verticalCenter: parent.verticalCenter
            }
            Count { value: root.count; large: true; anchors.verticalCenter: parent.verticalCenter }
            Icon {
                visible: root.group
                name: root.open ? "up" : "down"
                size: Theme.px(18)
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
