import QtQuick
import Goalward.Widgets

// A panel that slides in from an edge of its screen.
Item {
    id: root

    enum PinDirection { Left, Right, Top, Bottom }

    property bool isOpen: true
    property int pinDirection: FlapMenu.PinDirection.Right
    property real lerpTime: 1           // seconds
    property real widthPercent: 20      // of the screen
    property real heightPercent: 90
    property real shift: isOpen ? 0 : 1     // beyond the edge
    readonly property bool isAside: pinDirection < FlapMenu.PinDirection.Top
    readonly property int side: pinDirection === FlapMenu.PinDirection.Left
        || pinDirection === FlapMenu.PinDirection.Top
        ? -1
        : 1

    function toggle() { isOpen = !isOpen }

    width: parent.width * widthPercent / 100
    height: parent.height * heightPercent / 100
    x: (parent.width - width) / 2 + (isAside ? side * ((parent.width - width) / 2 + shift * width) : 0)
    y: (parent.height - height) / 2 + (isAside ? 0 : side * ((parent.height - height) / 2 + shift * height))

    Behavior on shift { NumberAnimation { duration: 1000 * root.lerpTime; easing: Ease.smoother } }
}
