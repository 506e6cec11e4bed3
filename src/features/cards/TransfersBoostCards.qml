pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Widgets

// The ways to end or go on with one's own player.
Row {
    id: root

    required property TransfersBoosts viewModel

    spacing: Theme.px(16)
    Repeater {
        model: root.viewModel.ways
        DealCard {
            required property TransfersBoostComponent modelData
            required property int index
            objectName: modelData.icon
            width: (root.width - 2 * root.spacing) / 3
            height: root.height
            tone: index ? "plain" : "spot"
            icon: modelData.icon
            name: modelData.name
            figure: modelData.cost
            unit: modelData.unit
            about: modelData.description
            action: modelData.action
            open: modelData.interactable
            busy: root.viewModel.busy
            onChosen: modelData.click()
        }
    }
}
