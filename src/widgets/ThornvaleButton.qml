import QtQuick
import QtQuick.Templates as T
import Goalward.Screens

// Everything that can be pressed: by finger, mouse and keyboard.
T.AbstractButton {
    id: root

    property bool scaleOnPress: false
    property bool shade: true
    property bool playUniqueSound: false    // a press is heard instead of seen, if the player wants sounds
    property bool heard: false
    property real bleed: 0          // a row without margins of its own: its frame reaches into the page's

    implicitWidth: Math.max(implicitBackgroundWidth, implicitContentWidth + leftPadding + rightPadding)
    implicitHeight: Math.max(implicitBackgroundHeight, implicitContentHeight + topPadding + bottomPadding)
    focusPolicy: Qt.StrongFocus
    scale: scaleOnPress && shrinking.enabled && down ? 0.95 : 1

    onPressedChanged: heard = pressed && playUniqueSound && Sounds.press()
    // A key that is held down presses once: it might buy something.
    Keys.onReturnPressed: event => { if (!event.isAutoRepeat) press() }
    Keys.onEnterPressed: event => { if (!event.isAutoRepeat) press() }
    Keys.onSpacePressed: event => { event.accepted = event.isAutoRepeat }
    Keys.onReleased: event => { event.accepted = event.isAutoRepeat }
    function press() {
        if (checkable) {
            toggle()
            toggled()
        }
        clicked()
    }

    Behavior on scale {
        id: shrinking
        enabled: root.enabled
        NumberAnimation { duration: 100; easing { type: Easing.BezierSpline; bezierCurve: [1 / 3, 0, 2 / 3, 1, 1, 1] } }
    }
    PressMark {
        anchors { leftMargin: -root.bleed; rightMargin: -root.bleed }
        pressed: root.down && root.shade && !root.heard
        focused: root.activeFocus
    }
}
