pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Console
import Goalward.Widgets

ThornvaleButton {
    id: root

    required property TickButton tool
    readonly property bool on: tool.isOn || tool.tickSpeed > 0
    readonly property color face: on ? Theme.paper : Theme.ink

    implicitHeight: Theme.touch
    horizontalPadding: Theme.px(12)
    text: tool.label
    objectName: tool.label
    onClicked: tool.press()

    Connections { target: root.tool; function onBlinked(seconds) { pulse.blinkOnce(seconds) } }
    background: Rectangle {  // qmllint disable deferred-property-id
        color: root.on ? Theme.ink : Theme.spotTint
        Pulse { id: pulse; color: root.face }
    }
    contentItem: Item {  // qmllint disable deferred-property-id
        implicitWidth: row.implicitWidth
        Row {
            id: row
            height: parent.height
            spacing: Theme.px(8)
            Icon {
                visible: root.tool.variant === TickButton.Command
                anchors.verticalCenter: parent.verticalCenter
                name: "right"
                size: Theme.px(14)
                color: root.face
            }
            Rectangle {
                visible: root.tool.variant === TickButton.Toggle
                anchors.verticalCenter: parent.verticalCenter
                width: Theme.px(16)
                height: width
                color: "transparent"
                border { width: Theme.px(2); color: root.face }
                Icon { visible: root.on; anchors.centerIn: parent; name: "check"; size: Theme.px(12); color: root.face }
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: root.text
                font: Theme.smallStrong
                color: root.face
            }
            Row {
                visible: root.tool.variant === TickButton.Tick && !root.tool.useInput
                anchors.verticalCenter: parent.verticalCenter
                spacing: Theme.px(3)
                Repeater {
                    model: root.tool.tickSpeedMax
                    Rectangle {
                        required property int index
                        width: Theme.px(6)
                        height: Theme.px(14)
                        color: root.face
                        opacity: index < root.tool.tickSpeed ? 1 : 0.3
                    }
                }
            }
            Rectangle {
                visible: root.tool.useInput
                anchors.verticalCenter: parent.verticalCenter
                width: Theme.px(44)
                height: Theme.px(28)
                color: Theme.card
                TextInput {
                    anchors { fill: parent; margins: Theme.px(5) }
                    text: root.tool.interval
                    onTextEdited: root.tool.interval = text
                    font: Theme.smallStrong
                    color: Theme.ink
                    horizontalAlignment: Text.AlignHCenter
                    inputMethodHints: Qt.ImhFormattedNumbersOnly
                    selectByMouse: true
                    Accessible.name: "Seconds"
                }
            }
        }
    }
}
