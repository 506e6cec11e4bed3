import QtQuick

// How many things wait. Hidden at zero.
Rectangle {
    property int value
    property bool large: false

    visible: value > 0
    width: Math.max(height, Math.ceil(label.implicitWidth) + Theme.px(10))
    height: Theme.px(large ? 30 : 21)
    color: Theme.spot

    Label {
        id: label
        anchors.centerIn: parent
        text: parent.value > 99 ? "99+" : parent.value
        font: parent.large ? Theme.strong : Theme.smallStrong
        color: Theme.spotInk
    }
}
