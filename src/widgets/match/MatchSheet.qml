pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The sheet that tells of one match, before it and after it: the board, a strip of tabs, and the chosen tab below.
Modal {
    id: root

    default property alias content: body.data
    property alias board: board
    property var tabs: []           // titles
    property alias tab: strip.currentIndex
    property string note            // where and for what they play
    property string action          // what to do about this match: "Join now", "Watch highlights"
    property string icon
    signal acted
    signal tabTapped(int index)

    ScoreBoard { id: board; width: parent.width }
    TabStrip {
        id: strip
        anchors {
            top: board.bottom
            topMargin: Theme.px(8)
            left: parent.left
            right: parent.right
            leftMargin: Theme.px(28)
            rightMargin: Theme.px(28)
        }
        Repeater {
            model: root.tabs
            Tab {
                required property string modelData
                required property int index
                text: modelData
                objectName: "tab-" + index
                onClicked: root.tabTapped(index)
            }
        }
    }
    Label {
        visible: !Theme.snug || root.action === ""
        anchors {
            left: strip.left
            leftMargin: strip.contentWidth + Theme.px(16)
            right: root.action === "" ? close.left : act.left
            rightMargin: Theme.px(16)
            verticalCenter: close.verticalCenter
        }
        horizontalAlignment: Text.AlignRight
        text: root.note
        font: Theme.small
        color: Theme.inkSoft
    }
    ActionButton {
        id: act
        visible: text !== ""
        anchors {
            right: close.left
            rightMargin: Theme.px(8)
            verticalCenter: strip.verticalCenter
            verticalCenterOffset: -Theme.px(3)
        }
        height: Theme.touchPx(44)
        text: root.action
        icon.name: root.icon
        onClicked: root.acted()
    }
    IconButton {
        id: close
        objectName: "close"
        anchors {
            right: parent.right
            rightMargin: Theme.px(16)
            verticalCenter: strip.verticalCenter
            verticalCenterOffset: -Theme.px(2)
        }
        icon.name: "close"
        text: Texts.of("close")
        onClicked: root.closed()
    }
    Item {
        id: body
        anchors {
            top: strip.bottom
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.px(28)
            topMargin: Theme.px(Theme.snug ? 12 : 18)
            bottomMargin: Theme.px(Theme.snug ? 14 : 24)
        }
    }
}
