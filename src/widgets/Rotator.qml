import QtQuick

// Turns what lies in it around by itself, like a trophy on a turntable, and lets the player turn it.
Item {
    id: root

    property real rotationSpeed: 150        // degrees in a second
    property real dragRotationSpeed: 2      // degrees for each pixel
    property real minAngle: -10
    property real maxAngle: 45
    property real currentXRotation: 0
    property real currentYRotation: 180

    transform: [
        Rotation {
            origin { x: root.width / 2; y: root.height / 2 }
            axis { x: 0; y: 1; z: 0 }
            angle: root.currentYRotation
        },
        Rotation {
            origin { x: root.width / 2; y: root.height / 2 }
            axis { x: 1; y: 0; z: 0 }
            angle: root.currentXRotation
        }
    ]

    FrameAnimation {
        running: root.visible && !hand.active
        onTriggered: root.currentYRotation = (root.currentYRotation + root.rotationSpeed * frameTime) % 360
    }
    DragHandler {
        id: hand
        property point last
        target: null
        onActiveChanged: last = Qt.point(0, 0)
        onActiveTranslationChanged: {
            root.currentYRotation += (activeTranslation.x - last.x) * root.dragRotationSpeed
            const x = root.currentXRotation - (activeTranslation.y - last.y) * root.dragRotationSpeed
            root.currentXRotation = Math.max(root.minAngle, Math.min(root.maxAngle, x))
            last = Qt.point(activeTranslation.x, activeTranslation.y)
        }
    }
}
