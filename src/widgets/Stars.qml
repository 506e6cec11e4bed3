pragma ComponentBehavior: Bound
import QtQuick
import "icons.js" as Icons

// Potential: five stars; solid up to today's rating, tinted up to what the player can become.
Item {
    id: root

    property real rating
    property real potential
    property real size: Theme.px(17)
    property color face: Theme.ink
    readonly property string row: Icons.codes["star"].repeat(5)
    function share(v) { return (Math.max(60, Math.min(100, v)) - 60) / 40 }
    implicitWidth: back.implicitWidth
    implicitHeight: Math.round(size)
    component Layer: Item {
        property alias color: glyphs.color
        property real amount: 1
        width: back.implicitWidth * amount
        height: root.height
        clip: true
        Text { id: glyphs; text: root.row; font.family: Theme.iconFile.name; font.pixelSize: Math.round(root.size) }
    }
    Text {
        id: back
        text: root.row
        font.family: Theme.iconFile.name
        font.pixelSize: Math.round(root.size)
        color: Theme.rule
    }
    Layer { color: Theme.spotMid; amount: root.share(root.potential) }
    Layer { color: root.face; amount: root.share(root.rating) }
}
