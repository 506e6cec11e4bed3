pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Screens
import Goalward.Widgets

// What the club did in a competition: results in one row, the rest in the other.
Column {
    id: root

    required property EndOfSeasonCupStatsViewModel viewModel

    spacing: Theme.px(Theme.snug ? 8 : 20)

    component Line: Row {
        id: line
        property var boxes: []
        width: root.width
        spacing: Theme.gap
        Repeater {
            model: line.boxes
            SeasonBox {
                required property var modelData
                width: (line.width - (line.boxes.length - 1) * line.spacing) / line.boxes.length
                title: Texts.of(modelData[0])
                amount: modelData[1]
                card: modelData[2] ?? ""
            }
        }
    }
    Line { boxes: [["cup-wins", root.viewModel.wins], ["cup-draws", root.viewModel.draws], ["cup-losses", root.viewModel.losses], ["cup-win-percentage", root.viewModel.winPercentage], ["cup-final-place", root.viewModel.finalPlace]] }
    Line { boxes: [["goals", root.viewModel.goals], ["clean-sheets", root.viewModel.cleanSheets], ["yellow-cards", root.viewModel.yellowCards, "yellow"], ["red-cards", root.viewModel.redCards, "red"]] }
}
