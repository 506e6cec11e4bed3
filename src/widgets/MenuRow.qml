import QtQuick

// A line of the contents page: a title, dots, and how things stand there. A group shows or hides the lines below it.
ThornvaleButton {
    id: root

    property string fact
    property int count
    property bool sub: false
    property bool group: false
    property bool open: false
    readonly property color face: checked ? Theme.paper : Theme.ink

    width: parent ? parent.width : 0
    implicitHeight: Math.max(44, Theme.px(44))
    Accessible.name: text + (fact ? ", " + fact : "")

    background: Rectangle { color: root.checked ? Theme.ink : "transparent" }
    contentItem: Item {  // qmllint disable deferred-property-id
        Icon { visible: !root.sub; x: Theme.px(24); anchors.verticalCenter: parent.verticalCenter; name: root.icon.name; size: Theme.px(22); color: root.checked ? Theme.blackInk : Theme.spotText }
        Label {
            id: label
            x: Theme.px(62)
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, fact.x - x - Theme.px(16))
            text: root.text
            font: root.sub ? Theme.body : Theme.figure
            color: root.face
        }
        Label {
            anchors { left: label.right; leftMargin: Theme.px(8); right: fact.left; rightMargin: Theme.px(8); baseline: label.baseline }
            visible: root.fact !== "" || root.group
            text: ".".repeat(120)
            elide: Text.ElideNone
            clip: true
            color: root.checked ? Theme.paper : Theme.inkSoft
            Accessible.ignored: true
        }
        Label {
            id: fact
            anchors { right: tail.left; rightMargin: tail.width ? Theme.px(8) : 0; verticalCenter: parent.verticalCenter }
            text: root.fact
            font: Theme.strong
            color: root.face
        }
        Row {
            id: tail
            anchors { right: parent.right; rightMargin: Theme.px(24); verticalCenter: parent.verticalCenter }
            spacing: Theme.px(8)
            Count { value: root.count; anchors.verticalCenter: parent.verticalCenter }
            Icon { visible: root.group; name: root.open ? "up" : "down"; size: Theme.px(18); color: root.face; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}
