pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// How a division is played. Its table lies on the cover, still empty but for the favourites: who goes up and who goes
// down can be counted there.
CoverSheet {
    id: sheet

    required property LeagueInfoModalViewModel viewModel
    readonly property var rules: [
        [viewModel.pointsForWin, "points-for-win"],
        [viewModel.pointsForDraw, "points-for-draw"],
        [viewModel.clubs, "league-clubs"],
        [viewModel.matches, "league-matches"],
        [viewModel.promoted, "clubs-going-up"],
        [viewModel.relegated, "clubs-going-down"]
    ]

    head: Texts.of("favourites")
    title: viewModel.title
    note: Texts.of("rules")
    onClosed: viewModel.close()
    cover: Column {
        id: table
        anchors { fill: parent; topMargin: Theme.px(Theme.snug ? 62 : 84) }
        Repeater {
            model: sheet.viewModel.clubs
            Rectangle {
                id: row
                required property int index
                readonly property var club: sheet.viewModel.favourites[index]
                readonly property bool rises: index < sheet.viewModel.promoted
                readonly property bool falls: index >= sheet.viewModel.clubs - sheet.viewModel.relegated
                readonly property color face: rises ? Theme.secondInk : Theme.spotInk
                width: table.width
                height: table.height / sheet.viewModel.clubs
                color: rises ? Theme.second : falls ? Theme.ink : "transparent"
                Label {
                    x: Theme.px(28)
                    anchors.verticalCenter: parent.verticalCenter
                    text: row.index + 1
                    font: Theme.smallStrong
                    color: row.face
                }
                ClubBadge {
                    visible: !!row.club
                    x: Theme.px(60)
                    anchors.verticalCenter: parent.verticalCenter
                    size: row.height * 0.8
                    club: row.club
                }
                Label {
                    anchors {
                        left: parent.left
                        leftMargin: Theme.px(100)
                        right: parent.right
                        rightMargin: Theme.px(14)
                        verticalCenter: parent.verticalCenter
                    }
                    text: row.club?.name ?? ""
                    font: Theme.strong
                    color: row.face
                }
                Hairline { anchors.bottom: parent.bottom; color: Theme.spotDeep }
            }
        }
    }

    Grid {
        id: rules
        anchors.fill: parent
        columns: 2
        columnSpacing: Theme.px(28)
        Repeater {
            model: sheet.rules
            SeasonBox {
                required property var modelData
                width: (rules.width - rules.columnSpacing) / 2
                height: rules.height / 3
                size: Theme.snug ? 84 : 124
                face: Theme.spotText
                amount: modelData[0]
                title: Texts.of(modelData[1])
                objectName: modelData[1]
            }
        }
    }
}
