pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Live
import Goalward.Screens
import Goalward.Widgets
import "figures.js" as Figures

// Seven figures of both sides.
Item {
    id: root

    required property MatchDayTabViewModel viewModel

    MatchInks { id: colours; home: root.viewModel.board.home; away: root.viewModel.board.away }
    Column {
        id: rows
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        spacing: Theme.px(Theme.snug ? 4 : 8)
        Repeater {
            model: ["possession", "shots", "on-target", "corners", "passes", "tackles", "saves"]
            DuelStrip {
                required property string modelData
                readonly property var figures: Figures.both(root.viewModel.board.figures, modelData)
                width: rows.width
                height: (rows.height + rows.spacing) / 7 - rows.spacing
                text: Texts.of(modelData)
                home: figures[0]
                away: figures[1]
                symbol: modelData === "possession" ? "%" : ""
                inks: colours
            }
        }
    }
}
