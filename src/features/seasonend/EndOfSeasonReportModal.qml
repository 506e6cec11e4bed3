pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.SeasonEnd
import Goalward.Widgets

// The club's season on one page: its best man on the cover, beside him how far it came in every competition.
CoverSheet {
    id: page

    required property EndOfSeasonReportModalViewModel viewModel

    veiled: false
    title: Texts.of("end-of-season-review")
    onClosed: viewModel.close()
    cover: PlayerPoster {
        anchors.fill: parent
        visible: page.viewModel.bestName !== ""
        text: page.viewModel.bestName
        about: Texts.of("season-highest-rated")
        picture.player: page.viewModel.best
        objectName: "best-player"
    }

    Rectangle { id: rail; width: parent.width; height: Theme.px(4); color: Theme.ink }
    Row {
        id: flags
        anchors { top: rail.bottom; bottom: foot.top; bottomMargin: Theme.px(Theme.snug ? 8 : 20) }
        width: parent.width
        spacing: Theme.gap
        component Flag: Pennant {
            width: (flags.width + flags.spacing) / 3 - flags.spacing
            height: flags.height
            enabled: false
        }
        Flag { objectName: "league"; what: Texts.of("league"); text: page.viewModel.league; icon.name: "table" }
        Flag {
            objectName: "domestic-cup"
            what: Texts.of("domestic-cup")
            text: page.viewModel.domesticCup
            icon.name: "trophy"
        }
        Flag {
            objectName: "champions-cup"
            what: Texts.of("champions-cup")
            text: page.viewModel.championsCup
            icon.name: "star"
            out: !page.viewModel.inChampionsCup
        }
    }
    Item {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.px(Theme.snug ? 64 : 84)
        ClubBadge { id: badge; size: parent.height; club: page.viewModel.club }
        Label {
            anchors {
                left: badge.right
                leftMargin: Theme.px(18)
                right: wins.left
                rightMargin: Theme.gap
                verticalCenter: parent.verticalCenter
            }
            text: page.viewModel.club.name ?? ""
            font: Theme.title
        }
        Row {
            id: wins
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            spacing: Theme.px(10)
            Label {
                id: figure
                text: page.viewModel.wins
                font: Theme.poster
                color: Theme.spotText
                objectName: "season-wins"
            }
            Label { anchors.baseline: figure.baseline; text: Texts.of("season-wins"); font: Theme.lead }
        }
    }
}
