import QtQuick
import Goalward.Widgets

// What ends, and the time until then. The last ten seconds lie on yellow.
Item {
    id: root

    property string title
    property CountdownTimer timer
    property string remaining: timer ? timer.digits : ""
    property bool hurry: timer !== null && timer.isLastSeconds
    property color face: Theme.ink

    implicitWidth: time.x + time.width
    implicitHeight: time.height
    baselineOffset: time.baselineOffset

    Label { id: title; anchors.baseline: time.baseline; text: root.title; color: root.face }
    Rectangle {
        visible: root.hurry
        anchors { fill: time; margins: -Theme.px(2); leftMargin: -Theme.px(8); rightMargin: -Theme.px(8) }
        color: Theme.caution
    }
    Label {
        id: time
        x: title.text ? title.width + (text ? Theme.px(14) : 0) : 0
        text: root.remaining
        font: Theme.heading
        color: root.hurry ? Theme.cautionInk : root.face
    }
}
