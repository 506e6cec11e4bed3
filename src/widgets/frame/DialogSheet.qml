import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// A short modal of the navigator: a heading in the club's ink, a message, and below it the buttons.
Modal {
    id: root

    default property alias buttons: row.data
    property string title
    property string icon
    property string message

    veiled: false
    sheet {
        width: Math.min(width - 2 * Theme.margin, Theme.px(600))
        height: Math.min(height - 2 * Theme.gap, head.height + text.height + row.height + 3 * Theme.px(28))
    }

    Rectangle {
        id: head
        width: parent.width
        height: heading.height + Theme.px(40)
        color: Theme.spot

        Icon { id: stamp; visible: name !== ""; x: Theme.px(28); anchors.verticalCenter: parent.verticalCenter; name: root.icon; size: Theme.px(48); color: Theme.second }
        Label {
            id: heading
            x: Theme.px(stamp.visible ? 92 : 28)
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - Theme.px(28)
            text: root.title
            font: Theme.title
            color: Theme.second
            wrapMode: Text.Wrap
            maximumLineCount: 2
            objectName: "title"
            Accessible.role: Accessible.Heading
        }
    }
    Flickable {
        id: reading
        anchors { top: head.bottom; bottom: row.top; left: parent.left; right: parent.right; margins: Theme.px(28) }
        contentHeight: text.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        T.ScrollBar.vertical: ScrollMark {}

        Label { id: text; width: parent.width; text: root.message; font: Theme.lead; wrapMode: Text.Wrap; objectName: "message" }
    }
    // There is more to read below.
    Rectangle { visible: !reading.atYEnd; anchors { top: reading.bottom; left: reading.left; right: reading.right } height: Theme.hair; color: Theme.inkFaint }
    Row {
        id: row
        anchors { left: parent.left; bottom: parent.bottom; margins: Theme.px(28) }
        spacing: Theme.px(12)
    }
}
