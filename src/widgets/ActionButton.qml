import QtQuick
import Goalward.Screens

// A button that says what it does. kind: "spot" (the one main action), "second" (main action on a spot ground), "line"
// (other actions), "quiet" (one of many alike), "care" (the manager should act), "stop" (cannot be undone).
// A busy button keeps its size and takes no further tap.
ThornvaleButton {
    id: root

    property string kind: "spot"
    property bool busy: false
    readonly property var inks: ({
        spot: [Theme.spot, Theme.spotInk], second: [Theme.second, Theme.secondInk], quiet: [Theme.spotTint, Theme.ink],
        care: [Theme.caution, Theme.cautionInk], stop: [Theme.stop, Theme.stopInk]
    })[kind]
    readonly property bool live: enabled || busy
    readonly property color face: !live ? Theme.inkSoft : inks ? inks[1] : Theme.ink

    implicitHeight: Theme.touch
    horizontalPadding: Theme.px(22)
    playUniqueSound: kind === "spot" || kind === "second"

    Binding on enabled { when: root.busy; value: false }

    background: Rectangle {
        color: !root.inks ? "transparent" : root.live ? root.inks[0] : Theme.rule
        border { width: root.kind === "line" ? Theme.px(2) : 0; color: root.live ? Theme.ink : Theme.inkFaint }
    }
    contentItem: Item {  // qmllint disable deferred-property-id
        id: inside
        readonly property real stampWidth: stamp.visible ? stamp.width + row.spacing : 0
        implicitWidth: Math.ceil(label.implicitWidth + stampWidth)
        Row {
            id: row
            visible: !root.busy
            anchors.centerIn: parent
            spacing: Theme.px(10)
            Icon {
                id: stamp
                visible: name !== ""
                name: root.icon.name
                size: Theme.px(20)
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                id: label
                width: Math.min(Math.ceil(implicitWidth), root.availableWidth - inside.stampWidth)
                text: root.text
                font: Theme.strong
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Label {
            visible: root.busy
            anchors.centerIn: parent
            width: root.width - Theme.px(12)
            horizontalAlignment: Text.AlignHCenter
            minimumPixelSize: Theme.tag.pixelSize
            text: root.busy ? Texts.of("sending") : ""
            font: Theme.strong
            color: root.face
        }
    }
}
