import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A sponsor's advertisement in the club's programme: what he pays, for how long, and what he brings along.
Rectangle {
    id: root

    property string name
    property string trade           // what he makes
    property string icon
    property string pay             // each season
    property string bonus
    property string time            // that is left
    property var perks: []          // as PerkList takes them
    property int design: 0           // 0 club ink, 1 white in a double frame, 2 black, 3 tint in a heavy frame
    readonly property color face: [Theme.spotInk, Theme.ink, Theme.paper, Theme.ink][design]
    readonly property color loud: [Theme.second, Theme.ink, Theme.blackInk, Theme.ink][design]
    signal ended

    color: [Theme.spot, Theme.card, Theme.ink, Theme.spotTint][design]
    border { width: [0, Theme.px(2), 0, Theme.px(6)][design]; color: Theme.ink }
    clip: true

    Rectangle {
        visible: root.design === 1
        anchors { fill: parent; margins: Theme.px(5) }
        color: "transparent"
        border { width: Theme.hair; color: Theme.ink }
    }
    // A narrow advertisement has room for its stamp beside the pay alone, or above it.
    Icon {
        readonly property bool wide: root.width > Theme.px(340)
        readonly property bool beside: season.x + season.width < offer.width - size
        visible: wide || beside || offer.y - words.y - words.height > size
        anchors { right: parent.right; rightMargin: Theme.px(16) }
        y: wide ? root.height - height - Theme.px(16) : beside ? offer.y - Theme.px(12) : offer.y - size
        name: root.icon
        size: wide ? Math.min(Theme.px(130), root.height * 0.42) : Theme.px(58)
        color: Theme.mix(root.color, root.loud, 0.3)
    }
    Column {
        id: words
        anchors { left: parent.left; right: end.left; leftMargin: Theme.px(20) }
        y: Theme.px(Theme.snug ? 10 : 16)
        Label {
            width: parent.width
            text: root.name
            font: Theme.heading
            minimumPixelSize: Theme.strong.pixelSize
            color: root.loud
        }
        Label { width: parent.width; text: root.trade; font: Theme.small; color: root.face }
    }
    Column {
        id: offer
        anchors {
            left: words.left
            right: parent.right
            rightMargin: Theme.px(16)
            bottom: parent.bottom
            bottomMargin: Theme.px(Theme.snug ? 10 : 16)
        }
        Item {
            width: parent.width
            height: sum.height
            Label { id: sum; text: root.pay; font: Theme.title; color: root.loud }
            Label {
                id: season
                anchors { left: sum.right; leftMargin: Theme.px(8); baseline: sum.baseline }
                text: Texts.of("per-season")
                font: Theme.strong
                color: root.face
            }
        }
        Label { id: more; width: parent.width; text: root.bonus; color: root.face }
        // More than the advertisement has room for is scrolled to.
        Flickable {
            readonly property real room: root.height - words.y - words.height - sum.height - more.height - left.height
                - offer.anchors.bottomMargin
            width: parent.width
            height: Math.max(0, Math.min(contentHeight, room))
            contentHeight: help.height
            interactive: contentHeight > height
            boundsBehavior: Flickable.StopAtBounds
            clip: interactive
            PerkList { id: help; width: parent.width; perks: root.perks; face: root.face }
        }
        Label { id: left; topPadding: Theme.px(4); text: root.time; font: Theme.small; color: root.face }
    }
    IconButton {
        id: end
        anchors { right: parent.right; top: parent.top; margins: Theme.px(4) }
        icon.name: "close"
        text: Texts.of("sponsor-end-deal")
        color: root.face
        objectName: root.objectName + "-end"
        onClicked: root.ended()
    }
}
