import QtQuick
import Goalward.Widgets

// A table's cell with a player's condition as its content, from 0 to 100.
BaseCellComponent {
    id: root

    RefCard { anchors.centerIn: parent; face: root.face; text: root.text; level: Theme.care(root.content || 0) }
}
