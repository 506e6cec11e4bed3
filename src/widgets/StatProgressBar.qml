import QtQuick

// Two sides of one figure, such as possession: each side's value above its share of the bar.
Item {
    id: root

    property string label
    property real valueLeft: 0.5
    property real valueRight: 0.5
    property string symbol
    property color leftColor: Theme.spot
    property color rightColor: Theme.rule
    readonly property real share: valueLeft + valueRight > 0 ? valueLeft / (valueLeft + valueRight) : 0.5

    // Halves go to the even neighbour, so that two halves of a whole don't both round up.
    function whole(value) {
        const down = Math.floor(value)
        return value - down === 0.5 ? down + Math.abs(down % 2) : Math.round(value)
    }

    implicitWidth: Theme.px(320)
    implicitHeight: Theme.px(42)

    Label { text: root.whole(root.valueLeft) + root.symbol; font: Theme.figure }
    Label { anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.px(3) } text: root.label }
    Label { anchors.right: parent.right; text: root.whole(root.valueRight) + root.symbol; font: Theme.figure }
    ProgressBar {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.px(12)
        targetAmount: root.share
        fill: root.leftColor
        track: root.rightColor
    }
}
