import QtQuick
import Goalward.Widgets

// The ground of an item that shows what happens to it: highlighted, selected, flashing, blinking, greyed out. The item
// takes its scale and opacity from here.
Rectangle {
    id: root

    property color restColor: "transparent"
    property color highlightColor: Theme.card
    property color selectedColor: Theme.ink
    property bool highlighted: false
    property bool selected: false
    property bool enlarged: false
    property bool greyedOut: false
    property bool blinking: false
    property int duration: Theme.calm
    property bool animated: true
    property real size: enlarged ? 1.008 : 1
    property real shade: greyedOut ? 0.3 : 1

    function flash() {
        flashing.active = true
        flashing.item.restart()  // qmllint disable type
    }

    anchors.fill: parent
    onBlinkingChanged: flashing.active = blinking || animated   // the last flash fades out
    color: selected ? selectedColor : highlighted ? highlightColor : restColor

    component Flash: Rectangle {
        id: light
        function restart() { fade.restart() }
        color: root.highlighted ? Theme.spotTint : root.highlightColor  // qmllint disable unqualified
        opacity: 0
        NumberAnimation { id: fade; target: light; property: "opacity"; from: 1; to: 0; duration: 600 }
        // qmllint disable unqualified
        Timer {
            running: root.blinking && root.visible
            interval: 600
            repeat: true
            triggeredOnStart: true
            onTriggered: fade.restart()
        }
    }
    Behavior on color { enabled: root.animated; ColorAnimation { duration: root.duration; easing: Ease.smoother } }
    Behavior on size { enabled: root.animated; NumberAnimation { duration: root.duration; easing: Ease.smoother } }
    Behavior on shade { enabled: root.animated; NumberAnimation { duration: root.duration; easing: Ease.smoother } }
    Loader {
        id: flashing
        anchors.fill: parent
        active: false
        sourceComponent: Flash {}
    }
}
