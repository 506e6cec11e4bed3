pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// Won, drawn and lost as shares of one band.
Row {
    id: root

    property int won
    property int drawn
    property int lost
    readonly property int all: won + drawn + lost

    height: Theme.px(Theme.snug ? 56 : 68)
    Repeater {
        model: [
            [Texts.of("match-report-won"), root.won, Theme.spot],
            [Texts.of("match-report-drawn"), root.drawn, Theme.spotTint],
            [Texts.of("match-report-lost"), root.lost, Theme.rule]
        ]
        Rectangle {
            id: share
            required property var modelData
            readonly property color face: Theme.inkOn(color)
            readonly property int least: Theme.px(84)
            width: least + (root.width - 3 * least) * (root.all ? modelData[1] / root.all : 1 / 3)
            height: root.height
            color: modelData[2]
            Column {
                x: Theme.px(12)
                anchors.verticalCenter: parent.verticalCenter
                Label {
                    text: share.modelData[1]
                    font: root.height > Theme.px(70) ? Theme.title : Theme.heading
                    color: share.face
                    height: implicitHeight * 0.9
                }
                Label {
                    width: Math.min(implicitWidth, share.width - Theme.px(16))
                    text: share.modelData[0]
                    font: Theme.small
                    minimumPixelSize: Theme.tag.pixelSize
                    color: share.face
                }
            }
        }
    }
}
