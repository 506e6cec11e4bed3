pragma ComponentBehavior: Bound
import QtQuick
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Widgets

// The club's records: its trophies on their shelves, and the figures that a fan knows by heart.
Item {
    id: page

    required property ClubProfile_HistoryTabViewModel viewModel
    readonly property string unknown: Texts.of("competitions-not-applicable")
    readonly property var titles: [
        ["league-titles", viewModel.leagueTitles],
        ["domestic-cups", viewModel.domesticCups],
        ["champions-cups", viewModel.championsCups]
    ]
    readonly property var records: [
        ["goals", [
            ["goals-scored", viewModel.goalsScored], ["goals-conceded", viewModel.goalsConceded],
            ["biggest-win", viewModel.biggestWin], ["biggest-loss", viewModel.biggestLoss]
        ]],
        ["streaks", [
            ["matches-won", viewModel.longestWinningStreak], ["matches-unbeaten", unknown],
            ["matches-lost", viewModel.longestLosingStreak]
        ]],
        ["attendance", [
            ["attendance-highest", viewModel.highestAttendance], ["attendance-average", viewModel.averageAttendance]
        ]],
        ["players", [["most-goals", unknown], ["most-assists", unknown]]]
    ]

    Rectangle {
        id: cabinet
        visible: page.viewModel.known
        width: Math.round(parent.width * 0.5)
        height: parent.height - Theme.gap
        color: Theme.spot
        Column {
            id: shelves
            anchors.fill: parent
            Repeater {
                model: page.titles
                Item {
                    id: shelf
                    required property var modelData
                    readonly property int won: Math.max(0, modelData[1])
                    readonly property real cup: Math.min(height * 0.62,
                        Math.max(height * 0.3, (width - Theme.px(230)) / Math.max(1, won) / 0.93))
                    width: shelves.width
                    height: shelves.height / page.titles.length
                    Column {
                        x: Theme.px(28)
                        anchors { bottom: parent.bottom; bottomMargin: Theme.px(16) }
                        Label {
                            text: shelf.modelData[1] < 0 ? page.unknown : shelf.won
                            font: Theme.poster
                            color: Theme.second
                            height: implicitHeight * 0.82
                            objectName: shelf.modelData[0]
                        }
                        Label { text: Texts.of(shelf.modelData[0]); font: Theme.lead; color: Theme.spotInk }
                    }
                    // A trophy for every title, as long as the shelf is wide; an empty shelf shows what is missing.
                    Row {
                        anchors {
                            right: parent.right
                            rightMargin: Theme.px(28)
                            bottom: board.top
                            bottomMargin: -shelf.cup * 0.09
                        }
                        layoutDirection: Qt.RightToLeft
                        spacing: -shelf.cup * 0.08
                        Repeater {
                            model: Math.max(1,
                                Math.min(shelf.won, Math.floor((shelf.width - Theme.px(228)) / (shelf.cup * 0.92))))
                            Icon { name: "trophy"; size: shelf.cup; color: shelf.won ? Theme.second : Theme.spotDeep }
                        }
                    }
                    Rectangle {
                        id: board
                        anchors.bottom: parent.bottom
                        width: parent.width
                        height: Theme.px(7)
                        color: Theme.spotDeep
                    }
                }
            }
        }
    }
    Grid {
        id: records
        visible: cabinet.visible
        anchors { left: cabinet.right; leftMargin: Theme.px(28); right: parent.right }
        columns: 2
        columnSpacing: Theme.gap
        rowSpacing: Theme.px(Theme.snug ? 6 : 28)
        Repeater {
            model: page.records
            Column {
                id: group
                required property var modelData
                width: (records.width - records.columnSpacing) / 2
                SectionHead { text: Texts.of(group.modelData[0]) }
                Repeater {
                    model: group.modelData[1]
                    Item {
                        required property var modelData
                        width: group.width
                        height: Theme.px(Theme.snug ? 38 : 58)
                        Label {
                            anchors { left: parent.left; right: figure.left; verticalCenter: parent.verticalCenter }
                            text: Texts.of(parent.modelData[0])
                        }
                        Label {
                            id: figure
                            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                            text: parent.modelData[1]
                            font: Theme.heading
                            objectName: parent.modelData[0]
                        }
                        Hairline { anchors.bottom: parent.bottom }
                    }
                }
            }
        }
    }
    FetchedArea {
        anchors { fill: parent; bottomMargin: Theme.gap }
        fetching: page.viewModel.fetching
        empty: !cabinet.visible
        text: Texts.of("history-not-fetched")
    }
}
