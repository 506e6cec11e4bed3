import QtQuick
import Goalward.Widgets

// One row of a DataTable as it stands on the page.
Item {
    id: root

    required property TableRow row
    required property var columns
    required property var spans             // x and width of each column
    required property TableRowStyles style
    property bool carried: false            // the copy that follows the finger
    readonly property color face: row.selected && !carried ? style.selectedTextColor : style.textColor

    HighlightController {
        id: ground
        target: root
        animated: root.row.isSettled
        restColor: root.row.isAltMode ? root.style.altColor : root.style.color
        highlightColor: root.row.red ? Theme.mix(Theme.white, Theme.stop, 0.2) : root.style.highlightColor
        selectedColor: root.style.selectedColor
        highlighted: root.row.highlighted || root.row.red
        selected: root.row.selected && !root.carried
        enlarged: root.row.enlarged
        greyedOut: root.row.greyedOut && !root.carried
        blinking: root.row.blinking
    }
    Connections {
        target: root.row
        function onFlashed() { ground.flash() }
    }
    Repeater {
        model: root.columns.length
        Item {
            id: place

            required property int index
            readonly property TableCell cell: root.row.cell(index)
            readonly property TableColumnStyles column: root.columns[index]

            x: root.spans[index].x
            width: root.spans[index].width
            height: root.height
            Component.onCompleted: {
                const content = (column.content || plain).createObject(place, { cell: cell, column: column })
                content.face = Qt.binding(() => root.face)
            }
        }
    }
    Component { id: plain; TextCell {} }
    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.hair; color: Theme.inkFaint }
}
