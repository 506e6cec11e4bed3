import QtQuick
import QtQuick.Templates as T
import Goalward.Screens
import Goalward.Widgets

// One value out of a range.
T.Slider {
    id: root

    implicitWidth: Theme.px(260)
    implicitHeight: Theme.touch
    opacity: enabled ? 1 : 0.4

    background: Item {
        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            height: Theme.px(6)
            color: Theme.rule
            Rectangle { width: root.handle.x + root.handle.width / 2; height: parent.height; color: Theme.spot }
        }
    }
    handle: SliderHandle {
        x: root.visualPosition * (root.width - width)
        y: (root.height - height) / 2
        pressed: root.pressed
        focused: root.activeFocus && Keyboard.used
    }
}
