import QtQuick
import Goalward.Widgets

// Morale from 0 to 4 as the lean of an arrow, which rises for none but the best; low morale lies on a yellow card.
Rectangle {
    property int value: 2
    property color face: Theme.ink
    property real size: 18
    implicitWidth: Theme.px(34)
    implicitHeight: Theme.px(28)
    color: value <= 1 ? Theme.caution : "transparent"
    Icon {
        anchors.centerIn: parent
        name: "on"
        size: Theme.px(parent.size)
        rotation: [180, 157, 135, 90, 0][parent.value] ?? 90
        color: parent.value <= 1 ? Theme.cautionInk : parent.face
    }
}
