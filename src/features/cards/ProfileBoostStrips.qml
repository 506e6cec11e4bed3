pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Widgets

// How a player is, one strip below the other, as high as there is room.
Column {
    id: root

    required property ProfileBoosts viewModel

    Repeater {
        model: root.viewModel.strips
        StatusStrip {
            required property ProfileBoostComponent modelData
            required property int index
            objectName: "strip-" + index
            width: root.width
            height: root.height / 4
            name: modelData.name
            value: modelData.value
            share: modelData.share
            care: modelData.care
            action: modelData.action
            icon: modelData.icon
            last: index === 3
            onBoosted: modelData.boost()
        }
    }
}
