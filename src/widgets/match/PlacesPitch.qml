pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A small pitch with the positions that a player can take; his best ones in the club's ink.
Pitch {
    id: root

    property var places: []     // { name, x, y, best }, x and y from 0 to 1, his own goal at the left

    line: Theme.px(2)
    Repeater {
        model: root.places
        Rectangle {
            id: spot
            required property var modelData
            x: root.inset + modelData.x * root.fieldWidth - width / 2
            y: root.inset + modelData.y * root.fieldHeight - height / 2
            width: Math.max(Theme.px(44), name.implicitWidth + Theme.px(14))
            height: Theme.px(32)
            color: modelData.best ? Theme.spot : Theme.white
            Label {
                id: name
                anchors.centerIn: parent
                text: spot.modelData.name
                font: Theme.strong
                color: spot.modelData.best ? Theme.spotInk : Theme.ink
            }
        }
    }
}
