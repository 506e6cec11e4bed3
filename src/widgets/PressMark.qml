import QtQuick
import QtQuick.Templates as T
import Goalward.Screens

// What every button shows of a touch: it darkens while pressed, and wears a frame while the keyboard is on it.
Rectangle {
    id: root

    required property T.AbstractButton button
    property bool shade: true
    readonly property bool reached: Keyboard.used && button.activeFocus

    visible: reached || button.down && shade
    z: 1
    anchors.fill: parent
    color: button.down && shade ? Qt.alpha(Theme.ink, Theme.pressShade) : "transparent"
    border { width: root.reached ? Theme.px(3) : 0; color: Theme.ink }

    Rectangle {
        visible: root.reached
        anchors { fill: parent; margins: Theme.px(3) }
        color: "transparent"
        border { width: Theme.px(2); color: Theme.white }
    }
}
