pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A match of any two clubs in a list: its hour, then both clubs on either side of how it stands. Who won stands in
// bold. The matches of the player's club lie on white, the next one of them on the club's ink.
ThornvaleButton {
    id: root

    property var home               // none until they are known
    property var away
    property string hour
    property int winner: -1         // 0 home, 1 away
    property bool shootOut: false
    property bool own: false
    property bool next: false
    property bool last: false
    property alias score: score
    readonly property color face: next ? Theme.spotInk : Theme.ink

    implicitHeight: Theme.touchPx(50)
    enabled: !!home && !!away
    text: [home?.name, away?.name].filter(name => name).join(", ")
    background: Item {
        Rectangle {
            anchors { fill: parent; leftMargin: -Theme.px(12); rightMargin: -Theme.px(12) }
            color: root.next ? Theme.spot : root.own ? Theme.card : "transparent"
        }
    }

    component Side: Item {
        id: side
        property var club
        property bool far
        width: (root.width - score.width - hour.width) / 2 - Theme.px(14)
        height: parent.height
        ClubBadge {
            id: badge
            visible: !!side.club
            club: side.club
            size: Theme.px(32)
            x: side.far ? 0 : parent.width - width
            anchors.verticalCenter: parent.verticalCenter
        }
        Label {
            x: side.far ? badge.width + Theme.px(12) : Theme.px(12)     // away from the hour
            width: parent.width - badge.width - Theme.px(side.far ? 12 : 24)
            height: parent.height
            horizontalAlignment: side.far ? Text.AlignLeft : Text.AlignRight
            text: side.club?.name ?? "–"
            font: root.winner === (side.far ? 1 : 0) || root.next ? Theme.strong : Theme.body
            color: side.club ? root.face : Theme.inkFaint
        }
    }
    contentItem: Item {  // qmllint disable deferred-property-id
        Label {
            id: hour
            width: Theme.px(84)
            height: parent.height
            text: root.hour
            color: root.next ? root.face : Theme.inkSoft
        }
        Side { club: root.home; anchors.right: score.left; anchors.rightMargin: Theme.px(14) }
        Label {
            visible: score.phase === "ahead"
            anchors.centerIn: score
            text: Texts.of("vs")
            font: Theme.figure
            color: root.next ? Theme.second : root.enabled ? Theme.ink : Theme.inkFaint
        }
        ScoreCell {
            id: score
            shootOutWinner: root.shootOut ? root.winner : -1
            x: hour.width + (parent.width - hour.width - width) / 2
            width: Theme.px(phase === "running" ? 104 : 62)
            height: parent.height
        }
        Side { club: root.away; far: true; anchors.left: score.right; anchors.leftMargin: Theme.px(14) }
        Hairline { visible: !root.last; anchors.bottom: parent.bottom }
    }
}
