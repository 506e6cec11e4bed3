import QtQuick
import Goalward.Screens

// A button with its price: what it does at the left, what it costs on a darker ground at the right. kind: "spot", or
// "second" on a spot or black ground. A busy button keeps its size and takes no further tap.
ThornvaleButton {
    id: root

    property string kind: "spot"
    property string specialText
    property bool busy: false
    readonly property bool live: enabled || busy
    readonly property color ground: !live ? Theme.rule : kind === "second" ? Theme.second : Theme.spot
    readonly property color face: !live ? Theme.inkSoft : kind === "second" ? Theme.secondInk : Theme.spotInk

    implicitHeight: Theme.touch
    Accessible.name: text + ", " + specialText

    Binding on enabled { when: root.busy; value: false }

    background: Rectangle { color: root.ground }
    contentItem: Item {  // qmllint disable deferred-property-id
        implicitWidth: label.implicitWidth + price.width + Theme.px(36)
        Label {
            id: label
            x: Theme.px(18)
            width: price.x - 2 * x
            height: parent.height
            horizontalAlignment: Text.AlignHCenter
            text: root.busy ? Texts.of("sending") : root.text
            font: Theme.strong
            color: root.face
        }
        Rectangle {
            id: price
            anchors.right: parent.right
            width: cost.width + Theme.px(24)
            height: parent.height
            color: !root.live ? Theme.rule
                : root.kind === "second" ? Theme.mix(root.ground, root.face, 0.14)
                : Theme.spotDeep
            Row {
                id: cost
                anchors.centerIn: parent
                spacing: Theme.px(6)
                Icon {
                    visible: name !== ""
                    name: root.icon.name
                    size: Theme.px(18)
                    color: root.face
                    anchors.verticalCenter: parent.verticalCenter
                }
                Label {
                    text: root.specialText
                    font: Theme.figure
                    color: root.face
                    anchors.verticalCenter: parent.verticalCenter
                }
            }
        }
    }
}
