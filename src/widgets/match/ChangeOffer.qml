pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The bench proposes a change. The offer stands for a few seconds, which run out along its upper edge.
Card {
    id: root

    property string reason          // why he should come off
    property var off                // { name, place, condition, rating, skin, hair, cut, beard }
    property var on
    property real remaining: 5      // seconds
    property real span: 5
    property bool busy: false
    signal accepted
    signal declined

    tone: "second"

    component Man: Item {
        id: man
        property var player
        width: (root.width - Theme.px(16) * 2 - Theme.px(44)) / 2
        height: parent.height
        Portrait {
            id: face
            width: parent.width
            height: parent.height - words.height - Theme.px(4)
            ground: Theme.card
            face: man.player
            shirt: man.player?.club?.first ?? Theme.clubFirst
            trim: man.player?.club?.second ?? Theme.clubSecond
        }
        RatingChip { anchors { right: face.right; top: face.top } rating: man.player?.rating ?? 0 }
        Column {
            id: words
            width: parent.width
            anchors.bottom: parent.bottom
            Label {
                width: parent.width
                text: man.player?.name ?? ""
                font: Theme.figure
                color: root.face
                minimumPixelSize: Theme.body.pixelSize
            }
            Row {
                spacing: Theme.px(6)
                Label { text: man.player?.place ?? ""; color: root.face; anchors.verticalCenter: parent.verticalCenter }
                RefCard {
                    implicitHeight: Theme.px(24)
                    level: Theme.care(man.player?.condition ?? 100)
                    text: (man.player?.condition ?? 100) + "%"
                    face: root.face
                }
            }
        }
    }
    ProgressBar {
        id: clock
        width: parent.width
        height: Theme.px(10)
        instant: true
        targetAmount: root.remaining
        maxAmount: root.span
        fill: Theme.ink
        track: Theme.fold
    }
    Label {
        id: seconds
        anchors { right: parent.right; rightMargin: Theme.px(16); baseline: why.baseline }
        text: Math.round(root.remaining)
        font: Theme.title
        color: root.face
    }
    Label {
        id: why
        anchors {
            left: parent.left
            leftMargin: Theme.px(16)
            right: seconds.left
            rightMargin: Theme.px(10)
            top: clock.bottom
            topMargin: Theme.px(Theme.snug ? 6 : 12)
        }
        text: root.reason
        font: Theme.heading
        color: root.face
        minimumPixelSize: Theme.figure.pixelSize
    }
    Item {
        anchors {
            left: parent.left
            right: parent.right
            top: why.bottom
            bottom: buttons.top
            leftMargin: Theme.px(16)
            rightMargin: Theme.px(16)
            topMargin: Theme.px(Theme.snug ? 4 : 12)
            bottomMargin: Theme.px(Theme.snug ? 6 : 14)
        }
        Man { player: root.off }
        Icon {
            anchors {
                horizontalCenter: parent.horizontalCenter
                verticalCenter: parent.verticalCenter
                verticalCenterOffset: -Theme.px(20)
            }
            name: "right"
            size: Theme.px(32)
            color: root.face
        }
        Man { anchors.right: parent.right; player: root.on }
    }
    Row {
        id: buttons
        anchors {
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.px(Theme.snug ? 10 : 16)
        }
        spacing: Theme.px(12)
        ActionButton {
            width: parent.width - no.width - parent.spacing
            text: Texts.of("make-the-change")
            busy: root.busy
            objectName: "accept"
            onClicked: root.accepted()
        }
        ActionButton { id: no; kind: "line"; text: Texts.of("not-now"); onClicked: root.declined() }
    }
}
