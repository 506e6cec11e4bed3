import QtQuick

// One column of a DataTable. An absolute column keeps its width; the others share what is left, a relative one on top
// of its own width. What is left undefined follows the table.
QtObject {
    enum PositionType { Auto, Absolute, Relative }

    property int positionType: TableColumnStyles.Relative
    property real width: 0          // in pixels of the 1280 x 720 grid
    property int horizontalAlignment: Text.AlignHCenter
    property var isSortable
    property bool strong: false     // the column that decides
    property color textColor: "transparent"
    property Component content      // a BaseCellComponent that draws the cell in its own way
}
