import QtQuick
import Goalward.Widgets

// The contents page of the booklet: slides in from the left over a veil. Holds MenuRow items; a phone lying down has
// them in as many columns as it takes to see all at once.
FocusScope {
    id: root

    default property alias rows: rows.data
    property bool open: false
    property bool wasOpened: false      // nobody needs its rows before that
    property real slid: open ? 1 : 0    // how far it is in
    readonly property Item focused: Window.activeFocusItem
    signal closed

    anchors.fill: parent
    visible: open || slid > 0
    focus: open
    Keys.onEscapePressed: closed()
    Keys.onBackPressed: closed()
    Behavior on slid { NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic } }

    onOpenChanged: {
        if (!open)
            return
        wasOpened = true
        forceActiveFocus(Qt.PopupFocusReason)
    }

    // Whoever has the keyboard comes into view, and a group with the lines below it.
    onFocusedChanged: if (focused?.parent === rows) reveal(focused)
    function reveal(row) {
        rows.forceLayout()
        const all = Array.from(rows.children)
        let last = row
        for (let i = all.indexOf(row) + 1; all[i]?.sub && all[i].visible; ++i)
            last = all[i]
        scroll.contentY = Math.max(0, Math.min(row.y, Math.max(scroll.contentY, last.y + last.height - scroll.height)))
    }

    TabFence { enabled: root.open }
    Veil { enabled: root.open; opacity: root.open ? 1 : 0; onTapped: root.closed() }
    Rectangle {
        id: sheet
        width: Math.min(Theme.px(480 * rows.columns) + Theme.safeLeft, root.width - Theme.touch)
        height: parent.height
        x: (root.slid - 1) * width
        color: Theme.card

        Flickable {
            id: scroll
            anchors { fill: parent; leftMargin: Theme.safeLeft }
            contentHeight: rows.height
            boundsBehavior: Flickable.StopAtBounds
            clip: true
            Flow {
                id: rows
                readonly property int line: Theme.touchPx(44)
                readonly property int fitting: Math.max(1, Math.floor(sheet.height / line))
                readonly property int columns: Theme.snug ? Math.max(1, Math.min(3, Math.ceil(shown / fitting))) : 1
                readonly property int shown: Array.from(children).filter(row => row.visible && row.height > 0).length
                width: sheet.width * (Theme.snug ? 2 / columns : 1)     // of which a row takes half on a phone
                height: Math.max(Math.ceil(shown / columns), columns > 1 ? fitting : 0) * line
                flow: Flow.TopToBottom
            }
        }
    }
}
