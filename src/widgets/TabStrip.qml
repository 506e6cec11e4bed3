import QtQuick
import QtQuick.Templates as T

// Tabs standing on a rule; the chosen one is printed black. Holds Tab items. What doesn't fit is scrolled to.
T.TabBar {
    id: root

    property bool stretch: false    // the tabs share the whole width

    implicitWidth: contentWidth
    implicitHeight: Theme.touch

    background: Item {
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.px(2); color: Theme.ink }
    }
    contentItem: ListView {
        model: root.contentModel
        currentIndex: root.currentIndex
        orientation: ListView.Horizontal
        boundsBehavior: Flickable.StopAtBounds
        flickableDirection: Flickable.AutoFlickIfNeeded
        clip: contentWidth > width
        highlightMoveDuration: Theme.quick
        highlightRangeMode: ListView.ApplyRange
        preferredHighlightBegin: Theme.touch
        preferredHighlightEnd: width - Theme.touch
    }
}
