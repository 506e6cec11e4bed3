import QtQuick
import QtQuick.Templates as T

// Shows where in a list the page stands, while it moves or the mouse is near. Only a mouse may take it: a finger at the
// edge means the list.
T.ScrollBar {
    id: root

    implicitWidth: Theme.px(10)
    padding: Theme.px(3)
    minimumSize: 0.08
    interactive: hovered || pressed
    contentItem: Rectangle {
        implicitWidth: Theme.px(4)
        color: Theme.ink
        opacity: root.size < 1 && (root.active || root.pressed) ? 0.6 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
}
