import QtQuick

// A short choice or fact. Filled black when checked.
ThornvaleButton {
    id: root

    readonly property color face: checked ? Theme.paper : enabled ? Theme.ink : Theme.inkSoft

    implicitHeight: Theme.touch
    horizontalPadding: Theme.px(14)

    background: Rectangle {
        color: root.checked ? Theme.ink : root.enabled ? Theme.card : "transparent"
        border { width: root.checked ? 0 : Theme.hair; color: Theme.inkFaint }
    }
    contentItem: Item {  // qmllint disable deferred-property-id
        implicitWidth: row.implicitWidth
        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.px(8)
            Icon {
                visible: name !== ""
                name: root.icon.name
                size: Theme.px(18)
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                visible: text !== ""
                text: root.text
                font: Theme.strong
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
