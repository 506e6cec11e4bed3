pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.SeasonEnd
import Goalward.Widgets

// The club's best player as his card, and who stood out for what.
Item {
    id: tab

    required property EndOfSeason_PlayersViewModel viewModel

    PlayerCardView {
        id: card
        visible: tab.viewModel.bestId > 0
        x: -edge
        y: -edge
        size: Theme.snug ? "small" : "full"
        viewModel: tab.viewModel.best
        objectName: "best-player"
        onClicked: tab.viewModel.openPlayer(tab.viewModel.bestId)
    }
    Column {
        id: list
        anchors {
            left: card.right
            leftMargin: Theme.px(28)
            right: parent.right
            top: parent.top
            bottom: parent.bottom
        }
        spacing: Theme.px(8)
        Repeater {
            model: tab.viewModel.awards
            LeaderStrip {
                required property var modelData
                required property int index
                width: list.width
                height: (list.height + list.spacing) / Math.max(5, tab.viewModel.awards.length) - list.spacing
                objectName: "award-" + index
                what: modelData.what
                name: modelData.name
                amount: modelData.amount
                portrait.face: modelData.face
                onClicked: tab.viewModel.openPlayer(modelData.id)
            }
        }
    }
}
