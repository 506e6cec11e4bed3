pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A player who trains on his own, stuck into his place on the page: what he works on, what it brings him, and what he
// needs.
Card {
    id: root

    property var player                 // as PlayerPicture takes him
    property string name
    property string drillName
    property var gains: []              // name, now, then, most of each value that the drill trains
    property string gained              // in a report it takes the rating's place
    property bool injured: false
    property int boosts                 // that would heal or restore him
    property bool busy: false           // one is on its way
    property string hindrance           // why no boost would help him
    property int lines: 3               // kept free for gains
    property bool counting: false       // the gains are still to come
    property bool planned: false        // he isn't in his place yet, and takes no boost
    property bool removable: gained === "" && !planned
    signal removed
    signal boosted

    PlayerPicture {
        id: picture
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.px(6) }
        height: root.height - words.height - foot.height - Theme.px(26)
        player: root.player
        figure: root.gained || Math.floor(rating)
        flag.visible: false
        aside: Theme.snug && root.removable
    }
    IconButton {
        visible: root.removable
        anchors { right: picture.right; top: picture.top }
        icon.name: "close"
        text: Texts.of("training-take-out")
        background: Item {
            Rectangle {
                anchors { right: parent.right; top: parent.top }
                width: Theme.px(34)
                height: width
                color: Theme.card
            }
        }
        contentItem: Item {
            Icon {
                anchors { right: parent.right; top: parent.top; margins: Theme.px(7) }
                name: "close"
                size: Theme.px(20)
            }
        }
        onClicked: root.removed()
    }
    Column {
        id: words
        anchors {
            left: parent.left
            right: parent.right
            top: picture.bottom
            margins: Theme.px(12)
            topMargin: Theme.px(6)
        }
        Item {
            width: parent.width
            height: name.height
            Label {
                id: name
                width: parent.width - (hurt.visible ? hurt.width + Theme.px(6) : 0)
                text: root.name
                font: Theme.figure
                minimumPixelSize: Theme.small.pixelSize
            }
            RefCard {
                id: hurt
                visible: root.injured
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                implicitWidth: Theme.px(26)
                implicitHeight: Theme.px(26)
                level: 2
                icon: "injury"
            }
        }
        Label {
            width: parent.width
            text: root.drillName
            font: Theme.strong
            color: Theme.spotText
            bottomPadding: Theme.px(4)
        }
        Repeater {
            model: root.lines
            GainBar {
                required property int index
                readonly property var gain: root.gains[index] ?? ["", 0, 0, 0]
                opacity: !gain[0] ? 0 : root.counting ? 0.3 : 1
                width: words.width
                marked: root.gained !== ""
                name: gain[0]
                now: gain[1]
                then: gain[2]
                most: gain[3] ?? then
            }
        }
    }
    Item {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        visible: !root.planned
        height: visible ? Theme.touch : 0
        SpecialButton {
            visible: root.boosts > 0 && !root.hindrance
            anchors.fill: parent
            text: Texts.of(root.injured ? "treat" : "restore")
            icon.name: root.injured ? "aid" : "energy"
            specialText: root.boosts
            busy: root.busy
            onClicked: root.boosted()
        }
        Label {
            visible: text !== ""
            anchors { fill: parent; leftMargin: Theme.px(12); rightMargin: Theme.px(12) }
            text: root.hindrance || (root.boosts || root.injured ? "" : Texts.of("training-fully-fit"))
            font: Theme.small
            color: Theme.inkSoft
            wrapMode: Text.Wrap
            verticalAlignment: Text.AlignVCenter
            lineHeight: 0.9
        }
    }
}
