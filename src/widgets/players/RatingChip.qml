import QtQuick
import Goalward.Widgets

// A rating from 0 to 100 on the ink scale.
Rectangle {
    property real rating
    property bool large: false
    readonly property int tier: Theme.tier(Math.floor(rating))
    implicitWidth: Theme.px(large ? 64 : 42)
    implicitHeight: Theme.px(large ? 52 : 32)
    color: Theme.tierGround(tier)
    border.width: tier === 0 ? Theme.hair : 0
    border.color: Theme.ink
    Label {
        anchors.centerIn: parent
        width: parent.width - Theme.px(4)
        horizontalAlignment: Text.AlignHCenter
        minimumPixelSize: Theme.strong.pixelSize
        text: Math.floor(parent.rating)
        font: parent.large ? Theme.title : Theme.figure
        color: Theme.tierInk(parent.tier)
    }
}
