import QtQuick
import Goalward.Widgets

// One attribute: name, value, and the value again as ink.
Item {
    id: root

    property string name
    property int value

    implicitHeight: Theme.px(Theme.snug ? 24 : 30)

    Label { anchors { left: parent.left; right: bar.left; rightMargin: Theme.px(8); verticalCenter: parent.verticalCenter } text: root.name }
    ProgressBar {
        id: bar
        width: Theme.px(54)
        anchors { right: figure.left; rightMargin: Theme.px(10); verticalCenter: parent.verticalCenter }
        targetAmount: root.value; maxAmount: 100
        fill: root.value > 88 ? Theme.ink : root.value > 75 ? Theme.spot : Theme.spotMid
    }
    Label {
        id: figure
        width: Theme.px(33)
        horizontalAlignment: Text.AlignRight
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        text: root.value
        font: Theme.strong
    }
}
