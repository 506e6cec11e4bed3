import QtQuick
import Goalward.Widgets

// How well the player's club is prepared for its match: a word over a bar.
Column {
    id: root

    property real level             // from 0 to 1
    property string text
    property color face: Theme.spotInk
    property color track: Theme.spotDeep

    spacing: Theme.px(4)
    Label { text: root.text; font: Theme.smallStrong; color: root.face }
    ProgressBar {
        width: parent.width
        height: Theme.px(8)
        targetAmount: root.level
        fill: root.face
        track: root.track
    }
}
