import QtQuick

// The look of a kind of rows.
QtObject {
    property real rowHeight: Theme.rowHeight
    property color color: "transparent"
    property color altColor: Theme.mix(Theme.paper, Theme.card, 0.5)     // every other row, in a table that uses it
    property color highlightColor: Theme.card
    property color selectedColor: Theme.ink
    property color textColor: Theme.ink
    property color selectedTextColor: Theme.paper
}
