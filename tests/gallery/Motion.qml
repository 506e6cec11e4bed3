pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// What moves, what happens to an item, and how room is shared.
Page {
    id: page

    component Sheet: Item {
        property alias text: words.text
        property alias highlighted: look.highlighted
        property alias enlarged: look.enlarged
        property alias selected: look.selected
        property alias greyedOut: look.greyedOut
        property alias blinking: look.blinking
        function flash() { look.flash() }
        width: parent.width
        height: Theme.rowHeight
        opacity: look.shade
        scale: look.size
        HighlightController { id: look; restColor: Theme.spotTint }
        Label {
            id: words
            x: Theme.px(14)
            anchors.verticalCenter: parent.verticalCenter
            color: look.selected ? Theme.paper : Theme.ink
        }
    }
    Row {
        id: sheet

        readonly property real column: (width - 2 * spacing) / 3

        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.px(36)

        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "What happens to an item" }
            Sheet { text: "At rest" }
            Sheet { text: "Highlighted"; highlighted: true; enlarged: true }
            Sheet { text: "Selected"; selected: true }
            Sheet { text: "Greyed out"; greyedOut: true }
            Sheet { text: "Blinking"; blinking: true }
            Sheet {
                id: flashing
                text: "Flashes when tapped"
                ThornvaleButton { anchors.fill: parent; text: flashing.text; onClicked: flashing.flash() }
            }
        }
        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "Turns by itself and by hand" }
            Item {
                width: parent.width
                height: Theme.px(170)
                Rotator {
                    anchors.centerIn: parent
                    width: Theme.px(150)
                    height: width
                    rotationSpeed: 20
                    currentYRotation: 0
                    Badge { anchors.fill: parent; outline: "heater"; charge: "pine" }
                }
            }
            SectionHead { text: "Grows into place" }
            Row {
                spacing: Theme.px(10)
                Repeater {
                    model: ["linear", "smoother", "outBack", "outElastic"]
                    Chip {
                        id: chip
                        required property string modelData
                        text: modelData
                        onClicked: growth.scaleFromTo(0, 1, 600, Ease[modelData])
                        Scaler { id: growth; target: chip }
                    }
                }
            }
        }
        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "Shares its room" }
            AnchoredLayoutGroup {
                width: parent.width
                height: Theme.px(110)
                Card { tone: "spot" }
                Card { tone: "second" }
                Card { tone: "ink" }
            }
            AnchoredLayoutGroup {
                width: parent.width
                height: Theme.px(160)
                vertical: true
                spacingPixel: Theme.px(4)
                Card {}
                Card {}
                Card {}
            }
        }
    }
    OverlayTextLabel {
        anchors { right: parent.right; bottom: parent.bottom; margins: Theme.px(8) }
        text: "0.1.0, gallery"
    }
}
