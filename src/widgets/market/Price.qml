import QtQuick
import Goalward.Widgets

// What a player costs: cash, and below or beside it the gold, and how far a bargain is under his value.
Grid {
    id: root

    property string cash
    property string gold
    property string saving          // "38%"
    property real room: Infinity    // for the cash, which shrinks to it
    property color face: Theme.ink
    readonly property color soft: Theme.mix(face, Theme.paper, 0.3)

    columns: 1
    columnSpacing: Theme.px(8)
    rowSpacing: -Theme.px(2)
    horizontalItemAlignment: Grid.AlignRight
    verticalItemAlignment: Grid.AlignVCenter

    Label {
        visible: text !== ""
        width: Math.min(Math.ceil(implicitWidth), root.room)
        horizontalAlignment: Text.AlignRight
        text: root.cash
        font: Theme.figure
        color: root.face
    }
    Row {
        visible: root.gold + root.saving !== ""
        spacing: Theme.px(8)
        Label { visible: root.saving !== ""; text: "−" + root.saving; font: Theme.smallStrong; color: Theme.spotText }
        Amount {
            visible: text !== ""
            spacing: Theme.px(4)
            icon: "credits"
            text: root.gold
            font: Theme.smallStrong
            color: root.soft
        }
    }
}
