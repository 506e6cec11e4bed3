import QtQuick

// A button with its price: what it does at the left, what it costs on a darker ground at the right.
ThornvaleButton {
    id: root

    property string specialText
    readonly property color ground: enabled ? Theme.spot : Theme.rule
    readonly property color face: enabled ? Theme.spotInk : Theme.inkSoft

    implicitHeight: Theme.touch
    Accessible.name: text + ", " + specialText

    background: Rectangle { color: root.ground }
    contentItem: Item {  // qmllint disable deferred-property-id
        implicitWidth: label.implicitWidth + price.width + Theme.px(36)
        Label {
            id: label
            x: Theme.px(18)
            width: price.x - 2 * x
            height: parent.height
            verticalAlignment: Text.AlignVCenter
            horizontalAlignment: Text.AlignHCenter
            text: root.text
            font: Theme.strong
            color: root.face
        }
        Rectangle {
            id: price
            anchors.right: parent.right
            width: cost.width + Theme.px(24)
            height: parent.height
            color: root.enabled ? Theme.spotDeep : Theme.rule
            Row {
                id: cost
                anchors.centerIn: parent
                spacing: Theme.px(6)
                Icon { visible: name !== ""; name: root.icon.name; size: Theme.px(18); color: root.face; anchors.verticalCenter: parent.verticalCenter }
                Label { text: root.specialText; font: Theme.figure; color: root.face; anchors.verticalCenter: parent.verticalCenter }
            }
        }
    }
}
