import QtQuick

// Cards side by side: the one in the middle stands in full size, the others step back.
ListView {
    id: root

    property real cellWidth: width * 0.7

    orientation: ListView.Horizontal
    snapMode: ListView.SnapOneItem
    highlightRangeMode: ListView.StrictlyEnforceRange
    preferredHighlightBegin: (width - cellWidth) / 2
    preferredHighlightEnd: (width + cellWidth) / 2
    highlightMoveDuration: Theme.calm
    activeFocusOnTab: true
    clip: true
    Accessible.role: Accessible.List
}
