pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Goalward.Widgets
import "heraldry.js" as H

// A player as his card prints him: the better he is, the more ink. Behind him lies the pattern of his club's shirt.
Rectangle {
    id: root

    property var player                 // a record of all that follows, and his face
    property real rating: player?.rating ?? 0
    property string figure: Math.floor(rating)
    property string place: player?.place ?? ""
    property string pattern: player?.face?.club?.kit ?? "plain"    // any pattern of heraldry.js
    // 0 paper, 1 tint, 2 the club's ink, 3 every ink on black; 4 is the special print, in the second colour.
    property int grade: player?.grade ?? Theme.tier(Math.floor(rating))
    property var marks: player?.marks ?? []              // icons of what the manager must know: "injury", "suspended", "gavel"
    property alias portrait: face
    property alias flag: flag
    property alias badge: badge
    readonly property color ink: [Theme.ink, Theme.ink, Theme.spotInk, Theme.blackInk, Theme.ink][grade]
    // The ink of a black club would be lost on black.
    readonly property color third: Theme.contrast(Theme.spot, Theme.ink) < 1.5 ? Theme.mix(Theme.ink, Theme.second, 0.3) : Theme.spot
    readonly property bool small: width < Theme.px(200)
    readonly property real upright: Math.max(0, Math.min(1, (height / width - 1.25) / 0.35)) || 0     // a tall picture has room for a larger figure

    implicitWidth: Theme.px(240)
    implicitHeight: implicitWidth
    color: grade === 4 ? Theme.second : Theme.tierGround(grade)
    clip: true

    Shape {
        anchors.fill: parent
        ShapePath {
            strokeWidth: -1
            fillColor: [Theme.spotTint, Theme.mix(Theme.spotTint, Theme.spotMid, 0.4), Theme.mix(Theme.spot, Theme.black, 0.24), root.third, Theme.mix(Theme.second, Theme.white, 0.4)][root.grade]
            PathSvg { path: H.path(H.pattern([[0, 0], [100, 0], [100, 100], [0, 100]], root.pattern), root.width, root.height) }
        }
    }
    Label {
        id: number
        x: root.width * 0.065
        y: x - font.pixelSize * 0.21
        // Room for the one who reaches 100, beside his marks, and for a 10.0 beside his face.
        width: root.width * (text.length > 3 ? 0.56 : root.marks.length ? 0.68 : 0.9)
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.figure.pixelSize
        verticalAlignment: Text.AlignTop
        text: root.figure
        font: Theme.head(Math.max(23, Math.min(root.width * ((root.small ? 0.49 : 0.52) + 0.18 * root.upright), root.height * 0.62) / Theme.unit))
        color: root.ink
    }
    Column {
        x: number.x + Theme.px(2)
        y: number.y + number.font.pixelSize * 1.16
        spacing: Theme.px(root.small ? 4 : 8)
        Label { text: root.place; font: root.small ? Theme.strong : Theme.heading; color: root.ink }
        Rectangle { visible: flag.visible; width: flag.width + Theme.px(4); height: flag.height + Theme.px(4); Flag { id: flag; anchors.centerIn: parent; flag: root.player?.flag ?? [] } }
        Badge { id: badge; visible: false; size: Theme.px(root.small ? 28 : 44) }
    }
    Portrait {
        id: face
        face: root.player?.face
        edge: Theme.px(root.small ? 3 : 4)
        anchors { right: parent.right; rightMargin: -root.width * 0.12; bottom: parent.bottom }
        height: Math.min(root.height * (root.height < root.width ? 0.9 : 0.77), root.width * (root.small ? 0.94 : 1.1))
        width: height
    }
    Column {
        anchors { right: parent.right; top: parent.top; margins: root.width * 0.05 }
        spacing: Theme.px(4)
        Repeater {
            model: root.marks
            RefCard { required property string modelData; level: modelData === "gavel" ? 0 : 2; color: level ? Theme.stop : Theme.white; icon: modelData; implicitWidth: Theme.px(root.small ? 24 : 32); implicitHeight: implicitWidth }
        }
    }
}
