import QtQuick
import Goalward.Screens
import Goalward.Widgets

// One choice between two arrows. What belongs to it stands below.
Card {
    id: root

    default property alias more: more.data
    property string name
    property string value
    signal previous
    signal next

    width: parent?.width ?? 0

    IconButton {
        id: left
        height: parent.height
        icon.name: "left"
        text: Texts.of("previous")
        objectName: root.objectName + "-left"
        onClicked: root.previous()
    }
    IconButton {
        id: right
        anchors.right: parent.right
        height: parent.height
        icon.name: "right"
        text: Texts.of("next")
        objectName: root.objectName + "-right"
        onClicked: root.next()
    }
    Column {
        readonly property int tight: Theme.px(Theme.snug ? 5 : 0)   // by which the name reaches beyond its line
        anchors { left: left.right; right: right.left; verticalCenter: parent.verticalCenter }
        scale: Math.min(1, parent.height / (height + tight))        // a low card shows all of it, smaller
        spacing: Theme.px(Theme.snug ? 2 : 3)
        Label {
            visible: text !== ""
            height: implicitHeight - parent.tight
            anchors.horizontalCenter: parent.horizontalCenter
            text: root.name
            font: Theme.small
            color: Theme.inkSoft
        }
        Label {
            visible: text !== ""
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: root.value
            font: Theme.figure
            objectName: root.objectName + "-value"
        }
        Item {
            id: more
            anchors.horizontalCenter: parent.horizontalCenter
            width: childrenRect.width
            height: childrenRect.height
        }
    }
}
