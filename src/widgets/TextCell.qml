import QtQuick
import Goalward.Widgets

// What most cells are: a text, or a stamp, or both. Every table has hundreds, so it is a single item where it can be.
Label {
    id: root

    required property TableCell cell
    required property TableColumnStyles column
    required property var line
    required property int index

    x: line.spans[index].x
    width: line.spans[index].width
    height: line.height
    visible: width > 0
    leftPadding: stamp.active && text !== "" ? Theme.px(28) : 0
    text: cell.text
    font: column.strong ? Theme.strong : Theme.body
    color: column.textColor.a > 0 && !line.row.selected ? column.textColor : line.face
    horizontalAlignment: column.horizontalAlignment

    Loader {
        id: stamp
        active: root.cell.icon !== ""
        x: root.text !== "" || root.horizontalAlignment === Text.AlignLeft ? 0 : (root.width - width) / 2
        anchors.verticalCenter: parent.verticalCenter
        // qmllint disable unqualified
        sourceComponent: Icon { name: root.cell.icon; size: Theme.px(20); color: root.line.face }
    }
}
