pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// What is at stake in a deal: one big figure, the price, what the club has, and the buttons that stand inside it.
Card {
    id: root

    default property alias buttons: buttons.data
    property string icon            // a stamp printed into the ground
    property string head
    property string figure
    property bool hurry: false      // the figure lies on yellow
    property string note
    property string priceName
    property string cash
    property string credits
    property string haveName
    property string haveCash
    property string haveCredits
    readonly property color strong: tone === "spot" ? Theme.second : face

    tone: "spot"

    Icon {
        visible: name !== "" && !Theme.snug
        anchors {
            right: parent.right
            rightMargin: -width * 0.16
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: Theme.px(root.priceName ? -34 : 24)
        }
        name: root.icon
        size: Theme.px(210)
        color: Theme.mix(root.color, root.tone === "ink" ? Theme.spot : Theme.black,
            root.tone === "second" ? 0.08 : 0.2)
    }

    component Price: Row {
        property string cash
        property string credits
        property font font: Theme.figure
        property color color: root.face
        spacing: Theme.px(8)
        Icon {
            visible: parent.cash !== ""
            name: "cash"
            size: Theme.px(20)
            color: parent.color
            anchors.verticalCenter: parent.verticalCenter
        }
        Label {
            visible: text !== ""
            text: parent.cash
            font: parent.font
            color: parent.color
            rightPadding: Theme.px(8)
        }
        Icon {
            visible: parent.credits !== ""
            name: "credits"
            size: Theme.px(20)
            color: parent.color
            anchors.verticalCenter: parent.verticalCenter
        }
        Label { visible: text !== ""; text: parent.credits; font: parent.font; color: parent.color }
    }
    Column {
        id: top
        x: Theme.px(20)
        y: Theme.px(Theme.snug ? 10 : 16)
        width: parent.width - 2 * x
        Label { width: parent.width; text: root.head; font: Theme.lead; color: root.face }
        Rectangle {
            x: root.hurry ? -Theme.px(8) : 0
            width: figure.width + (root.hurry ? Theme.px(16) : 0)
            height: figure.height
            color: root.hurry ? Theme.caution : "transparent"
            Label {
                id: figure
                x: root.hurry ? Theme.px(8) : 0
                width: Math.min(implicitWidth, top.width)
                text: root.figure
                font: Theme.head(Theme.snug ? 44 : 68)
                minimumPixelSize: Theme.heading.pixelSize
                color: root.hurry ? Theme.cautionInk : root.strong
            }
        }
        Label { visible: text !== ""; width: parent.width; text: root.note; color: root.face; wrapMode: Text.Wrap }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.px(20) }
        spacing: Theme.px(Theme.snug ? 6 : 12)
        Column {
            visible: root.priceName !== ""
            Label { text: root.priceName; font: Theme.small; color: root.face }
            Price { cash: root.cash; credits: root.credits; font: Theme.heading }
        }
        Column { id: buttons; width: parent.width; spacing: Theme.px(8) }
        Row {
            visible: root.haveName !== ""
            spacing: Theme.px(8)
            Label {
                text: root.haveName
                font: Theme.small
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Price { cash: root.haveCash; credits: root.haveCredits; font: Theme.smallStrong }
        }
    }
}
