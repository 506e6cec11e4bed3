import QtQuick
import QtQuick.Templates as T

// What every button shows of a touch: it darkens while pressed, and wears a frame while the keyboard is on it.
Rectangle {
    id: root

    required property T.AbstractButton button
    property bool shade: true

    visible: button.visualFocus || button.down && shade
    z: 1
    anchors.fill: parent
    color: button.down && shade ? Qt.alpha(Theme.ink, Theme.pressShade) : "transparent"
    border { width: button.visualFocus ? Theme.px(3) : 0; color: Theme.ink }

    Rectangle {
        visible: root.button.visualFocus
        anchors { fill: parent; margins: Theme.px(3) }
        color: "transparent"
        border { width: Theme.px(2); color: Theme.white }
    }
}
