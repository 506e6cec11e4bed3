import QtQuick

// The referee's card behind a value that needs care: level 1 yellow, level 2 red, level 0 none.
Rectangle {
    property int level: 0
    property alias text: label.text
    property string icon
    property color face: Theme.ink
    implicitWidth: Math.max(Theme.px(34), label.implicitWidth + Theme.px(12))
    implicitHeight: Theme.px(28)
    color: level ? Theme.careGround(level) : "transparent"
    Label {
        id: label
        anchors.centerIn: parent
        font: parent.level ? Theme.strong : Theme.body
        color: parent.level ? Theme.careInk(parent.level) : parent.face
    }
    Icon {
        visible: parent.icon !== ""
        anchors.centerIn: parent
        name: parent.icon
        size: Theme.px(18)
        color: label.color
    }
}
