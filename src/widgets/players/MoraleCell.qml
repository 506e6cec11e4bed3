import QtQuick
import Goalward.Widgets

// A table's cell with a player's morale as its content, from 0 to 4.
BaseCellComponent {
    id: root

    Morale { anchors.centerIn: parent; face: root.face; value: root.content || 0 }
}
