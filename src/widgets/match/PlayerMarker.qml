import QtQuick
import Goalward.Widgets

// A player on a pitch or a bench: shirt in a condition ring, rating, position, name.
// While another player is carried over the board, the places that are not open to him step back.
ThornvaleButton {
    id: root

    property alias shirt: shirt
    property string place
    property int misfit: 0          // 0 plays here, 1 out of position, 2 can't play here
    property real condition: 100
    property alias playing: ring.playing
    property real rating
    property string mark            // an icon for what keeps him from playing: "injury", "suspended", "contract"
    property int morale: -1         // from 0 to 4
    property int cards: 0           // in this match: 1 yellow, 2 red
    property int change: 0          // in this match: 1 came on, -1 went off
    property bool held: false
    property bool open: true
    property bool plate: false      // a white ground under the name, for pitches
    property bool captain: false
    property bool compact: Theme.snug
    property bool tight: false      // others stand close above and below

    width: Theme.px(compact ? 120 : 140)
    height: ring.height + name.height + (plate ? Theme.px(2) : 0)
    shade: false
    opacity: open ? 1 : 0.3
    scale: held ? 1.18 : 1

    Behavior on opacity { NumberAnimation { duration: Theme.quick } }
    ConditionRing {
        id: ring
        anchors.horizontalCenter: parent.horizontalCenter
        size: Theme.px(root.tight ? 40 : root.compact ? 50 : 58)
        value: root.condition
        line: Theme.px(4)
        Shirt { id: shirt; anchors.centerIn: parent; size: parent.width * 0.64; edge: pale ? 0 : Theme.px(2) }
    }
    RatingChip {
        anchors { left: ring.right; leftMargin: -Theme.px(13); top: ring.top; topMargin: -Theme.px(2) }
        implicitWidth: Theme.px(35)
        implicitHeight: Theme.px(26)
        rating: root.rating
        border { width: Theme.px(2); color: Theme.white }
    }
    Rectangle {
        visible: root.place !== ""
        anchors { right: ring.left; rightMargin: -Theme.px(11); bottom: ring.bottom; bottomMargin: Theme.px(1) }
        width: place.implicitWidth + Theme.px(8)
        height: Theme.px(20)
        color: Theme.careGround(root.misfit)
        Label {
            id: place
            anchors.centerIn: parent
            text: root.place
            font: Theme.tag
            color: Theme.careInk(root.misfit)
        }
    }
    Row {
        anchors { right: ring.left; rightMargin: -Theme.px(12); top: ring.top; topMargin: -Theme.px(2) }
        spacing: Theme.px(2)
        EventMark { visible: root.cards > 0; kind: root.cards > 1 ? "red" : "yellow"; size: Theme.px(24) }
        RefCard {
            visible: root.mark !== ""
            level: 2
            icon: root.mark
            implicitWidth: Theme.px(24)
            implicitHeight: Theme.px(24)
        }
    }
    Morale {
        id: morale
        visible: root.change === 0 && root.morale >= 0 && (root.morale < 2 || !root.compact)
        anchors { left: ring.right; leftMargin: -Theme.px(4); bottom: ring.bottom; bottomMargin: Theme.px(1) }
        implicitWidth: Theme.px(20)
        implicitHeight: Theme.px(20)
        value: root.morale
        size: 15
    }
    Rectangle {
        visible: root.change !== 0
        anchors.fill: morale
        color: root.change > 0 ? Theme.spot : Theme.ink
        Icon {
            anchors.centerIn: parent
            name: root.change > 0 ? "on" : "off"
            size: Theme.px(15)
            color: root.change > 0 ? Theme.spotInk : Theme.blackInk
        }
    }
    Rectangle {
        visible: root.plate
        anchors { fill: name; leftMargin: -Theme.px(5); rightMargin: -Theme.px(5) }
        color: Theme.card
    }
    Label {
        id: name
        anchors { top: ring.bottom; topMargin: root.plate ? Theme.px(2) : 0; horizontalCenter: parent.horizontalCenter }
        width: Math.min(implicitWidth, root.width)
        text: root.text + (root.captain ? " (C)" : "")
        font: Theme.smallStrong
        horizontalAlignment: Text.AlignHCenter
        minimumPixelSize: Theme.tag.pixelSize
    }
}
