import QtQuick
import QtQuick.Shapes
import Goalward.Widgets

// Condition from 0 to 100 as a ring around its content. A tired player lies on the referee's yellow, a spent one on
// red. During a match everybody tires, which is no reason to worry.
Item {
    id: root

    property real value: 100
    property real line: Theme.px(5)
    property bool playing: false
    property color ground: Theme.careGround(Theme.care(value + (playing ? 15 : 0)))
    property real size: Theme.px(56)
    width: size
    height: size
    Rectangle {
        anchors.fill: parent
        radius: width / 2
        color: root.ground
        border.width: root.line
        border.color: Theme.white
    }
    Shape {
        anchors.fill: parent
        ShapePath {
            fillColor: "transparent"
            strokeColor: Theme.ink
            strokeWidth: root.line
            capStyle: ShapePath.FlatCap
            PathAngleArc {
                centerX: root.width / 2
                centerY: root.height / 2
                radiusX: (root.width - root.line) / 2
                radiusY: radiusX
                startAngle: -90
                sweepAngle: 360 * Math.min(0.9999, root.value / 100)
            }
        }
    }
}
