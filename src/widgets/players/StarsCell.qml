import QtQuick
import Goalward.Widgets

// A table's cell with a player's potential. Its content: today's rating and what he can reach.
BaseCellComponent {
    id: root

    Stars {
        anchors.centerIn: parent
        face: root.face
        rating: root.content?.[0] ?? 0
        potential: root.content?.[1] ?? 0
    }
}
