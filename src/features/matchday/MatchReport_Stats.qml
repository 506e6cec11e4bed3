pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// The match in figures: who had the ball, and what he did with it.
Item {
    id: root

    required property MatchReport_StatsTabViewModel viewModel
    readonly property var stats: viewModel.stats
    readonly property var possession: stats.possession ?? [0, 0]
    readonly property var groups: [
        { title: Texts.of("match-going-forward"), rows: ["shots", "on-target", "corners"] },
        { title: Texts.of("match-on-the-ball"), rows: ["passes", "tackles", "saves"] }
    ]

    MatchInks { id: colours; home: root.viewModel.home; away: root.viewModel.away }
    DuelStrip {
        id: ball
        width: parent.width
        height: Theme.px(Theme.snug ? 72 : 120)
        ground: Theme.card
        text: Texts.of("match-possession")
        home: Math.round(root.possession[0])
        away: Math.round(root.possession[1])
        symbol: "%"
        inks: colours
    }
    Row {
        id: columns
        anchors { top: ball.bottom; topMargin: Theme.px(Theme.snug ? 14 : 24); bottom: parent.bottom }
        width: parent.width
        spacing: Theme.px(40)
        Repeater {
            model: root.groups
            Column {
                id: group
                required property var modelData
                width: (columns.width - columns.spacing) / 2
                spacing: Theme.px(Theme.snug ? 8 : 22)
                SectionHead { text: group.modelData.title }
                Repeater {
                    model: group.modelData.rows
                    StatProgressBar {
                        required property string modelData
                        readonly property var figures: root.stats[modelData] ?? [0, 0]
                        objectName: modelData
                        width: group.width
                        label: Texts.of("match-" + modelData)
                        valueLeft: figures[0]
                        valueRight: figures[1]
                        leftColor: colours.grounds[0]
                        rightColor: colours.grounds[1]
                    }
                }
            }
        }
    }
}
