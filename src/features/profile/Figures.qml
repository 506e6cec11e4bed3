pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// What a player did in a season, in large figures.
Row {
    id: root

    property var figures: []

    height: Theme.px(68)
    Repeater {
        model: root.figures
        Fact {
            required property var modelData
            required property int index
            objectName: "figure-" + index
            width: root.width / root.figures.length
            name: modelData[0]
            value: modelData[1]
            font: Theme.title
        }
    }
}
