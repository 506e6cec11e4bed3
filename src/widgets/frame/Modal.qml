import QtQuick
import Goalward.Widgets

// A sheet laid over the page, with its content inside. A tap beside it, Escape and the phone's back key ask to close
// it.
FocusScope {
    id: root

    default property alias content: sheet.data
    property alias sheet: sheet
    property bool veiled: true      // false for a modal of the navigator, below which the game lays one itself
    signal closed

    anchors.fill: parent
    focus: true
    Keys.onEscapePressed: closed()
    Keys.onBackPressed: closed()
    Accessible.role: Accessible.Dialog

    TabFence {}
    Veil { visible: root.veiled; onTapped: root.closed() }
    Rectangle {
        id: sheet
        anchors.centerIn: parent
        width: Math.min(root.width - 2 * Math.max(Theme.margin, Theme.safeLeft, Theme.safeRight), Theme.px(1128))
        height: Math.min(root.height - Theme.px(Theme.snug ? 28 : 56), Theme.px(640))
        color: Theme.card
        MouseArea { anchors.fill: parent }
    }
}
