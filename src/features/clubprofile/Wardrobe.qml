pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A club's dressing room: its badge, and the kits that hang from a rail above the bench.
Rectangle {
    id: wardrobe

    property bool live: true            // all of it can be changed
    property var badge
    property var homeKit
    property var awayKit
    signal badgeTapped
    signal homeKitTapped
    signal awayKitTapped

    readonly property real bench: Theme.px(Theme.snug ? 70 : 96)
    readonly property real size: Math.min((height - bench) * 0.72, width * 0.285)
    readonly property real rail: (height - bench - size) * 0.4

    color: Theme.spot
    clip: true

    component Peg: ThornvaleButton {
        id: peg
        default property alias thing: hook.data
        width: wardrobe.width / 3
        height: wardrobe.height
        enabled: wardrobe.live
        Item { id: hook; anchors { fill: parent; bottomMargin: wardrobe.bench } }
        Column {
            anchors {
                horizontalCenter: parent.horizontalCenter
                verticalCenter: parent.bottom
                verticalCenterOffset: -wardrobe.bench / 2
            }
            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                text: peg.text
                font: Theme.figure
                color: Theme.spotInk
            }
            Label {
                visible: wardrobe.live
                anchors.horizontalCenter: parent.horizontalCenter
                text: Texts.of("change")
                font: Theme.strong
                color: Theme.second
            }
        }
    }
    component Hook: Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: wardrobe.rail
        width: Theme.px(5)
        height: Theme.px(42)
        color: Theme.white
    }
    component Hanger: ClubShirt {
        anchors.horizontalCenter: parent.horizontalCenter
        y: wardrobe.rail + Theme.px(22)
        size: wardrobe.size
        edge: Theme.px(6)
    }

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: parent.bench; color: Theme.spotDeep }
    Rectangle { x: parent.width / 3; y: parent.rail; width: parent.width; height: Theme.px(7); color: Theme.spotDeep }
    Row {
        Peg {
            text: Texts.of("badge")
            objectName: "change-badge"
            onClicked: wardrobe.badgeTapped()
            ClubBadge {
                anchors { horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: Theme.px(6) }
                y: wardrobe.rail + Theme.px(30)
                size: wardrobe.size
                edge: Theme.white
                club: wardrobe.badge
            }
        }
        Peg {
            text: Texts.of("club-profile-home-kit")
            objectName: "change-home-kit"
            onClicked: wardrobe.homeKitTapped()
            Hook {}
            Hanger { club: wardrobe.homeKit }
        }
        Peg {
            text: Texts.of("club-profile-away-kit")
            objectName: "change-away-kit"
            onClicked: wardrobe.awayKitTapped()
            Hook {}
            Hanger { club: wardrobe.awayKit }
        }
    }
}
