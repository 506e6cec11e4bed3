import QtQuick
import Goalward.Widgets

// The voice of the ground: one line at a time in the ink of the club it is about, with the player it names.
Rectangle {
    id: root

    property MatchInks inks
    property int side: -1           // 0 home, 1 away; -1 is the game itself, in black
    property bool alarm: false      // on yellow
    property string text
    property string mark            // what happened, for EventMark; empty for open play
    property string icon            // for what isn't football
    property var player: null       // { name, about, rating, skin, hair, cut, beard }; side where it isn't the line's
    property bool shown: true
    property real seconds: -1       // a break that runs out along the upper edge
    property real span: 30
    property real flash: 0          // of a goal, from 0 to 1: ground and letters change places
    property color ground: alarm ? Theme.caution : side < 0 ? Theme.ink : inks.grounds[side]
    readonly property color letters: alarm ? Theme.cautionInk : side < 0 ? Theme.blackInk : inks.faces[side]
    readonly property color face: Theme.mix(letters, ground, flash)

    implicitHeight: Theme.px(Theme.snug ? 64 : 76)
    opacity: shown ? 1 : 0
    visible: opacity > 0
    Behavior on opacity { NumberAnimation { duration: 1000 } }
    color: Theme.mix(ground, letters, flash)
    Behavior on ground { ColorAnimation { duration: Theme.calm } }

    // He stands in front of the bar, so his head is above it.
    Portrait {
        id: head
        readonly property int his: root.player?.side ?? Math.max(0, root.side)
        visible: root.player !== null
        anchors { left: parent.left; leftMargin: Theme.margin; bottom: parent.bottom }
        width: visible ? Theme.px(Theme.snug ? 84 : 104) : 0
        height: width
        edge: Theme.px(3)
        face: root.player
        shirt: root.inks.shirts[his]
        trim: root.inks.trims[his]
    }
    ProgressBar {
        visible: root.seconds >= 0
        width: parent.width
        height: Theme.px(8)
        instant: true
        targetAmount: root.seconds
        maxAmount: root.span
        fill: root.face
        track: Theme.fold
    }
    EventMark {
        id: mark
        visible: root.mark !== ""
        kind: root.mark
        color: root.face
        size: Theme.px(28)
        anchors { left: head.right; leftMargin: head.visible ? Theme.px(14) : 0; verticalCenter: parent.verticalCenter }
    }
    Icon {
        id: sign
        visible: name !== ""
        name: root.icon
        color: root.face
        size: Theme.px(32)
        anchors { left: parent.left; leftMargin: Theme.margin; verticalCenter: parent.verticalCenter }
    }
    Label {
        anchors {
            left: sign.visible ? sign.right : mark.visible ? mark.right : head.right
            leftMargin: sign.visible || mark.visible || head.visible ? Theme.px(14) : 0
            right: countdown.visible ? countdown.left : who.left
            rightMargin: Theme.px(20)
            verticalCenter: parent.verticalCenter
        }
        text: root.text
        font: Theme.speech
        color: root.face
        minimumPixelSize: Theme.figure.pixelSize
    }
    Row {
        id: who
        visible: root.player !== null
        width: visible ? implicitWidth : 0
        anchors { right: parent.right; rightMargin: Theme.margin; verticalCenter: parent.verticalCenter }
        spacing: Theme.px(14)
        Column {
            anchors.verticalCenter: parent.verticalCenter
            Label { anchors.right: parent.right; text: root.player?.name ?? ""; font: Theme.strong; color: root.face }
            Label { anchors.right: parent.right; text: root.player?.about ?? ""; font: Theme.small; color: root.face }
        }
        RatingChip {
            anchors.verticalCenter: parent.verticalCenter
            large: true
            rating: root.player?.rating ?? 0
            border { width: Theme.px(2); color: root.face }
        }
    }
    Label {
        id: countdown
        visible: root.seconds >= 0
        anchors {
            right: parent.right
            rightMargin: Theme.margin
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: Theme.px(3)
        }
        text: Math.ceil(root.seconds)
        font: Theme.title
        color: root.face
    }
}
