import QtQuick
import Goalward.Widgets

// Lies under an item's content and shows what happens to it: highlighted, selected, flashing, blinking, greyed out.
// A greyed-out item keeps the look it had.
Rectangle {
    id: root

    property Item target: parent
    property color restColor: "transparent"
    property color highlightColor: Theme.spotTint
    property color selectedColor: Theme.ink
    property bool highlighted: false
    property bool selected: false
    property bool enlarged: false
    property bool greyedOut: false
    property bool blinking: false
    property real bloatedScale: 1.008
    property int duration: Theme.calm
    property bool animated: true

    function flash() { flashing.restart() }

    anchors.fill: parent
    color: selected ? selectedColor : highlighted ? highlightColor : restColor

    Behavior on color { enabled: root.animated; ColorAnimation { duration: root.duration; easing: Ease.smoother } }
    Binding { target: root.target; property: "scale"; value: size.factor }
    Binding { target: root.target; property: "opacity"; value: size.shade }
    QtObject {
        id: size
        property real factor: root.enlarged ? root.bloatedScale : 1
        property real shade: root.greyedOut ? 0.3 : 1
        Behavior on factor { enabled: root.animated; NumberAnimation { duration: root.duration; easing: Ease.smoother } }
        Behavior on shade { enabled: root.animated; NumberAnimation { duration: root.duration; easing: Ease.smoother } }
    }
    Rectangle {
        id: overlay
        visible: opacity > 0
        anchors.fill: parent
        color: root.highlightColor
        opacity: 0
    }
    NumberAnimation { id: flashing; target: overlay; property: "opacity"; from: 1; to: 0; duration: 600 }
    Timer { running: root.blinking && root.visible; interval: 600; repeat: true; triggeredOnStart: true; onTriggered: root.flash() }
}
