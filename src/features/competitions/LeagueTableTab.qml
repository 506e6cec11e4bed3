pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// The league as it stands: the club's own place first, then the table around it.
Item {
    id: page

    required property LeagueScreen_LeagueTableViewModel viewModel
    readonly property bool empty: viewModel.standings.table.isEmpty
    readonly property var leaders: viewModel.leaders

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Cover {
            id: cover
            visible: !page.empty
            head: page.viewModel.clubName
            figure: page.viewModel.place
            foot: [
                Repeater {
                    model: Theme.snug || !page.leaders.hasLeaders ? [] : [
                        ["goals", page.leaders.goals],
                        ["assists", page.leaders.assists],
                        ["match-ratings", page.leaders.ratings]
                    ]
                    LeaderView {
                        required property var modelData
                        width: parent?.width ?? 0
                        implicitHeight: Theme.px(cover.height < Theme.px(510) ? 74 : 84)
                        objectName: "leader-" + modelData[0]
                        what: Texts.of(modelData[0])
                        viewModel: modelData[1][0]
                    }
                },
                Label {
                    visible: !Theme.snug && !page.leaders.hasLeaders && !page.viewModel.fetching.loading
                    width: parent.width
                    text: Texts.of("leaders-none-hint")
                    wrapMode: Text.Wrap
                    color: Theme.spotInk
                }
            ]
            // A phone has the leaders in their own tab alone, and the way to the other divisions here.
            ThornvaleButton {
                id: up
                visible: Theme.snug
                anchors { fill: parent; topMargin: Theme.px(10) }
                text: Texts.of("all-divisions")
                objectName: "pyramid"
                contentItem: Item {  // qmllint disable deferred-property-id
                    Pyramid {
                        anchors.fill: parent
                        count: page.viewModel.divisions
                        own: page.viewModel.division
                        climbed: Theme.second
                        ahead: Theme.spotDeep
                    }
                    Label {
                        text: up.text
                        width: parent.width * 0.5
                        font: Theme.strong
                        wrapMode: Text.Wrap
                        color: Theme.spotInk
                    }
                }
                onClicked: page.viewModel.openPyramid()
            }
        }
        // On a phone its titles stand beside the tabs, which leaves room for one more row.
        StandingsTable {
            visible: !page.empty
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                topMargin: Theme.snug ? -Theme.px(32) - Theme.gap : 0
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            objectName: "standings"
            table: page.viewModel.standings.table
            own: page.viewModel.standings.own
        }
        Missing {
            anchors.fill: parent
            visible: page.empty && !area.visible
            icon: "table"
            empty: Texts.of("table-none")
            hint: Texts.of("table-none-hint")
        }
        FetchedArea {
            id: area
            anchors.fill: parent
            fetching: page.viewModel.fetching
            empty: page.empty
            rows: 8
            text: Texts.of("table-not-fetched")
        }
    }
}
