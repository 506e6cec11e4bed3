import QtQuick
import Goalward.Screens

// Pages as large as the view, of which one is shown. They follow the finger; let go in full swing they glide on to the
// next one, and whoever stops before he lets go comes back to the page that he was on.
Item {
    id: root

    property alias model: pages.model
    property alias delegate: pages.delegate
    property alias orientation: pages.orientation
    property alias spacing: pages.spacing
    property alias currentIndex: pages.currentIndex
    readonly property alias count: pages.count
    property int snapDuration: 500
    readonly property bool sideways: orientation === ListView.Horizontal

    function scrollToIndex(index) { currentIndex = Math.max(0, Math.min(count - 1, index)) }

    clip: true
    ListView {
        id: pages
        readonly property real step: (root.sideways ? width : height) + spacing
        readonly property real start: root.sideways ? originX : originY

        function moveTo(place) { if (root.sideways) contentX = place; else contentY = place }
        function glide() {
            swing.to = start + Math.max(0, currentIndex) * step
            swing.restart()
        }
        function settle() {
            swing.stop()
            positionViewAtIndex(currentIndex, ListView.Beginning)
        }

        anchors.fill: parent
        interactive: false
        highlightFollowsCurrentItem: false
        onCurrentIndexChanged: glide()
        // Both move all pages.
        onStepChanged: Qt.callLater(settle)  // qmllint disable type
        onModelChanged: Qt.callLater(settle)  // qmllint disable type
    }
    NumberAnimation {
        id: swing
        target: pages
        property: root.sideways ? "contentX" : "contentY"
        duration: root.snapDuration
        easing.type: Easing.OutSine
    }
    DragHandler {
        id: hand
        property real from      // the pages lay there when the finger took them
        property real way       // that they have gone with it
        property var frames: [0, 0]

        target: null
        xAxis.enabled: root.sideways
        yAxis.enabled: !root.sideways
        onActiveChanged: {
            if (active) {
                swing.stop()
                from = root.sideways ? pages.contentX : pages.contentY
                frames = [0, 0]
                way = 0
                return
            }
            const last = way - frames[0]
            if (Math.abs(last) >= 2)
                root.scrollToIndex(root.currentIndex - Math.sign(last))
            pages.glide()
        }
        onActiveTranslationChanged: {
            if (!active) return
            way = root.sideways ? activeTranslation.x : activeTranslation.y
            pages.moveTo(from - way)
        }
    }
    // Whoever comes to another page by keyboard turns to it.
    Connections {
        target: root.Window.window
        enabled: Keyboard.used
        function onActiveFocusItemChanged() {
            const reached = root.Window.activeFocusItem
            let page = reached
            while (page && page.parent !== pages.contentItem) page = page.parent
            if (!page) return
            root.scrollToIndex(pages.indexAt(page.x + 1, page.y + 1))
            reached.forceActiveFocus(Qt.TabFocusReason)  // Qt 6.8 gives it to the page as a whole
        }
    }
    FrameAnimation { running: hand.active; onTriggered: hand.frames = [hand.frames[1], hand.way] }
}
