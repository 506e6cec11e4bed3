import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A table's cell with a player at a fixed price, and the button that buys him. Its content: as for PriceCell, owned,
// busy and buy.
BaseCellComponent {
    id: root

    readonly property var lot: content      // null when he has just left
    readonly property bool owned: lot?.owned ?? false

    Price {
        visible: !root.owned
        anchors { right: button.left; rightMargin: Theme.px(16); verticalCenter: parent.verticalCenter }
        cash: root.lot?.cash ?? ""
        gold: root.lot?.gold ?? ""
        saving: root.lot?.saving ?? ""
    }
    MouseArea { anchors.fill: button; enabled: button.busy }    // a further tap isn't for the row
    ActionButton {
        id: button
        property var pressedLot     // rows may move under the finger; Enter goes through at once
        objectName: "buy-" + root.rowID
        visible: !root.owned
        anchors.right: parent.right
        width: Theme.px(124)
        height: parent.height - Theme.hair
        horizontalPadding: Theme.px(8)
        kind: "quiet"
        text: Texts.of("transfers-transfersscreen-buy-now")
        busy: root.lot?.busy ?? false
        onPressed: pressedLot = root.lot
        onClicked: {
            const lot = pressedLot ?? root.lot
            pressedLot = null
            if (lot === root.lot) lot.buy()
        }
    }
    Amount {
        visible: root.owned
        anchors { right: parent.right; rightMargin: Theme.px(20); verticalCenter: parent.verticalCenter }
        icon: "check"
        text: Texts.of("purchased")
        color: Theme.spotText
    }
}
