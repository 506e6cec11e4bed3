pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// Torn programme pages, thrown from the stands when the club has won something. They come down once, beside the words,
// and lie still.
Item {
    id: root

    property int count: 46
    property real clear: 0.54       // the share at the left that belongs to the words
    property real fall: 1

    // The same scatter every time.
    function chance(n) { const x = Math.sin(n * 78.233 + 4.1) * 43758.5453; return x - Math.floor(x) }

    NumberAnimation {
        target: root
        property: "fall"
        running: true
        from: 0
        to: 1
        duration: 2 * Theme.slow
        easing.type: Easing.OutCubic
    }
    Repeater {
        model: root.count
        Rectangle {
            required property int index
            readonly property real near: root.chance(index + 300)
            x: root.width * (root.clear + (1 - root.clear) * root.chance(index))
            y: root.height * (root.chance(index + 100) - (1 - root.fall) * (1 + near)) - height / 2
            width: Theme.px(8 + 16 * near)
            height: Theme.px(14 + 30 * near)
            rotation: 180 * root.chance(index + 200) + 120 * (1 - root.fall)
            antialiasing: true
            color: [Theme.spotDeep, Theme.second, Theme.white][index % 3]
        }
    }
}
