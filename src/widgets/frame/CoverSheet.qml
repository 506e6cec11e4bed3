import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A modal that opens like a booklet: its cover in the club's ink at the left, the pages at the right.
Modal {
    id: root

    default property alias content: body.data
    property alias cover: picture.data
    property alias side: side           // the cover's paper
    property string head                // printed on the cover
    property string text
    property string title               // over the pages
    property string note
    property alias beside: beside.data  // after the title: a club, a mark
    property bool canClose: true

    Rectangle {
        id: side
        width: Theme.px(Theme.snug ? 260 : 344)
        height: parent.height
        color: Theme.spot
        clip: true
        Item { id: picture; anchors.fill: parent }
        Column {
            x: Theme.px(28)
            y: Theme.px(Theme.snug ? 8 : 14)    // its head on the line of the title
            width: parent.width - 2 * x
            spacing: Theme.px(8)
            Label {
                visible: text !== ""
                width: parent.width
                text: root.head
                font: Theme.title
                color: Theme.second
                wrapMode: text.includes(" ") ? Text.Wrap : Text.NoWrap
                lineHeight: 0.96
                Accessible.role: Accessible.Heading
            }
            Label {
                visible: text !== ""
                width: parent.width
                text: root.text
                color: Theme.spotInk
                wrapMode: Text.Wrap
            }
        }
    }
    Label {
        id: title
        anchors {
            left: side.right
            leftMargin: Theme.px(28)
            top: parent.top
            topMargin: Theme.px(Theme.snug ? 8 : 14)
        }
        visible: text !== ""
        width: Math.min(implicitWidth, close.x - x - (beside.width ? beside.width + Theme.px(28) : 0))
        text: root.title
        font: Theme.title
        minimumPixelSize: Theme.heading.pixelSize
        Accessible.role: Accessible.Heading
    }
    Label {
        anchors { left: title.right; leftMargin: Theme.px(14); right: close.left; baseline: title.baseline }
        text: root.note
        color: Theme.inkSoft
    }
    Row {
        id: beside
        anchors {
            left: title.right
            leftMargin: Theme.px(14)
            verticalCenter: title.verticalCenter
            verticalCenterOffset: Theme.px(5)
        }
        height: Theme.px(30)
        spacing: Theme.px(8)
    }
    Item {
        id: body
        anchors {
            left: side.right
            right: parent.right
            top: title.visible ? title.bottom : parent.top
            bottom: parent.bottom
            margins: Theme.px(28)
            topMargin: Theme.px(title.visible ? Theme.snug ? 4 : 10 : Theme.snug ? 16 : 24)
            bottomMargin: Theme.px(Theme.snug ? 16 : 24)
        }
    }
    IconButton {
        id: close
        objectName: "close"
        visible: root.canClose
        anchors { right: parent.right; top: parent.top; margins: Theme.px(Theme.snug ? 6 : 14) }
        icon.name: "close"
        text: Texts.of("close")
        onClicked: root.closed()
    }
}
