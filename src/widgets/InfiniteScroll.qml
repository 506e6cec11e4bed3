import QtQuick
import Goalward.Widgets
import QtQuick.Templates as T

// A vertical list of any length: only what is on screen exists. It goes to a row at once or in a while, and tells when
// it was pulled beyond an end and released, so that its owner can fetch more.
ListView {
    id: root

    property bool isPullTop: true
    property bool isPullBottom: true
    property real labelOffset: Theme.px(85)
    property real pullValue: 1.5
    property string topPullLabel
    property string topReleaseLabel
    property string bottomPullLabel
    property string bottomReleaseLabel
    property int creationStyle: Table.Animated
    signal pulled(int direction)

    readonly property real end: originY + Math.max(0, contentHeight - height)
    readonly property real pullTop: isPullTop ? originY - contentY : 0
    readonly property real pullBottom: isPullBottom ? contentY - end : 0
    readonly property bool armedTop: pullTop > labelOffset * pullValue
    readonly property bool armedBottom: pullBottom > labelOffset * pullValue

    // How much of a row is there yet: after a jump they appear one after another, from the top. Whoever scrolls on at
    // once doesn't wait for those below.
    function presence(row) {
        return opening.running
            ? Math.max(0, Math.min(1, (opening.elapsed - 16 * Math.min(row - opening.first, 16)) / 250))
            : 1
    }
    function jumpTo(row) {
        way.stop()
        opening.first = -1      // none is there yet
        if (creationStyle !== Table.None)
            opening.restart()
        positionViewAtIndex(row, ListView.Beginning)
        opening.first = Math.max(0, indexAt(0, contentY))
    }
    function moveTo(row, seconds, timeBasedOnDistance) {
        way.stop()
        cancelFlick()
        const from = contentY
        positionViewAtIndex(row, ListView.Beginning)
        const to = contentY
        contentY = from
        const share = timeBasedOnDistance ? Math.min(1, Math.abs(to - from) / Math.max(1, end - originY)) : 1
        way.row = row
        way.from = from
        way.to = to
        way.duration = 1000 * seconds * share
        way.start()
    }
    function moveToSide(direction, seconds) {
        const now = Date.now()
        if (now - way.pushed < 500)
            return
        way.pushed = now
        moveTo(direction === Table.Bottom ? count - 1 : 0, seconds * 0.3, false)
    }
    // A step of so many heights of the list.
    function scroll(heights) { contentY = Math.max(originY, Math.min(end, contentY + heights * height)) }

    clip: true
    reuseItems: true
    currentIndex: -1    // until the keyboard comes: beside a current row, Qt 6.4 leaves others on screen that have gone
    activeFocusOnTab: true
    highlightMoveDuration: Theme.quick
    onDragStarted: way.stop()
    onDraggingChanged: {
        if (dragging)
            return
        if (armedTop)
            pulled(Table.Top)
        else if (armedBottom)
            pulled(Table.Bottom)
    }

    NumberAnimation {
        id: opening
        property int first: -1
        running: root.creationStyle !== Table.None
        property real elapsed
        target: opening
        property: "elapsed"
        from: 0
        to: 520
        duration: to
    }
    NumberAnimation {
        id: way
        property int row
        property double pushed: 0
        target: root
        property: "contentY"
        easing: Ease.smoother
        onFinished: root.positionViewAtIndex(row, ListView.Beginning)
    }
    component PullLabel: Label {
        anchors.horizontalCenter: parent.horizontalCenter
        color: Theme.inkSoft
    }
    PullLabel {
        parent: root
        height: root.labelOffset
        visible: root.pullTop > root.labelOffset
        text: root.armedTop ? root.topReleaseLabel : root.topPullLabel
    }
    PullLabel {
        parent: root
        height: root.labelOffset
        anchors.bottom: parent.bottom
        visible: root.pullBottom > root.labelOffset
        text: root.armedBottom ? root.bottomReleaseLabel : root.bottomPullLabel
    }
    T.ScrollBar.vertical: ScrollMark {}
}
