import QtQuick
import Goalward.Widgets

// A table's cell with a player at a fixed price, and the button that buys him. Its content: as for PriceCell, owned, busy.
BaseCellComponent {
    id: root

    readonly property var lot: content ?? {}
    readonly property bool owned: lot.owned ?? false
    signal bought

    Price { visible: !root.owned; anchors { right: button.left; rightMargin: Theme.px(16); verticalCenter: parent.verticalCenter } cash: root.lot.cash ?? ""; gold: root.lot.gold ?? ""; saving: root.lot.saving ?? "" }
    ActionButton { id: button; visible: !root.owned; anchors.right: parent.right; width: Theme.px(124); height: parent.height - Theme.hair; horizontalPadding: Theme.px(8); kind: "quiet"; text: "Buy"; busy: root.lot.busy ?? false; onClicked: root.bought() }
    Amount { visible: root.owned; anchors { right: parent.right; rightMargin: Theme.px(20); verticalCenter: parent.verticalCenter } icon: "check"; text: "Purchased"; color: Theme.spotText }
}
