import QtQuick
import Goalward.Widgets

// One attribute: name, value, and the value again as ink.
Item {
    id: root

    property string name
    property real value             // its fraction decides only how it is printed

    implicitHeight: Theme.px(Theme.snug ? 24 : 30)

    Label {
        anchors { left: parent.left; right: bar.left; rightMargin: Theme.px(8); verticalCenter: parent.verticalCenter }
        text: root.name
    }
    ProgressBar {
        id: bar
        visible: root.width > Theme.px(190)     // its name goes first
        width: visible ? Theme.px(54) : 0
        anchors { right: figure.left; rightMargin: Theme.px(10); verticalCenter: parent.verticalCenter }
        targetAmount: Math.floor(root.value)
        maxAmount: 100
        fill: [Theme.inkFaint, Theme.spotMid, Theme.spot, Theme.ink][Theme.tier(root.value)]
    }
    Label {
        id: figure
        width: Theme.px(33)
        horizontalAlignment: Text.AlignRight
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        text: Math.floor(root.value)
        font: Theme.strong
    }
}
