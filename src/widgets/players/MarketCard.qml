import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A player for sale, printed as his own card, with the price and what the manager can do at its foot.
Rectangle {
    id: root

    property alias picture: picture
    property string name
    property string about
    property real potential
    property string price
    property string ends
    property string deal            // "" open, "lead", "outbid", "won", "busy"
    signal opened
    signal bid

    implicitWidth: Theme.px(227)
    implicitHeight: Theme.px(264)
    color: Theme.card

    PlayerPicture { id: picture; anchors { left: parent.left; right: parent.right; top: parent.top; bottom: plate.top; margins: Theme.px(7) } flag.visible: false }
    Column {
        id: plate
        anchors { left: parent.left; right: parent.right; bottom: foot.top; margins: Theme.px(14); bottomMargin: Theme.px(4) }
        Label { width: parent.width; text: root.name; font: Theme.figure }
        Item {
            width: parent.width
            height: Theme.px(20)
            Label { text: root.about; font: Theme.small; color: Theme.inkSoft }
            Stars { anchors { right: parent.right; verticalCenter: parent.verticalCenter } rating: picture.rating; potential: root.potential; size: Theme.px(15) }
        }
    }
    ThornvaleButton { anchors { fill: parent; bottomMargin: foot.height } text: root.name; onClicked: root.opened() }
    Item {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: Theme.px(14) }
        height: Theme.touch
        Column {
            anchors.verticalCenter: parent.verticalCenter
            Label { text: root.price; font: Theme.strong }
            Label { text: root.ends; font: Theme.small; color: Theme.inkSoft }
        }
        ActionButton {
            visible: root.deal !== "lead"
            anchors.right: parent.right
            width: Theme.px(104)
            horizontalPadding: Theme.px(8)
            text: ({ outbid: Texts.of("bid-again"), won: Texts.of("claim") })[root.deal] || Texts.of("bid")
            kind: ({ outbid: "care", won: "spot" })[root.deal] || "quiet"
            busy: root.deal === "busy"
            onClicked: root.bid()
        }
        Row {
            visible: root.deal === "lead"
            anchors { right: parent.right; rightMargin: Theme.px(14); verticalCenter: parent.verticalCenter }
            spacing: Theme.px(6)
            Icon { name: "check"; size: Theme.px(18); color: Theme.spotText; anchors.verticalCenter: parent.verticalCenter }
            Label { text: Texts.of("you-lead"); font: Theme.strong; color: Theme.spotText }
        }
    }
}
