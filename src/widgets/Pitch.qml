pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes

// A pitch as the booklet prints it: the club's ink in tints, white lines. Goals left and right.
Rectangle {
    id: root

    property bool solid: false
    property real line: Theme.px(solid ? 3 : 2.5)
    readonly property color lineColor: solid ? Theme.spotMid : Theme.white
    readonly property real inset: Theme.px(10)
    readonly property real fieldWidth: width - 2 * inset
    readonly property real fieldHeight: height - 2 * inset
    color: solid ? Theme.spot : Theme.spotTint
    clip: true

    Repeater {
        model: 6
        Rectangle {
            required property int index
            x: root.width / 12 * (index * 2 + 1)
            width: root.width / 12
            height: root.height
            color: root.solid ? Theme.spotDeep : Theme.spotTint2
            opacity: root.solid ? 0.35 : 1
        }
    }
    component Line: Rectangle { color: "transparent"; border.width: root.line; border.color: root.lineColor }
    Item {
        anchors { fill: parent; margins: root.inset }
        clip: true
        Line { anchors.fill: parent }
        Rectangle { anchors.centerIn: parent; width: root.line; height: parent.height; color: root.lineColor }
        Line { anchors.centerIn: parent; width: root.fieldHeight * 0.27; height: width; radius: width / 2 }
        Rectangle { anchors.centerIn: parent; width: root.line * 3; height: width; radius: width / 2; color: root.lineColor }
        Repeater {
            model: 2
            Item {
                required property int index
                width: parent.width; height: parent.height
                rotation: index * 180
                Line { x: 0; anchors.verticalCenter: parent.verticalCenter; width: root.fieldWidth * 0.155; height: root.fieldHeight * 0.58 }
                Line { x: 0; anchors.verticalCenter: parent.verticalCenter; width: root.fieldWidth * 0.055; height: root.fieldHeight * 0.28 }
                Rectangle { x: root.fieldWidth * 0.108; anchors.verticalCenter: parent.verticalCenter; width: root.line * 2.6; height: width; radius: width / 2; color: root.lineColor }
                Line { x: -width / 2; y: -width / 2; width: root.fieldHeight * 0.07; height: width; radius: width / 2 }
                Line { x: -width / 2; y: root.fieldHeight - width / 2; width: root.fieldHeight * 0.07; height: width; radius: width / 2 }
                Shape {
                    anchors.fill: parent
                    ShapePath {
                        fillColor: "transparent"; strokeColor: root.lineColor; strokeWidth: root.line; capStyle: ShapePath.FlatCap
                        PathAngleArc { centerX: root.fieldWidth * 0.108; centerY: root.fieldHeight / 2; radiusX: root.fieldHeight * 0.135; radiusY: radiusX; startAngle: -bow; sweepAngle: 2 * bow
                            readonly property real bow: Math.acos(Math.min(1, 0.047 * root.fieldWidth / radiusX)) * 180 / Math.PI }
                    }
                }
            }
        }
    }
}
