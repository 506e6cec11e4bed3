import QtQuick
import Goalward.Widgets

// A table's cell with a rating as its content.
BaseCellComponent {
    id: root

    RatingChip { anchors.centerIn: parent; rating: root.content || 0 }
}
