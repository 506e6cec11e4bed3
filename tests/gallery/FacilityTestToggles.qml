pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Goalward.Widgets

// A stand at night, and switches for how well it is drawn.
Page {
    id: page

    property int antiAliasing: 3
    property bool bloom: true
    property bool vignette: true
    property bool ambientOcclusion: true
    property int shadows: 2
    property int softness: 0
    readonly property int shadowLayers: shadows < 2 ? shadows : [4, 2, 6, 10][softness]

    component Beam: Shape {
        property alias color: path.fillColor
        property alias points: line.path
        anchors.fill: parent
        ShapePath { id: path; strokeWidth: -1; PathPolyline { id: line } }
    }
    component Switch: ActionButton { kind: "quiet"; width: parent.width }

    Item {
        id: art

        readonly property real w: width
        readonly property real h: height

        anchors.fill: parent
        layer { enabled: page.antiAliasing > 0; samples: [0, 2, 4, 8][page.antiAliasing] }

        Rectangle { anchors.fill: parent; color: Theme.spotDeep }
        Rectangle { y: art.h * 0.7; width: art.w; height: art.h * 0.3; color: Theme.spot }
        Repeater {
            model: page.shadowLayers
            Beam {
                required property int index
                color: Qt.alpha(Theme.black, 0.5 / page.shadowLayers)
                points: [
                    Qt.point(art.w * 0.15, art.h * 0.7), Qt.point(art.w * 0.65, art.h * 0.7),
                    Qt.point(art.w * (0.5 + 0.012 * index), art.h * (0.86 + 0.012 * index)),
                    Qt.point(art.w * 0.02, art.h * (0.86 + 0.012 * index))
                ]
            }
        }
        Beam {
            color: Theme.second
            points: [Qt.point(art.w * 0.15, art.h * 0.7), Qt.point(art.w * 0.15, art.h * 0.34),
                Qt.point(art.w * 0.65, art.h * 0.62), Qt.point(art.w * 0.65, art.h * 0.7)]
        }
        Beam {
            color: Theme.white
            points: [Qt.point(art.w * 0.12, art.h * 0.3), Qt.point(art.w * 0.14, art.h * 0.25),
                Qt.point(art.w * 0.6, art.h * 0.4), Qt.point(art.w * 0.6, art.h * 0.42)]
        }
        Rectangle {
            visible: page.ambientOcclusion
            x: art.w * 0.15
            y: art.h * 0.64
            width: art.w * 0.5
            height: art.h * 0.09
            gradient: Gradient {
                GradientStop { position: 0; color: "transparent" }
                GradientStop { position: 0.65; color: Qt.alpha(Theme.black, 0.45) }
                GradientStop { position: 1; color: "transparent" }
            }
        }
        Rectangle { x: art.w * 0.745; y: art.h * 0.2; width: art.w * 0.01; height: art.h * 0.5; color: Theme.inkSoft }
        Repeater {
            model: page.bloom ? 6 : 1
            Rectangle {
                required property int index
                width: art.h * (0.08 + 0.05 * index)
                height: width
                radius: width / 2
                x: art.w * 0.75 - radius
                y: art.h * 0.2 - radius
                color: Qt.alpha(Theme.white, index ? 0.12 : 1)
            }
        }
        Shape {
            visible: page.vignette
            anchors.fill: parent
            ShapePath {
                strokeWidth: -1
                fillGradient: RadialGradient {
                    centerX: art.w / 2
                    centerY: art.h / 2
                    focalX: centerX
                    focalY: centerY
                    centerRadius: art.w * 0.62
                    GradientStop { position: 0.6; color: "transparent" }
                    GradientStop { position: 1; color: Qt.alpha(Theme.black, 0.8) }
                }
                PathPolyline { path: [Qt.point(0, 0), Qt.point(art.w, 0), Qt.point(art.w, art.h), Qt.point(0, art.h)] }
            }
        }
    }

    FlapMenu {
        id: menu
        widthPercent: 26
        lerpTime: Theme.slow / 1000
        Column {
            anchors {
                left: parent.left
                right: parent.right
                margins: Theme.gap
                verticalCenter: parent.verticalCenter
            }
            spacing: Theme.px(8)
            Switch {
                text: "AA Mode: " + ["None", "FXAA", "SMAA", "TAA"][page.antiAliasing]
                onClicked: page.antiAliasing = (page.antiAliasing + 1) % 4
            }
            Switch { text: "Bloom: " + (page.bloom ? "On" : "Off"); onClicked: page.bloom = !page.bloom }
            Switch { text: "Vignette: " + (page.vignette ? "On" : "Off"); onClicked: page.vignette = !page.vignette }
            Switch {
                text: "SSAO: " + (page.ambientOcclusion ? "On" : "Off")
                onClicked: page.ambientOcclusion = !page.ambientOcclusion
            }
            Switch {
                objectName: "shadows"
                text: "ShadowType: " + ["Disable", "HardOnly", "All"][page.shadows]
                onClicked: page.shadows = (page.shadows + 1) % 3
            }
            Switch {
                objectName: "softness"
                text: "Soft Shadow Quality: " + ["Default", "Low", "Medium", "High"][page.softness]
                enabled: page.shadows === 2
                onClicked: page.softness = (page.softness + 1) % 4
            }
        }
    }
    IconButton {
        objectName: "flap"
        icon.name: "settings"
        text: "Settings"
        color: Theme.white
        onClicked: menu.toggle()
        AnimatedObjectSpin { objToSpin: parent.contentItem; visible: !menu.isOpen }
    }
}
