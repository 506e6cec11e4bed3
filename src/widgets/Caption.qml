import QtQuick

// What the line below it is called, or what is wrong with it.
Row {
    id: root

    property string text
    property bool wrong: false

    spacing: Theme.px(6)
    Icon {
        visible: root.wrong
        name: "warning"
        size: Theme.px(16)
        color: Theme.stop
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        width: Math.min(implicitWidth, root.width - x)
        text: root.text
        font: root.wrong ? Theme.smallStrong : Theme.small
        color: root.wrong ? Theme.ink : Theme.inkSoft
    }
}
