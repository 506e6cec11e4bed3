import QtQuick
import QtQuick.Templates as T

// The open list of a dropdown: below it, or above where there is no room.
T.Popup {
    id: root

    required property Item below
    readonly property real room: {
        const window = below.Window.contentItem
        return window && visible ? window.height - below.mapToItem(window, 0, below.height).y : 0
    }
    readonly property real wanted: contentItem.implicitHeight + 2 * padding

    y: room >= Math.min(wanted, Theme.px(200)) ? below.height - Theme.px(2) : Theme.px(2) - height
    height: Math.min(wanted, Math.max(room, Theme.px(200)) - Theme.px(8))
    padding: Theme.px(2)
    background: Rectangle { color: Theme.card; border { width: Theme.px(2); color: Theme.ink } }
}
