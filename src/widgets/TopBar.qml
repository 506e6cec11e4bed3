import QtQuick
import Goalward.Screens

// The running head of every page: the club or the page's title at the left; what stands inside it, balances and tools,
// lines up at the right.
Item {
    id: root

    default property alias tools: tools.data
    property alias badge: badge
    property string club        // shown on the club's own page, which has no other title
    property string title
    property string note
    signal menuTapped
    signal backTapped

    width: parent ? parent.width : 0
    height: Theme.px(68)

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.px(2); color: Theme.ink }
    ThornvaleButton {
        id: handle
        width: Theme.px(76)
        height: parent.height
        text: Texts.of("menu")
        background: Rectangle { color: Theme.spot }
        onClicked: root.menuTapped()
        Badge { id: badge; anchors.centerIn: parent; size: Theme.px(50) }
    }
    IconButton {
        id: back
        visible: root.title !== ""
        anchors { left: handle.right; leftMargin: Theme.px(8); verticalCenter: parent.verticalCenter }
        icon.name: "back"
        text: Texts.of("back")
        onClicked: root.backTapped()
    }
    Label {
        id: heading
        anchors { left: back.visible ? back.right : handle.right; leftMargin: Theme.px(back.visible ? 6 : 18); verticalCenter: parent.verticalCenter }
        width: Math.min(implicitWidth, tools.x - x - Theme.px(16))
        text: root.title || root.club
        font: Theme.speech
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.figure.pixelSize
        Accessible.role: Accessible.Heading
    }
    Label {
        anchors { left: heading.right; leftMargin: Theme.px(14); right: tools.left; rightMargin: Theme.px(14); baseline: heading.baseline }
        text: root.note
        color: Theme.inkSoft
    }
    Row {
        id: tools
        anchors { right: parent.right; rightMargin: Theme.margin }
        height: parent.height
    }
}
