pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.SeasonEnd
import Goalward.Widgets

// All competitions together: results as one band, and every goal of the season as a ball; those that had been set up
// are printed darker.
Item {
    id: tab

    required property EndOfSeason_SummaryViewModel viewModel

    Missing {
        anchors.fill: parent
        plain: true
        failed: tab.viewModel.missing ? Texts.of("season-not-fetched") : ""
        onTapped: tab.viewModel.fetchAgain()
    }
    RecordBand {
        id: band
        visible: !tab.viewModel.missing
        width: parent.width
        height: Theme.px(Theme.snug ? 64 : 96)
        won: tab.viewModel.wins
        drawn: tab.viewModel.draws
        lost: tab.viewModel.losses
    }
    Column {
        id: sums
        visible: !tab.viewModel.missing
        anchors { top: band.bottom; topMargin: Theme.gap }
        width: Theme.px(150)
        spacing: Theme.px(8)
        SeasonBox {
            objectName: "season-goals"
            width: parent.width
            size: Theme.snug ? 76 : 124
            face: Theme.spotText
            amount: tab.viewModel.goals
            title: Texts.of("goals")
        }
        SeasonBox {
            objectName: "season-assists"
            width: parent.width
            size: Theme.snug ? 44 : 76
            amount: tab.viewModel.assists
            title: Texts.of("assists")
        }
    }
    Flow {
        id: balls
        // As many to a row as it takes for all to find room.
        readonly property int across: {
            let n = Math.max(1, Math.ceil(width / Theme.px(96)))
            while (n < 60 && n * Math.floor(height * n / width) < tab.viewModel.goals)
                ++n
            return n
        }
        readonly property real ball: Math.floor(10 * width / across) / 10
        anchors {
            left: sums.right
            leftMargin: Theme.px(28)
            right: parent.right
            top: sums.top
            bottom: prizes.visible ? prizes.top : parent.bottom
            bottomMargin: prizes.visible ? Theme.gap : 0
        }
        Repeater {
            model: tab.viewModel.goals
            Icon {
                required property int index
                name: "ball"
                width: balls.ball
                height: balls.ball
                size: balls.ball * 0.88
                color: index < tab.viewModel.assists ? Theme.spot : Theme.spotMid
            }
        }
    }
    Row {
        id: prizes
        // Each has room for its figure.
        readonly property int letters: tab.viewModel.prizes.reduce((sum, prize) => sum + 3 + prize[1].length, 0)
        readonly property real letter: (width - spacing * (tab.viewModel.prizes.length - 1)) / letters
        visible: tab.viewModel.prizes.length > 0
        anchors { left: balls.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.px(8)
        Repeater {
            model: tab.viewModel.prizes
            Ticket {
                required property var modelData
                width: prizes.letter * (3 + amount.length)
                height: Theme.px(56)
                icon: modelData[0]
                amount: modelData[1]
            }
        }
    }
}
