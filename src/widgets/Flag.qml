pragma ComponentBehavior: Bound
import QtQuick

// A small flag from a layout and up to three colours.
Rectangle {
    id: root

    property var flag: ["vertical", Theme.spot, Theme.white, Theme.second]

    // What lies on the ground in its first colour, each as [x, y, width, height, colour, angle, round]; the flag is 3
    // wide and 2 high.
    readonly property var layouts: ({
        vertical: [[1, 0, 1, 2, 2], [2, 0, 1, 2, 3]],
        horizontal: [[0, 0.667, 3, 0.667, 2], [0, 1.333, 3, 0.667, 3]],
        halves: [[0, 1, 3, 1, 2]],
        hoist: [[1.15, 0, 1.85, 2, 2]],
        nordic: [[0.85, 0, 0.5, 2, 2], [0, 0.75, 3, 0.5, 2], [0.98, 0, 0.24, 2, 3], [0, 0.88, 3, 0.24, 3]],
        cross: [[1.25, 0, 0.5, 2, 2], [0, 0.75, 3, 0.5, 2]],
        saltire: [[-0.5, 0.8, 4, 0.4, 2, 34], [-0.5, 0.8, 4, 0.4, 2, -34]],
        diagonal: [[-0.6, 0.66, 4.2, 0.68, 2, -33]],
        disc: [[0.9, 0.4, 1.2, 1.2, 2, 0, true], [1.2, 0.7, 0.6, 0.6, 3, 0, true]],
        crescent: [[0.7, 0.45, 1.1, 1.1, 2, 0, true], [0.97, 0.56, 0.88, 0.88, 1, 0, true],
            [1.72, 0.84, 0.32, 0.32, 2, 45]],
        spot: [[0.3, 0.25, 0.8, 0.8, 2, 0, true]],
        triangle: [[0, 1, 3, 1, 2], [-0.71, 0.29, 1.42, 1.42, 3, 45]],
        corner: [[0, 1, 3, 1, 2], [0, 0, 1.3, 1, 3]],
        canton: [[0, 0.4, 3, 0.4, 2], [0, 1.2, 3, 0.4, 2], [0, 0, 1.3, 1.2, 3]],
        quarters: [[1.5, 0, 1.5, 1, 2], [0, 1, 1.5, 1, 3]]
    })

    implicitWidth: Theme.px(27)
    implicitHeight: Theme.px(18)
    color: flag[1] ?? "transparent"
    clip: true

    Repeater {
        model: (root.layouts[root.flag[0]] || []).filter(part => root.flag[part[4]])
        Rectangle {
            required property var modelData
            x: modelData[0] * root.width / 3
            y: modelData[1] * root.height / 2
            width: modelData[2] * root.width / 3
            height: modelData[3] * root.height / 2
            color: root.flag[modelData[4]]
            rotation: modelData[5] || 0
            radius: modelData[6] ? width / 2 : 0
        }
    }
    Rectangle { anchors.fill: parent; color: "transparent"; border { width: Theme.hair; color: Theme.fold } }
}
