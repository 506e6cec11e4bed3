import QtQuick
import QtQuick.Shapes
import "heraldry.js" as H

// A player's face: his photograph, or a cut-paper portrait while there is none.
Item {
    id: root

    property url photo
    property int skin: 1
    property int hair: 0
    property int cut: 0
    property int beard: 0
    property color shirt: Theme.clubFirst
    property color trim: Theme.clubSecond
    property color ground: "transparent"
    clip: true
    Accessible.ignored: true

    readonly property real k: Math.min(width, height) / 100
    readonly property color light: Theme.skins[skin]
    readonly property color shade: Theme.mix(light, Theme.black, 0.16)
    readonly property color lock: Theme.hairs[hair]
    readonly property var cuts: [
        "M28 39 C25 17 37 8 50 8 C63 8 75 17 72 39 L69.5 39 C69 29 66 25 60 24 L40 24 C34 25 31 29 30.500 39 Z",
        "M28 39 C23 15 38 4 55 5 C70 6 76 19 72 39 L69.5 38 C69 29 65 26 58 26 C48 26 41 23 37 18 C37 25 31 29 30.5 38 Z",
        "M24 37 C15 12 34 0 50 0 C66 0 85 12 76 37 C75 42 71 42 70 37 C69 27 62 23 50 23 C38 23 31 27 30 37 C29 42 25 42 24 37 Z",
        "M0 0 Z",
        "M44 8 C40 0 44 -4 50 -4 C56 -4 60 0 56 8 Z M29 38 C26 17 38 9 50 9 C62 9 74 17 71 38 L69.5 34 C66 24 60 21 50 21 C40 21 34 24 30.5 34 Z",
        "M27 40 C20 36 21 27 26 24 C22 16 30 9 37 11 C40 3 52 3 55 8 C62 3 72 9 71 17 C79 21 78 34 73 40 L70 38 C70 32 67 28 62 29 C58 24 53 26 50 28 C45 23 40 25 38 29 C33 28 30 33 30 38 Z",
        "M22 66 C20 50 25 44 26 32 C28 12 40 6 50 6 C60 6 72 12 74 32 C75 44 80 50 78 66 C74 68 70 64 69 56 L70 38 C66 34 58 30 50 18 C42 30 34 34 30 38 L31 56 C30 64 26 68 22 66 Z",
        "M29 33 C28 18 38 10 50 10 C62 10 72 18 71 33 L69 27 C62 21 38 21 31 27 Z"
    ]
    readonly property var beards: [
        "M0 0 Z",
        "M30 46 C31 58 40 69.500 50 69.5 C60 69.5 69 58 70 46 C67 53 62 54 57 53.5 L43 53.5 C38 54 33 53 30 46 Z",
        "M39 59.5 C41 53 47 53 50 54 C53 53 59 53 61 59.5 L56 57.600 L44 57.6 Z",
        "M41 56.5 C42 53.4 58 53.4 59 56.5 L59.5 62 C58 71 42 71 40.5 62 Z"
    ]

    Rectangle { anchors.fill: parent; color: root.ground }
    Image {
        id: photograph
        anchors.fill: parent
        source: root.photo
        sourceSize.height: height
        fillMode: Image.PreserveAspectFit
        verticalAlignment: Image.AlignBottom
        asynchronous: true
    }
    Shape {
        visible: photograph.status !== Image.Ready
        width: 100 * root.k
        height: 100 * root.k
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        ShapePath { strokeWidth: -1; fillColor: root.shirt
            PathSvg { path: H.scaled("M3 101 C6 84 20 78 37 74 L63 74 C80 78 94 84 97 101 Z", root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.trim
            PathSvg { path: H.scaled("M37 72 L50 90 L63 72 L69 75.500 L50 98 L31 75.5 Z", root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.shade
            PathSvg { path: H.scaled("M39.5 54 L60.5 54 L60.5 75 L50 88 L39.5 75 Z M31 37 C24 36 25 50 32 49 Z M69 37 C76 36 75 50 68 49 Z", root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.light
            PathSvg { path: H.scaled("M30 36 C30 20 39 13 50 13 C61 13 70 20 70 36 L70 46 C70 58 60 69 50 69 C40 69 30 58 30 46 Z", root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.shade
            PathSvg { path: H.scaled("M50 13 C61 13 70 20 70 36 L70 46 C70 58 60 69 50 69 L50 52 L55 50 L51 36 Z", root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.lock
            PathSvg { path: H.scaled(root.beards[root.beard], root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.lock
            PathSvg { path: H.scaled(root.cuts[root.cut], root.k) } }
        ShapePath { strokeWidth: -1; fillColor: Theme.hairs[0]
            PathSvg { path: H.scaled("M35.5 36.4 L37 34.2 L46 34.6 L46 37 Z M64.5 36.4 L63 34.2 L54 34.6 L54 37 Z M39.2 42.4 C39.2 39.6 43.8 39.6 43.8 42.4 C43.8 45.2 39.2 45.2 39.2 42.4 Z M56.2 42.4 C56.2 39.6 60.8 39.6 60.8 42.4 C60.8 45.2 56.2 45.2 56.2 42.4 Z", root.k) } }
        ShapePath { strokeWidth: -1; fillColor: root.beard === 1 || root.beard === 3 ? root.shade : Theme.mouth
            PathSvg { path: H.scaled("M43.5 58.4 C47 59.4 53 59.4 56.5 58.4 C55 61.8 45 61.8 43.5 58.4 Z", root.k) } }
    }
}
