pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// One formation to choose: its name, and its shape as it stands on the pitch beside it. The chosen one is printed
// black.
ThornvaleButton {
    id: root

    property var places: []     // as for FormationSketch

    implicitWidth: Theme.px(121)
    implicitHeight: Theme.px(128)

    background: Rectangle { color: root.checked ? Theme.ink : Theme.card }
    contentItem: Item {  // qmllint disable deferred-property-id
        Label {
            id: name
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.px(7) }
            horizontalAlignment: Text.AlignHCenter
            text: root.text
            font: Theme.figure
            minimumPixelSize: Theme.strong.pixelSize
            color: root.checked ? Theme.paper : Theme.ink
        }
        Item {
            id: board
            anchors {
                left: parent.left
                right: parent.right
                top: name.bottom
                bottom: parent.bottom
                margins: Theme.px(12)
                topMargin: Theme.px(6)
            }
            Repeater {
                model: [[3, 0], ...root.places]
                Rectangle {
                    required property var modelData
                    width: Theme.px(Theme.snug ? 7 : 9)
                    height: width
                    radius: width / 2
                    color: root.checked ? Theme.blackInk : Theme.spot
                    x: (board.width - width) * modelData[1] / 8
                    y: (board.height - height) * modelData[0] / 6
                }
            }
        }
    }
}
