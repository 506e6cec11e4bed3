import QtQuick
import Goalward.Common
import Goalward.Widgets

// One pack as a row: how much it holds, and what it costs.
Item {
    id: root

    required property ModalProductItem item
    property bool main: false
    signal tapped

    visible: item.visible
    implicitHeight: Theme.px(84)

    Hairline {}
    Icon {
        id: stamp
        anchors.verticalCenter: parent.verticalCenter
        name: root.item.icon
        size: Theme.px(32)
        color: Theme.spotText
    }
    Label {
        anchors {
            left: stamp.right
            leftMargin: Theme.px(12)
            right: button.left
            verticalCenter: parent.verticalCenter
        }
        text: root.item.text
        font: Theme.title
    }
    ActionButton {
        id: button
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Theme.px(240)
        kind: root.main ? "spot" : "line"
        icon.name: root.item.priceIcon
        text: root.item.buttonText
        busy: root.item.busy
        objectName: "buy"
        onClicked: root.tapped()
    }
}
