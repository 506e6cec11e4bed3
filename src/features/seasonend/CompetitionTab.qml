pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.SeasonEnd
import Goalward.Widgets

// The club's season in one competition: its final place as large as it gets, and the figures behind it.
Item {
    id: tab

    required property EndOfSeasonCompetitionViewModel viewModel
    readonly property EndOfSeasonCupStatsViewModel stats: viewModel.stats
    readonly property EndofSeasonTournamentFixture last: viewModel.lastMatch
    readonly property var figures: [
        [stats.winPercentage, "cup-win-percentage"],
        [stats.goals, "goals"],
        [stats.cleanSheets, "clean-sheets"],
        [stats.yellowCards, "yellow-cards", "yellow"],
        [stats.redCards, "red-cards", "red"]
    ]

    Missing {
        anchors.fill: parent
        plain: true
        icon: "trophy"
        empty: tab.viewModel.missing ? Texts.of("season-no-figures") : ""
        hint: Texts.of("season-no-figures-hint")
        action: Texts.of("fetch-again")
        onTapped: tab.viewModel.fetchAgain()
    }
    Item {
        visible: !tab.viewModel.missing
        anchors.fill: parent
        RecordBand {
            id: band
            width: parent.width
            height: Theme.px(Theme.snug ? 64 : 96)
            won: Number(tab.stats.wins)
            drawn: Number(tab.stats.draws)
            lost: Number(tab.stats.losses)
        }
        SeasonBox {
            id: place
            objectName: "final-place"
            anchors { top: band.bottom; topMargin: Theme.gap }
            width: Theme.px(Theme.snug ? 220 : 280)
            wraps: amount.length > 5
            size: wraps ? (Theme.snug ? 66 : 92) : (Theme.snug ? 140 : 190)
            face: Theme.spotText
            amount: tab.viewModel.place
            title: Texts.of("cup-final-place")
        }
        Flow {
            id: grid
            anchors {
                left: place.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: place.top
                bottom: match.visible ? match.top : parent.bottom
            }
            spacing: Theme.px(Theme.snug ? 8 : 14)
            Repeater {
                model: tab.figures
                SeasonBox {
                    required property var modelData
                    required property int index
                    width: index ? (grid.width - grid.spacing) / 2 : grid.width
                    height: Math.floor((grid.height - 2 * grid.spacing) / 3)
                    amount: modelData[0]
                    title: Texts.of(modelData[1])
                    card: modelData[2] ?? ""
                }
            }
        }
        // A cup ends with the match that put the club out, or with the final.
        MatchRow {
            id: match
            visible: tab.last.score !== ""
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            objectName: "last-match"
            hour: Texts.of("season-last-match")
            home: tab.last.home
            away: tab.last.away
            winner: tab.last.winner
            shootOut: tab.last.shootOut
            last: true
            score { phase: "over"; text: tab.last.score }
            onClicked: tab.last.open()
        }
    }
}
