import QtQuick
import Goalward.Widgets

// The base of what a column draws in its own way, such as a rating or a badge. It is made once for each cell on screen
// and follows it from row to row. What it runs for one row alone ends when the cell tells that it has exited.
Item {
    required property TableCell cell
    required property TableColumnStyles column
    required property var line          // the DataRow it stands in
    required property int index
    readonly property color face: line.face     // for texts: a selected row is black
    readonly property string rowID: cell.rowID
    readonly property string text: cell.text
    readonly property var content: cell.content

    x: line.spans[index].x
    width: line.spans[index].width
    height: line.height
    visible: width > 0
}
