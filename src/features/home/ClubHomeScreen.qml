pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Home
import Goalward.Screens
import Goalward.Widgets

// The club at a glance: its eleven as the centre spread, and the way to everything it runs.
Page {
    id: page

    required property ClubHomeScreenViewModel viewModel
    readonly property Formation formation: viewModel.formation

    title: formation.club.name ?? ""

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        FormationView {
            id: eleven
            width: Math.round(parent.width * 0.62)
            height: parent.height
            viewModel: page.formation
            ThornvaleButton {
                anchors.fill: parent
                text: Texts.of("tactics")
                objectName: "tactics"
                onClicked: page.viewModel.openTactics()
            }
        }
        Column {
            id: side
            anchors { left: eleven.right; leftMargin: Theme.px(28); right: parent.right }
            SectionHead {
                text: Texts.of("line-up-in", {formation: page.formation.formationName})
                more: Texts.of("number-of-players", {number: page.viewModel.playerCount})
                onMoreTapped: page.viewModel.openSquad()
            }
            Item {
                width: parent.width
                height: Theme.px(Theme.snug ? 92 : 104)
                Label {
                    id: average
                    text: page.formation.clubRating
                    font: Theme.poster
                    color: Theme.spotText
                    anchors.verticalCenter: parent.verticalCenter
                    objectName: "club-rating"
                }
                Column {
                    anchors {
                        left: average.right
                        leftMargin: Theme.px(24)
                        right: parent.right
                        verticalCenter: parent.verticalCenter
                    }
                    Repeater {
                        model: [
                            ["defence", page.viewModel.defence],
                            ["midfield", page.viewModel.midfield],
                            ["attack", page.viewModel.attack]
                        ]
                        AttributeRow {
                            required property var modelData
                            width: parent.width
                            name: Texts.of(modelData[0])
                            value: modelData[1]
                            objectName: modelData[0]
                        }
                    }
                }
            }
        }
        // What the club wears; opens its profile, where it is changed.
        Card {
            id: colours
            readonly property real size: Math.min(height * 0.74, width * 0.27)
            anchors {
                left: side.left
                right: side.right
                top: side.bottom
                topMargin: Theme.px(8)
                bottom: rooms.top
                bottomMargin: Theme.px(8)
            }
            live: true
            text: Texts.of("screen-name-club-profile")
            objectName: "profile"
            onClicked: page.viewModel.openProfile()
            Row {
                anchors.centerIn: parent
                spacing: parent.width * 0.05
                ClubBadge { size: colours.size; edge: Theme.ink; club: page.formation.club }
                ClubShirt { size: colours.size; club: page.formation.club }
                ClubShirt { size: colours.size; club: page.formation.keeperKit }
            }
        }
        Grid {
            id: rooms
            anchors { left: side.left; right: side.right; bottom: parent.bottom }
            columns: Theme.snug ? 2 : 1
            columnSpacing: Theme.gap
            Repeater {
                model: page.viewModel.rooms
                NoteRow {
                    required property ClubRoom modelData
                    required property int index
                    width: (rooms.width + rooms.columnSpacing) / rooms.columns - rooms.columnSpacing
                    icon.name: modelData.icon
                    text: modelData.name
                    source: modelData.fact
                    last: index >= page.viewModel.rooms.length - rooms.columns
                    objectName: modelData.icon
                    onClicked: page.viewModel.open(modelData)
                }
            }
        }
    }
}
