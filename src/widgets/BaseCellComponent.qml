import QtQuick
import Goalward.Widgets

// The base of what a column draws in its own way, such as a rating or a badge. It is made once for each cell on screen
// and follows it from row to row.
Item {
    required property TableCell cell
    required property TableColumnStyles column
    property color face: Theme.ink      // for texts: a selected row is black
    readonly property string rowID: cell.rowID
    readonly property string text: cell.text
    readonly property var content: cell.content

    anchors.fill: parent
}
