import QtQuick

// Another look for one row: an index below 0 counts from the end.
QtObject {
    property int index
    property TableRowStyles style: TableRowStyles {}
}
