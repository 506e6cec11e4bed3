import QtQuick

// A short modal: a heading under the heavy rule, a few words, and what the player can do about it. The game darkens what
// lies below, and closes it by a tap beside it or by the back key.
Item {
    id: root

    default property alias content: body.data
    property string title
    property string text
    property real widest: Theme.px(560)

    Accessible.role: Accessible.Dialog
    Accessible.name: title

    Rectangle {
        anchors.centerIn: parent
        width: Math.min(root.width - 2 * Theme.margin, root.widest)
        height: Math.min(root.height - 2 * Theme.gap, body.y + body.height + Theme.px(28))
        color: Theme.card
        clip: true

        MouseArea { anchors.fill: parent }
        Rectangle { width: parent.width; height: Theme.px(4); color: Theme.ink }
        Column {
            id: body
            x: Theme.px(28)
            y: Theme.px(28)
            width: parent.width - 2 * x
            spacing: Theme.px(18)

            Label { width: parent.width; visible: text !== ""; text: root.title; font: Theme.heading; wrapMode: Text.Wrap; maximumLineCount: 2; objectName: "modalTitle"; Accessible.role: Accessible.Heading }
            Label { width: parent.width; visible: text !== ""; text: root.text; wrapMode: Text.Wrap; maximumLineCount: 8; objectName: "modalText" }
        }
    }
}
