import QtQuick
import Goalward.Widgets

// A table's cell with a player's name. Its content: the icon of what keeps him from playing, "gavel" for one who is
// sold.
BaseCellComponent {
    id: root

    Label {
        id: name
        height: parent.height
        width: Math.min(implicitWidth, parent.width - (mark.visible ? mark.width + Theme.px(16) : Theme.px(6)))
        text: root.text
        font: Theme.strong
        color: root.face
    }
    RefCard {
        id: mark
        anchors { left: name.right; leftMargin: Theme.px(10); verticalCenter: parent.verticalCenter }
        visible: icon !== ""
        face: root.face
        level: icon === "gavel" ? 0 : 2
        icon: root.content || ""
        implicitWidth: Theme.px(24)
        implicitHeight: Theme.px(24)
    }
}
