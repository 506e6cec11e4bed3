import QtQuick
import Goalward.Widgets

// A table's cell with a club that somebody left or joined. Its content: the club, with the text of who had none.
BaseCellComponent {
    id: root

    readonly property bool known: !!root.content?.id

    ClubBadge {
        id: badge
        visible: root.known
        anchors.verticalCenter: parent.verticalCenter
        size: Theme.px(28)
        club: root.content ?? {}
    }
    Label {
        x: root.known ? badge.width + Theme.px(10) : 0
        width: parent.width - x - Theme.px(8)
        height: parent.height
        text: root.text
        color: root.known ? root.face : Theme.inkSoft
    }
}
