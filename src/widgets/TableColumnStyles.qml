import QtQuick

// One column of a DataTable. An absolute column keeps its width; the others share what is left, a relative one on top
// of its own width. What is left undefined follows the table.
QtObject {
    enum PositionType { Auto, Absolute, Relative }

    property int positionType: TableColumnStyles.Relative
    property real width: 0          // in pixels of the 1280 x 720 grid
    property int horizontalAlignment: Text.AlignHCenter
    // On a narrow page all columns shrink to their least width. Then the least important ones go, and come back with a
    // swipe; those of 3 stay through it.
    property real least: positionType === TableColumnStyles.Absolute ? width : 0.8 * width
    property int importance: horizontalAlignment === Text.AlignLeft ? 3 : strong ? 2 : 1
    property var isSortable
    property bool strong: false     // the column that decides
    property color textColor: "transparent"
    property Component content      // a BaseCellComponent that draws the cell in its own way
}
