pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Live
import Goalward.Screens
import Goalward.Widgets

// Seven figures of both sides.
Item {
    id: root

    required property MatchDayTabViewModel viewModel
    readonly property var figures: viewModel.board.figures

    MatchInks { id: colours; home: root.viewModel.board.home; away: root.viewModel.board.away }
    Column {
        id: rows
        anchors {
            fill: parent
            leftMargin: Theme.margin
            rightMargin: Theme.margin
            topMargin: Theme.gap
            bottomMargin: Theme.gap
        }
        spacing: Theme.px(Theme.snug ? 4 : 8)
        Repeater {
            // Where each figure stands among the team's.
            model: [["possession", 3, "%"], ["shots", 1, ""], ["on-target", 2, ""], ["corners", 8, ""],
                ["passes", 4, ""], ["tackles", 9, ""], ["saves", 10, ""]]
            DuelStrip {
                required property var modelData
                width: rows.width
                height: (rows.height + rows.spacing) / 7 - rows.spacing
                text: Texts.of(modelData[0]); symbol: modelData[2]; inks: colours
                home: root.figures[0][modelData[1]]; away: root.figures[1][modelData[1]]
            }
        }
    }
}
