import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// The open list of a dropdown: below it, or above where there is no room.
T.Popup {
    id: root

    required property Item below
    readonly property real top: visible ? below.mapToItem(null, 0, 0).y : 0
    readonly property real bottom: visible ? below.Window.height - top - below.height : 0
    readonly property real wanted: contentItem.implicitHeight + 2 * padding
    readonly property bool above: bottom < wanted && top > bottom

    y: above ? Theme.px(2) - height : below.height - Theme.px(2)
    height: Math.min(wanted, (above ? top : bottom) - Theme.px(8))
    padding: Theme.px(2)
    background: Rectangle { color: Theme.card; border { width: Theme.px(2); color: Theme.ink } }
}
