import QtQuick
import Goalward.Widgets

// A table's cell with how long a contract runs. Its content: the days left.
BaseCellComponent {
    id: root

    RefCard {
        anchors.centerIn: parent
        face: root.face
        text: root.text
        level: root.content <= 0 ? 2 : root.content < 14 ? 1 : 0
    }
}
