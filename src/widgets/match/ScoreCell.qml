import QtQuick
import Goalward.Screens
import Goalward.Widgets

// How a fixture stands, in a list: its hour, a button while it runs, or the score; the more ink, the better it went.
Item {
    id: root

    property string phase: "ahead"      // ahead, running, over
    property string text                // the hour or the score
    property int result: -1             // 0 won, 1 drawn, 2 lost, -1 a match of others
    property string shootOut            // the score of a penalty shoot-out, "4–3"
    property int shootOutWinner: -1     // 0 home, 1 away
    property string action: Texts.of("join")
    signal joined

    implicitWidth: Theme.px(104)
    implicitHeight: Theme.rowHeight

    Label { visible: root.phase === "ahead"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } text: root.text; font: Theme.figure }
    ActionButton { visible: root.phase === "running"; anchors { fill: parent; topMargin: Theme.px(2); bottomMargin: Theme.px(2) } horizontalPadding: Theme.px(8); text: root.action; onClicked: root.joined() }
    Label {
        visible: root.phase === "over" && text !== ""
        anchors { right: score.left; rightMargin: Theme.px(8); verticalCenter: parent.verticalCenter }
        text: root.shootOut
        font: Theme.small
        color: Theme.inkSoft
    }
    Rectangle {
        id: score
        visible: root.phase === "over"
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Theme.px(62)
        height: Theme.px(32)
        color: [Theme.spot, Theme.spotTint, "transparent"][root.result] || "transparent"
        border { width: root.result === 2 ? Theme.px(1.5) : 0; color: Theme.ink }
        Label { anchors.centerIn: parent; text: root.text; font: Theme.figure; color: root.result === 0 ? Theme.spotInk : Theme.ink }
        Rectangle { visible: root.shootOutWinner >= 0; x: root.shootOutWinner ? parent.width - width : 0; width: Theme.px(5); height: parent.height; color: Theme.ink }
    }
}
