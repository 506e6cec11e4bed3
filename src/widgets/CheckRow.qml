import QtQuick
import Goalward.Screens

// One check before a match: in order, or what is wrong and what putting it right costs in boosts.
Item {
    id: root

    property string icon
    property string text
    property string hint
    property bool passed: false
    property string repair: Texts.of("treat")
    property int cost
    property string currency: "aid"     // the boost's icon
    property bool brief: false          // shows the price alone
    property bool busy: false
    // the share of the team that it concerns, or its fitness; printed into the row's line
    property real progress
    property bool last: false
    property real least: Theme.px(172)      // width of its button, so that those below each other line up
    readonly property bool repairable: !passed && cost > 0
    readonly property real wanted: mend.visible ? mend.implicitWidth : 0
    signal repaired

    implicitHeight: Math.max(46, Theme.px(Theme.snug ? 52 : 64))

    Rectangle {
        id: mark
        width: Theme.px(34)
        height: width
        anchors.verticalCenter: parent.verticalCenter
        color: root.passed ? "transparent" : Theme.caution
        Icon {
            anchors.centerIn: parent
            name: root.passed ? "check" : root.icon
            size: Theme.px(22)
            color: root.passed ? Theme.spotText : Theme.cautionInk
        }
    }
    Column {
        anchors {
            left: mark.right
            leftMargin: Theme.px(14)
            right: price.visible ? price.left : mend.visible ? mend.left : parent.right
            rightMargin: Theme.px(12)
            verticalCenter: parent.verticalCenter
        }
        Label { width: parent.width; text: root.text; font: Theme.strong }
        Label { visible: text !== ""; width: parent.width; text: root.hint; font: Theme.small; color: Theme.inkSoft }
    }
    SpecialButton {
        id: mend
        visible: root.repairable && !root.brief
        enabled: !root.busy
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Math.max(implicitWidth, root.least)
        height: Theme.touchPx(46)
        text: root.repair
        icon.name: root.currency
        specialText: root.cost
        onClicked: root.repaired()
    }
    ActionButton {
        id: price
        visible: root.repairable && root.brief
        enabled: !root.busy
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        height: Theme.touchPx(44)
        horizontalPadding: Theme.px(14)
        kind: "quiet"
        icon.name: root.currency
        text: root.cost
        Accessible.name: root.repair + ", " + root.cost
        onClicked: root.repaired()
    }
    Hairline { visible: !root.last; anchors.bottom: parent.bottom }
    Rectangle {
        visible: !root.passed
        anchors.bottom: parent.bottom
        width: parent.width * root.progress
        height: Theme.px(2)
        color: Theme.ink
    }
}
