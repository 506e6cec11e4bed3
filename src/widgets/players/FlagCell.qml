import QtQuick
import Goalward.Widgets

// A table's cell with a flag. Its content: what Flag takes.
BaseCellComponent {
    id: root

    Flag { visible: !!root.content; anchors.centerIn: parent; flag: root.content || [] }
}
