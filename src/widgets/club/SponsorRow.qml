import QtQuick
import Goalward.Screens
import Goalward.Widgets

// One sponsor among the classified advertisements: what he offers, in columns that can be compared.
Item {
    id: root

    property string name
    property string trade
    property string icon
    property string pay             // each season
    property string bonus
    property string time            // for how long
    property var perks: []          // as PerkList takes them
    signal chosen

    implicitHeight: Math.max(Theme.px(78), help.height + Theme.px(14))

    Rectangle {
        id: stamp
        width: Theme.px(50)
        height: width
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.spotTint
        Icon { anchors.centerIn: parent; name: root.icon; size: parent.width * 0.7; color: Theme.spot }
    }
    Column {
        anchors {
            left: stamp.right
            leftMargin: Theme.px(14)
            right: help.left
            rightMargin: Theme.px(10)
            verticalCenter: parent.verticalCenter
        }
        Label { width: parent.width; text: root.name; font: Theme.figure; minimumPixelSize: Theme.strong.pixelSize }
        Label { width: parent.width; text: root.trade; font: Theme.small; color: Theme.inkSoft }
    }
    Label {
        id: days
        anchors { right: sum.left; verticalCenter: parent.verticalCenter }
        width: Theme.px(60)
        horizontalAlignment: Text.AlignRight
        text: root.time
    }
    PerkList {
        id: help
        anchors { right: days.left; rightMargin: Theme.px(8); verticalCenter: parent.verticalCenter }
        width: Theme.px(176)
        perks: root.perks
    }
    Column {
        id: sum
        anchors { right: sign.left; rightMargin: Theme.px(16); verticalCenter: parent.verticalCenter }
        width: Theme.px(132)
        Label { width: parent.width; horizontalAlignment: Text.AlignRight; text: root.pay; font: Theme.heading }
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignRight
            text: root.bonus
            font: Theme.small
            color: Theme.inkSoft
        }
    }
    ActionButton {
        id: sign
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Theme.px(88)
        horizontalPadding: Theme.px(8)
        kind: "quiet"
        text: Texts.of("sponsor-sign")
        objectName: root.objectName + "-sign"
        onClicked: root.chosen()
    }
    Hairline { anchors.bottom: parent.bottom }
}
