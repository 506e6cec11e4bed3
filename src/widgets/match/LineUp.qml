pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A club's eleven on its pitch, to look at: who plays where, and how good they are.
Pitch {
    id: root

    // name, number, rating, place, column 0 to 6, row 0 to 8 from the own goal; trouble, captain
    property var men: []
    property var kit            // as for ClubShirt
    property var keeperKit
    // Evenly apart: two lines that are next to each other would cover one another's names.
    readonly property var lines: [...new Set(men.map(man => man.row))].sort((a, b) => a - b)
    readonly property real step: 0.816 / Math.max(1, lines.length - 1)

    solid: true

    Repeater {
        model: root.men
        PitchMan {
            required property var modelData
            required property int index
            readonly property var dress: index ? root.kit : root.keeperKit
            size: Math.min(root.height * 0.13 - Theme.px(23), root.width * 0.09)    // nobody covers the next one
            width: root.width * Math.min(0.19, root.step)
            x: root.width * (0.085 + root.lines.indexOf(modelData.row) * root.step) - width / 2
            y: root.height * (0.5 + (modelData.column - 3) * 0.13) - height / 2
            stats: modelData.stats ?? ""
            name: modelData.name + (modelData.captain ? " (C)" : "")
            place: modelData.place
            rating: modelData.rating
            grade: modelData.grade ?? -1
            trouble: modelData.trouble ?? ""
            highlighted: modelData.highlighted ?? false
            shirt {
                number: modelData.number
                pattern: dress?.kit ?? "plain"
                body: dress?.first ?? Theme.clubFirst
                figure: dress?.second ?? Theme.clubSecond
            }
        }
    }
}
