import QtQuick

// Cards side by side: the one in the middle stands in full size, the others step back.
ListView {
    id: root

    property int cellWidth: width * 0.7     // whole pixels, or Qt 6.4 pulls the cards out of a dragging hand
    // A new width moves all cards, which would choose another one.
    property int kept: 0
    property bool settled: false
    onCurrentIndexChanged: if (settled) kept = currentIndex
    onWidthChanged: {
        settled = false
        Qt.callLater(settle)  // qmllint disable type
    }
    function settle() {
        forceLayout()
        positionViewAtIndex(kept, ListView.Center)
        currentIndex = kept
        settled = true
    }

    orientation: ListView.Horizontal
    snapMode: ListView.SnapOneItem
    highlightRangeMode: ListView.StrictlyEnforceRange
    preferredHighlightBegin: (width - cellWidth) / 2
    preferredHighlightEnd: (width + cellWidth) / 2
    highlightMoveDuration: settled ? Theme.calm : 0
    activeFocusOnTab: true
    clip: true
    Accessible.role: Accessible.List

    PressMark { parent: root; focused: root.activeFocus }   // on it arrows turn the cards
}
