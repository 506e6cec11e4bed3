import QtQuick
import Goalward.Widgets

// A table's cell with a club's badge. Its content: the club's record, or an object whose "club" is that record.
BaseCellComponent {
    id: root

    ClubBadge {
        visible: !!root.content
        anchors.centerIn: parent
        size: Theme.px(30)
        club: root.content?.club ?? root.content
    }
}
