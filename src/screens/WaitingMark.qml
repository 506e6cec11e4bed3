import QtQuick
import Goalward.Screens

// Part of whatever a page shows in place of what is still coming: no spinner lies over it then.
Item {
    readonly property bool seen: visible && Window.window !== null  // a row that is taken away turns visible once more
    property bool counted: false
    function count(now) {
        if (counted !== now)
            Waits.seen += now ? 1 : -1
        counted = now
    }
    onSeenChanged: count(seen)
    Component.onCompleted: count(seen)
    Component.onDestruction: count(false)
}
