pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Competitions
import Goalward.Fixtures
import Goalward.Screens
import Goalward.Widgets

// Where the club plays: its competitions hang from the top as pennants. Below them lies what it plays next.
Page {
    id: page

    required property CompetitionOverviewScreenViewModel viewModel
    readonly property real column: (flags.width + flags.spacing) / 4 - flags.spacing

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Row {
            id: flags
            y: -Theme.gap                       // right below the bar
            width: parent.width
            height: parent.height * (Theme.snug ? 0.5 : 0.55)
            spacing: Theme.gap

            component Flag: Pennant { width: page.column; height: flags.height }
            Flag {
                objectName: "league"
                what: Texts.of("league")
                text: page.viewModel.league
                fact: page.viewModel.played
                icon.name: "table"
                onClicked: page.viewModel.openLeague()
            }
            Flag {
                objectName: "domestic-cup"
                what: Texts.of("domestic-cup")
                text: page.viewModel.domesticCup
                icon.name: "trophy"
                out: !page.viewModel.inDomesticCup
                onClicked: page.viewModel.openDomesticCup()
            }
            Flag {
                objectName: "champions-cup"
                what: Texts.of("champions-cup")
                text: page.viewModel.championsCup
                icon.name: "star"
                out: !page.viewModel.inChampionsCup
                onClicked: page.viewModel.openChampionsCup()
            }
            ThornvaleButton {
                id: pyramid
                objectName: "pyramid"
                width: page.column
                height: flags.height
                text: Texts.of("all-divisions")
                contentItem: Item {  // qmllint disable deferred-property-id
                    Pyramid {
                        anchors { fill: parent; topMargin: Theme.px(Theme.snug ? 50 : 80) }
                        count: page.viewModel.divisions
                        own: page.viewModel.division
                        club: page.viewModel.club
                    }
                    Label { id: what; y: Theme.px(Theme.snug ? 10 : 18); text: pyramid.text; font: Theme.lead }
                    Label {
                        anchors.top: what.bottom
                        text: Texts.of("division-of",
                            {number: page.viewModel.division, count: page.viewModel.divisions})
                        font: Theme.title
                    }
                }
                onClicked: page.viewModel.openPyramid()
            }
        }
        FixturePreviewHomeNextView {
            id: next
            anchors { top: flags.bottom; topMargin: Theme.gap; bottom: parent.bottom }
            width: 2 * page.column + Theme.gap
            fixture: page.viewModel.next
            onPrepared: page.viewModel.openMatch(page.viewModel.nextId)
            // all of it opens the match
            ThornvaleButton {
                z: -1
                anchors.fill: parent
                objectName: "next-match"
                enabled: page.viewModel.nextId > 0
                text: page.viewModel.next.opponent.name
                onClicked: next.prepared()
            }
        }
        Column {
            anchors { left: next.right; leftMargin: Theme.gap; right: parent.right; top: next.top }
            SectionHead {
                text: Texts.of("after-that")
                more: Texts.of("all-fixtures")
                objectName: "all-fixtures"
                onMoreTapped: page.viewModel.openFixtures()
            }
            Label {
                visible: page.viewModel.later.length === 0
                topPadding: Theme.px(14)
                width: parent.width
                text: Texts.of("no-later-fixtures")
                wrapMode: Text.Wrap
                color: Theme.inkSoft
            }
            Repeater {
                model: page.viewModel.later
                FixtureRow {
                    required property ComingFixture modelData
                    required property int index
                    width: parent.width
                    objectName: "later-" + index
                    club: modelData.club
                    competition: modelData.competition
                    venue: modelData.date
                    rating: modelData.rating
                    last: modelData.last
                    score { phase: modelData.phase; text: modelData.text }
                    onClicked: page.viewModel.openMatch(modelData.fixtureId)
                }
            }
        }
    }
}
