import QtQuick

// The contents page of the booklet: slides in from the left over a veil. Holds MenuRow items.
FocusScope {
    id: root

    default property alias rows: rows.data
    property bool open: false
    signal closed

    anchors.fill: parent
    visible: open || sheet.x > -sheet.width
    focus: open
    Keys.onEscapePressed: closed()
    Keys.onBackPressed: closed()

    Veil { opacity: root.open ? 1 : 0; onTapped: root.closed() }
    Rectangle {
        id: sheet
        width: Math.min(Theme.px(480), root.width - Theme.touch)
        height: parent.height
        x: root.open ? 0 : -width
        color: Theme.card
        Behavior on x { NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic } }

        Flickable {
            anchors.fill: parent
            contentHeight: rows.height
            boundsBehavior: Flickable.StopAtBounds
            clip: true
            Column { id: rows; width: parent.width }
        }
    }
}
