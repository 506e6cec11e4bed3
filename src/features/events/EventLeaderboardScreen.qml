pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Events
import Goalward.Screens
import Goalward.Widgets

// One event: on the cover the club's place, what it pays and the next match; beside it all places.
Page {
    id: page

    required property EventLeaderboardScreenViewModel viewModel
    readonly property bool empty: viewModel.table.isEmpty || viewModel.missing

    title: viewModel.title
    note: viewModel.note

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Cover {
            id: cover
            visible: !page.empty
            head: page.viewModel.points
            figure: page.viewModel.place
            icon: "trophy"
            foot: [
                Label {
                    visible: !Theme.snug
                    width: parent.width
                    text: page.viewModel.about
                    wrapMode: Text.Wrap
                    color: Theme.spotInk
                },
                DeadlineBox {
                    timer: page.viewModel.deadline
                    remaining: page.viewModel.remaining
                    face: Theme.spotInk
                },
                ActionButton {
                    width: parent.width
                    kind: "second"
                    text: page.viewModel.action
                    icon.name: page.viewModel.actionIcon
                    enabled: page.viewModel.canAct
                    busy: page.viewModel.busy
                    objectName: "act"
                    onClicked: page.viewModel.act()
                }
            ]
            Column {
                topPadding: Theme.px(8)
                spacing: Theme.px(4)
                Repeater {
                    model: page.viewModel.pays
                    Amount {
                        required property var modelData
                        icon: modelData[0]
                        text: modelData[1]
                        font: Theme.snug ? Theme.figure : Theme.heading
                        color: Theme.spotInk
                    }
                }
            }
        }
        DataTable {
            visible: !page.empty
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            objectName: "places"
            table: page.viewModel.table
            rowStyleOverrides: TableRowStylesOverride {
                index: page.viewModel.own
                style: TableRowStyles { color: Theme.spot; textColor: Theme.spotInk }
            }

            TableColumnStyles {
                width: 64
                positionType: TableColumnStyles.Absolute
                importance: 3
                content: PlaceCell {}
            }
            TableColumnStyles {
                width: 54
                positionType: TableColumnStyles.Absolute
                importance: 3
                content: BadgeCell {}
            }
            TableColumnStyles { width: 200; least: 100; horizontalAlignment: Text.AlignLeft }
            TableColumnStyles {
                width: 70
                least: 54
                positionType: TableColumnStyles.Absolute
                importance: 3
                horizontalAlignment: Text.AlignRight
                content: FigureCell {}
            }
            TableColumnStyles {
                width: 24 + 104 * page.viewModel.kinds
                least: 24 + 92 * page.viewModel.kinds
                positionType: TableColumnStyles.Absolute
                importance: 2
                horizontalAlignment: Text.AlignRight
                content: RewardsCell {}
            }
        }
        Missing {
            anchors.fill: parent
            visible: page.empty && !area.visible
            icon: "ticket"
            empty: Texts.of("events-none")
            hint: Texts.of("events-none-hint")
        }
        FetchedArea {
            id: area
            anchors.fill: parent
            fetching: page.viewModel.fetching
            empty: page.empty && !page.viewModel.missing
            text: Texts.of("events-not-fetched")
        }
    }
}
