import QtQuick
import Goalward.Widgets

// A part of the club's facilities that decides something on this page, as a house with the storey that comes next.
Card {
    id: root

    property string name
    property string fact            // its level, or how long the builders still need
    property alias house: house

    readonly property bool tall: height > width * 1.2

    live: true
    text: name

    Tower {
        id: house
        anchors {
            right: parent.right
            rightMargin: root.tall ? (root.width - width) / 2 : Theme.px(16)
            bottom: parent.bottom
        }
        width: root.tall ? root.width * 0.5 : Theme.px(64)
        storey: (root.height - (root.tall ? Theme.px(86) : 0)) / 13
        wall: Theme.spot
        glass: Theme.card
        ghost: Theme.spotTint
        trim: Theme.spotMid
    }
    Column {
        x: Theme.px(14)
        y: root.tall ? Theme.px(10) : root.height - height - Theme.px(12)
        width: (root.tall ? root.width : house.x) - 2 * x
        Label {
            width: parent.width
            text: root.name
            font: Theme.figure
            wrapMode: text.includes(" ") ? Text.Wrap : Text.NoWrap
            maximumLineCount: 2
        }
        Label { width: parent.width; text: root.fact; font: Theme.small; color: Theme.inkSoft }
    }
}
