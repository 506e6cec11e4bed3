import QtQuick
import Goalward.Screens
import Goalward.Widgets

// One achievement and how near it is. Done, it offers its reward; claimed, it is printed black.
Card {
    id: root

    property string title
    property string about
    property string difficulty
    property string reward
    property string currency: "credits"
    property int done
    property int goal: 1
    property bool claimed: false
    property bool busy: false
    readonly property bool ripe: done >= goal && !claimed
    signal claimTapped

    tone: claimed ? "ink" : "plain"

    ProgressBar {
        visible: !root.claimed && !root.ripe
        anchors.bottom: parent.bottom
        width: parent.width
        targetAmount: root.done
        maxAmount: root.goal
    }
    Column {
        anchors {
            left: parent.left
            right: parent.right
            top: parent.top
            margins: Theme.px(16)
            topMargin: Theme.px(12)
        }
        Label {
            width: parent.width
            text: root.title
            font: Theme.figure
            minimumPixelSize: Theme.strong.pixelSize
            color: root.face
        }
        Label {
            width: parent.width
            text: root.about
            color: root.claimed ? Theme.paper : root.face
            wrapMode: Text.Wrap
            maximumLineCount: 2
        }
    }
    Label {
        visible: !root.ripe
        anchors { left: parent.left; leftMargin: Theme.px(16); bottom: parent.bottom; bottomMargin: Theme.px(14) }
        text: root.claimed ? Texts.of("claimed") : root.done + "/" + root.goal
        font: Theme.heading
        color: root.face
    }
    Column {
        visible: !root.ripe
        anchors { right: parent.right; rightMargin: Theme.px(16); bottom: parent.bottom; bottomMargin: Theme.px(17) }
        Label {
            anchors.right: parent.right
            text: root.difficulty
            font: Theme.small
            color: root.claimed ? Theme.paper : Theme.inkSoft
        }
        Row {
            anchors.right: parent.right
            spacing: Theme.px(5)
            Icon {
                name: root.currency
                size: Theme.px(18)
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Label { text: root.reward; font: Theme.strong; color: root.face }
        }
    }
    SpecialButton {
        visible: root.ripe
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        text: Texts.of("claim")
        busy: root.busy
        objectName: "claim-achievement"
        icon.name: root.currency
        specialText: root.reward
        onClicked: root.claimTapped()
    }
}
