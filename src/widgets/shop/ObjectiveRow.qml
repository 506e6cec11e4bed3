import QtQuick
import Goalward.Screens
import Goalward.Widgets

// Something to achieve and what it pays; its line is inked as far as it is done. A tap tells for a moment what to do.
Item {
    id: root

    property string text
    property string about
    property int done
    property int goal: 1
    property string currency        // the reward's icon
    property string reward
    property bool claimed: false
    property bool busy: false
    property bool telling: false
    readonly property bool ripe: done >= goal && !claimed
    readonly property color face: claimed ? Theme.inkSoft : Theme.ink
    signal claimTapped

    implicitHeight: Math.max(52, Theme.px(Theme.snug ? 62 : 78))

    Timer { running: root.telling; interval: 2000; onTriggered: root.telling = false }
    ThornvaleButton { anchors.fill: parent; text: root.text + ": " + root.about; onClicked: root.telling = true }
    Column {
        anchors {
            left: parent.left
            right: root.ripe ? claim.left : pays.left
            rightMargin: Theme.px(12)
            verticalCenter: parent.verticalCenter
        }
        Label {
            width: parent.width
            text: root.text
            font: root.height > Theme.px(100) ? Theme.speech : Theme.figure
            color: root.face
        }
        Label {
            id: note
            width: parent.width
            text: root.telling ? root.about : root.claimed ? Texts.of("claimed") : root.done + "/" + root.goal
            color: Theme.inkSoft
            Behavior on text {
                SequentialAnimation {
                    NumberAnimation { target: note; property: "opacity"; to: 0; duration: Theme.quick }
                    PropertyAction {}
                    NumberAnimation { target: note; property: "opacity"; to: 1; duration: Theme.quick }
                }
            }
            Icon {
                visible: !root.telling && !root.claimed
                x: note.contentWidth + Theme.px(8)
                anchors.verticalCenter: parent.verticalCenter
                name: "info"
                size: Theme.px(18)
                color: Theme.inkSoft
            }
        }
    }
    Amount {
        id: pays
        visible: !root.ripe
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        icon: root.claimed ? "check" : root.currency
        text: root.reward
        font: Theme.heading
        color: root.face
    }
    SpecialButton {
        id: claim
        objectName: "claim-objective"
        visible: root.ripe
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Math.max(implicitWidth, Theme.px(228))
        text: Texts.of("claim")
        icon.name: root.currency
        specialText: root.reward
        busy: root.busy
        onClicked: root.claimTapped()
    }
    Hairline { anchors.bottom: parent.bottom }
    Rectangle {
        visible: !root.claimed
        anchors.bottom: parent.bottom
        width: parent.width * Math.min(1, root.done / Math.max(1, root.goal))
        height: Theme.px(4)
        color: Theme.spot
    }
}
