pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// What a page shows while it has nothing to show: rows on the press, or an album page whose picture is still missing.
Item {
    id: root

    property bool loading: false
    property int rows: 8                // that stand there until then
    property string failed              // what can't be fetched
    property string empty               // what isn't there yet; why, its stamp, and what the manager can do
    property string hint
    property string icon: "info"
    property string action
    property bool plain: false          // on the paper of a sheet, or beside a cover whose ink is enough
    readonly property string text: failed || empty
    signal tapped

    visible: loading || text !== ""

    Column {
        visible: root.loading
        width: parent.width
        Repeater { model: root.loading ? root.rows : 0; Waiting { width: root.width } }
    }
    Rectangle {
        visible: !root.loading
        anchors.fill: parent
        color: root.plain ? "transparent" : Theme.spot
        clip: !root.plain

        Column {
            x: root.plain ? 0 : Theme.px(28)
            width: (frame.visible ? frame.x - Theme.px(40) : parent.width) - x
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.px(Theme.snug ? 10 : 18)
            // Two lines leave no last word on its own.
            TextMetrics { id: whole; font: heading.font; text: root.text }
            TextMetrics { id: start; font: heading.font; text: root.text.replace(/ \S+$/, "") }
            Label {
                id: heading
                width: whole.advanceWidth > parent.width && start.advanceWidth < parent.width
                    && start.text.includes(" ")
                    ? start.advanceWidth - Theme.px(4)
                    : parent.width
                text: root.text
                font: Theme.head((!Theme.snug ? 1 : frame.visible ? 0.76 : 0.55) * (text.length > 20 ? 66 : 92))
                wrapMode: Text.Wrap
                lineHeight: 0.86
                color: root.plain ? Theme.ink : Theme.second
                Accessible.role: Accessible.Heading
            }
            Label {
                visible: text !== ""
                width: parent.width
                text: root.failed ? Texts.of("check-connection") : root.hint
                font: Theme.lead
                wrapMode: Text.Wrap
                color: root.plain ? Theme.inkSoft : Theme.spotInk
            }
            ActionButton {
                visible: text !== ""
                kind: root.plain ? "spot" : "second"
                text: root.failed ? Texts.of("fetch-again") : root.action
                objectName: "notice-action"
                onClicked: root.tapped()
            }
        }
        Rectangle {
            id: frame
            // where it leaves the words no room, they stand alone
            visible: root.icon !== "" && parent.width > Theme.px(600)
            anchors {
                right: parent.right
                rightMargin: parent.width * (root.plain ? 0.03 : 0.07)
                verticalCenter: parent.verticalCenter
            }
            height: Math.min(parent.height * 0.8, parent.width * 0.5)
            width: height * 0.78
            rotation: 4
            antialiasing: true
            color: root.failed !== "" ? Theme.card : root.plain ? Theme.spotTint : Theme.spotDeep
            border { width: Theme.px(3); color: root.plain ? Theme.spot : Theme.second }
            Icon {
                anchors.centerIn: parent
                name: root.failed ? "warning" : root.icon
                size: parent.width * 0.7
                color: root.failed !== "" ? Theme.stop : root.plain ? Theme.card : Theme.spot
            }
        }
    }
}
