pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A timed event as a ticket: what it is and what it pays, and on the stub the time it has left and what there is to do.
// The stub is torn off once the club takes part. A ticket that has won is printed in the second colour.
Item {
    id: root

    property string title
    property string icon: "trophy"
    property bool main: false       // the page's one ticket in club ink
    property var rewards: []        // each kind that it pays: icon, text
    property string remaining
    property string place           // of the club, once it has ended
    property bool torn: false
    property string join            // "Join", "Enter again"; these three are empty while there is no such thing to do
    property string view
    property string claim
    property string busy            // what is being sent: "join", "claim"
    signal joined
    signal viewed
    signal claimed

    readonly property real stubWidth: Theme.px(Theme.snug ? 290 : 344)
    readonly property color ground: claim ? Theme.second : main ? Theme.spot : Theme.card
    readonly property color shade: claim ? Theme.mix(Theme.second, Theme.white, 0.45)
        : main ? Theme.spotDeep
        : Theme.spotTint
    readonly property color face: claim ? Theme.secondInk : main ? Theme.spotInk : Theme.ink
    readonly property string kind: main && !claim ? "second" : "spot"

    Rectangle {
        id: ticket
        width: parent.width - root.stubWidth
        height: parent.height
        color: root.ground
        clip: true
        Icon {
            anchors { right: parent.right; rightMargin: Theme.px(28); verticalCenter: parent.verticalCenter }
            name: root.icon
            size: root.height * 0.8
            color: root.shade
        }
        Column {
            x: Theme.px(28)
            width: parent.width - 2 * x
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.px(Theme.snug ? 4 : 12)
            Label {
                width: parent.width
                text: root.title
                font: Theme.poster
                minimumPixelSize: Theme.title.pixelSize
                color: root.main && !root.claim ? Theme.second : root.face
            }
            Row {
                spacing: Theme.px(20)
                Repeater {
                    model: root.rewards
                    Amount {
                        required property var modelData
                        icon: modelData[0]
                        text: root.rewards.length < 6 ? modelData[1] : ""
                        color: root.face
                    }
                }
            }
        }
    }
    // The stub.
    Rectangle {
        x: ticket.width + (root.torn ? Theme.px(10) : 0)
        y: root.torn ? Theme.px(4) : 0
        width: root.stubWidth - (root.torn ? Theme.px(14) : 0)
        height: parent.height
        rotation: root.torn ? 1.6 : 0
        antialiasing: root.torn
        color: root.shade
        Column {
            x: Theme.px(28)
            width: parent.width - 2 * x
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.px(Theme.snug ? 6 : 12)
            Label {
                width: parent.width
                text: root.place ? root.remaining + ", " + root.place : root.remaining
                font: Theme.speech
                color: root.face
                objectName: root.objectName + "-remaining"
            }
            ActionButton {
                visible: text !== ""
                width: parent.width
                kind: root.kind
                text: root.claim
                busy: root.busy === "claim"
                objectName: root.objectName + "-claim"
                onClicked: root.claimed()
            }
            ActionButton {
                visible: text !== ""
                width: parent.width
                kind: root.claim ? "line" : root.kind
                text: root.join
                busy: root.busy === "join"
                objectName: root.objectName + "-join"
                onClicked: root.joined()
            }
            ActionButton {
                visible: text !== ""
                width: parent.width
                kind: root.kind
                text: root.view
                objectName: root.objectName + "-view"
                onClicked: root.viewed()
            }
        }
    }
    // The perforation; its holes show the paper below.
    Column {
        x: ticket.width - Theme.px(4)
        spacing: Theme.px(8)
        Repeater {
            model: Math.max(0, Math.ceil(root.height / Theme.px(16)))
            Rectangle { width: Theme.px(8); height: width; color: Theme.paper }
        }
    }
}
