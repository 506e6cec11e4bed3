pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens

// A row that is still on the press: grey blocks where text will stand, breathing slowly.
Item {
    id: root

    implicitHeight: Theme.rowHeight
    WaitingMark {}
    Row {
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.px(14)
        Repeater {
            model: [0.07, 0.42, 0.12, 0.18]
            Rectangle {
                required property real modelData
                width: root.width * modelData
                height: Theme.px(16)
                color: Theme.rule
            }
        }
        SequentialAnimation on opacity {
            running: root.visible
            loops: Animation.Infinite
            NumberAnimation { from: 1; to: 0.45; duration: Theme.slow; easing.type: Easing.InOutSine }
            NumberAnimation { from: 0.45; to: 1; duration: Theme.slow; easing.type: Easing.InOutSine }
        }
    }
    Hairline { anchors.bottom: parent.bottom }
}
