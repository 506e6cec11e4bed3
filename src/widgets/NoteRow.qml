import QtQuick

// One thing that waits for the manager: what it is about, who says so, how many.
ThornvaleButton {
    id: root

    property string source
    property int count
    property bool last: false
    property real lead: Theme.px(24)    // the room of its icon, so that texts line up with those of other rows

    implicitHeight: Theme.touchPx(Theme.snug ? 52 : 62)
    bleed: Theme.px(8)

    contentItem: Item {  // qmllint disable deferred-property-id
        Icon {
            x: (root.lead - width) / 2
            name: root.icon.name
            size: Theme.px(24)
            color: Theme.spotText
            anchors.verticalCenter: parent.verticalCenter
        }
        Column {
            anchors {
                left: parent.left
                leftMargin: root.lead + Theme.px(14)
                right: count.visible ? count.left : parent.right
                rightMargin: Theme.px(count.visible ? 12 : 0)
                verticalCenter: parent.verticalCenter
            }
            Label { width: parent.width; text: root.text; font: Theme.strong }
            Label { width: parent.width; text: root.source; font: Theme.small; color: Theme.inkSoft }
        }
        Count {
            id: count
            value: root.count
            large: true
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        }
        Hairline { visible: !root.last; anchors.bottom: parent.bottom }
    }
}
