import QtQuick
import Goalward.Widgets

// One main screen in the bar at the bottom.
Tab {
    id: root

    implicitHeight: Theme.touchPx(60)

    contentItem: Item {  // qmllint disable deferred-property-id
        Row {
            anchors.centerIn: parent
            spacing: Theme.px(10)
            Icon {
                id: stamp
                name: root.enabled ? root.icon.name : "padlock"
                size: Theme.px(22)
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                width: Math.min(implicitWidth,
                    root.width - stamp.width - parent.spacing - Theme.px(8)
                        - (count.visible ? count.width + parent.spacing : 0))
                text: root.text
                font: Theme.strong
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Count { id: count; value: root.count; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}
