import QtQuick

// Turns something around and around: in each frame by the same angle, however long the frame took.
Item {
    id: root

    property Item objToSpin: root
    property real speed: 360    // degrees in fifty frames

    FrameAnimation {
        running: root.visible
        onTriggered: root.objToSpin.rotation += root.speed * 0.02
    }
}
