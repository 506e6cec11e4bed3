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
    property real bleed: 0                  // how far the ground reaches beyond the columns
    property bool appears: true             // its cells are made once it does
    property bool made: false
    readonly property color face: row.selected && !carried ? style.selectedTextColor : style.textColor

    objectName: row.highlighted ? "highlighted-row" : ""
    opacity: ground.shade
    onAppearsChanged: makeCells()
    Component.onCompleted: makeCells()
    function makeCells() {
        if (made || !appears)
            return
        made = true
        for (let i = 0; i < columns.length; ++i)
            (columns[i].content || plain).createObject(root,
                { cell: row.cell(i), column: columns[i], line: root, index: i })
    }

    HighlightController {
        id: ground
        anchors { leftMargin: -root.bleed; rightMargin: -root.bleed }
        animated: root.row.isSettled
        restColor: root.row.isAltMode ? root.style.altColor : root.style.color
        highlightColor: root.row.red ? Theme.mix(Theme.white, Theme.stop, 0.2) : root.style.highlightColor
        selectedColor: root.style.selectedColor
        highlighted: root.row.highlighted || root.row.red
        selected: root.row.selected && !root.carried
        greyedOut: root.row.greyedOut && !root.carried
        blinking: root.row.blinking
    }
    Connections {
        target: root.row
        function onFlashed() { ground.flash() }
    }
    Component { id: plain; TextCell {} }
    Hairline { anchors.bottom: parent.bottom }
}
