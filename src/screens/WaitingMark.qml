import QtQuick
import Goalward.Screens

// Part of whatever a page shows in place of what is still coming: no spinner lies over it then.
Item {
    property bool counted: false
    function count(now) {
        if (counted !== now)
            Waits.seen += now ? 1 : -1
        counted = now
    }
    onVisibleChanged: count(visible)
    Component.onCompleted: count(visible)
    Component.onDestruction: count(false)
}
