import QtQuick

// A short light over a button that did something.
Rectangle {
    id: root

    function blinkOnce(fadeoutDuration) {
        fading.duration = 1000 * fadeoutDuration
        fading.restart()
    }

    anchors.fill: parent
    opacity: 0
    NumberAnimation { id: fading; target: root; property: "opacity"; from: 0.5; to: 0; easing.type: Easing.InOutCubic }
}
