import QtQuick
import Goalward.Widgets

// A table's cell with a player's face as its content: what Portrait takes.
BaseCellComponent {
    id: root

    Portrait {
        anchors.bottom: parent.bottom
        width: Theme.px(44)
        height: parent.height - Theme.px(2)
        face: root.content
    }
}
