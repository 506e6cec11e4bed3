pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The grounds while nobody knows yet what stands there: a place for each house.
Rectangle {
    id: root

    property real earth     // height of the ground

    color: Theme.spot

    WaitingMark {}
    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: root.earth; color: Theme.ink }
    Row {
        id: street
        x: Theme.px(28)
        width: parent.width - 2 * x
        height: parent.height - root.earth
        spacing: Theme.px(4)
        Repeater {
            model: [0.3, 0.24, 0.3, 0.5, 0.54, 0.46, 0.56, 0.49, 0.54, 0.48, 0.53, 0.5, 0.55, 0.47, 0.52, 0.5]
            Rectangle {
                required property real modelData
                anchors.bottom: parent.bottom
                width: (street.width + street.spacing) / 16 - street.spacing
                height: street.height * modelData
                color: Theme.spotDeep
            }
        }
        SequentialAnimation on opacity {
            running: root.visible
            loops: Animation.Infinite
            NumberAnimation { from: 1; to: 0.45; duration: Theme.slow; easing.type: Easing.InOutSine }
            NumberAnimation { from: 0.45; to: 1; duration: Theme.slow; easing.type: Easing.InOutSine }
        }
    }
}
