import QtQuick

// How full something is, from 0 to 1.
Rectangle {
    property real value: 0
    property color fill: Theme.spot
    property color track: Theme.rule

    implicitWidth: Theme.px(160)
    implicitHeight: Theme.px(8)
    color: track
    Accessible.role: Accessible.ProgressBar
    Accessible.name: Math.round(value * 100) + "%"

    Rectangle {
        width: Math.round(parent.width * Math.max(0, Math.min(1, parent.value)))
        height: parent.height
        color: parent.fill
        Behavior on width { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    }
}
