import QtQuick

// How much of something there is. It fills up to a new amount in a while.
Rectangle {
    id: root

    property real targetAmount: 0
    property real maxAmount: 1
    property real timeToComplete: Theme.calm / 1000     // in seconds
    property bool instant: timeToComplete <= 0          // fills at once
    property color fill: Theme.spot
    property color track: Theme.rule
    readonly property real share: maxAmount > 0 ? Math.max(0, Math.min(1, targetAmount / maxAmount)) : 0

    implicitWidth: Theme.px(160)
    implicitHeight: Theme.px(8)
    color: track
    Accessible.role: Accessible.ProgressBar
    Accessible.name: Math.round(share * 100) + "%"

    Rectangle {
        width: Math.round(parent.width * root.share)
        height: parent.height
        color: root.fill
        Behavior on width {
            enabled: !root.instant
            NumberAnimation { duration: 1000 * root.timeToComplete; easing.type: Easing.OutCubic }
        }
    }
}
