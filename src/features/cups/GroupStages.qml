pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cups
import Goalward.Screens
import Goalward.Widgets

// The groups of the champions cup, one at a time: its letter, its table, and its matches by date.
Item {
    id: page

    required property ChampionsCup_GroupStagesViewModel viewModel
    readonly property int chosen: viewModel.chosen

    Item {
        id: body
        visible: page.viewModel.groups.length > 0
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Cover {
            id: cover
            head: Texts.of(page.chosen === page.viewModel.ownGroup ? "cup-your-group" : "cup-group")
            figure: page.viewModel.groups[page.chosen] ?? ""
            size: Theme.snug ? 150 : 290

            Grid {
                id: letters
                parent: cover
                anchors.bottom: parent.bottom
                width: parent.width
                columns: 4
                Repeater {
                    model: page.viewModel.groups
                    ThornvaleButton {
                        id: letter
                        required property string modelData
                        required property int index
                        objectName: "group-" + index
                        width: letters.width / 4
                        height: Theme.touchPx(60)
                        text: modelData
                        checked: index === page.chosen
                        background: Rectangle { color: letter.checked ? Theme.second : Theme.spotDeep }
                        contentItem: Item {  // qmllint disable deferred-property-id
                            Label {
                                anchors.centerIn: parent
                                text: letter.text
                                font: Theme.heading
                                color: letter.checked ? Theme.secondInk : Theme.spotInk
                            }
                            Rectangle {
                                visible: letter.index === page.viewModel.ownGroup
                                anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
                                width: Theme.px(28)
                                height: Theme.px(4)
                                color: letter.checked ? Theme.secondInk : Theme.second
                            }
                        }
                        onClicked: page.viewModel.choose(index)
                    }
                }
            }
        }
        Flickable {
            id: flick
            readonly property int bleed: Theme.px(12)
            anchors {
                left: cover.right
                leftMargin: Theme.px(28) - bleed
                right: parent.right
                rightMargin: -bleed
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            contentHeight: all.height + Theme.gap
            boundsBehavior: Flickable.StopAtBounds
            clip: true

            Column {
                id: all
                x: flick.bleed
                width: parent.width - 2 * x
                StandingsTable {
                    objectName: "standings"
                    width: parent.width
                    grows: true
                    table: page.viewModel.standings.table
                    own: page.viewModel.standings.own
                    rowStyle: TableRowStyles { rowHeight: Theme.touchPx(56) }
                }
                Flow {
                    id: dates
                    width: parent.width
                    topPadding: Theme.px(34)
                    spacing: Theme.gap
                    Repeater {
                        model: page.viewModel.fixturePairings
                        Column {
                            id: date
                            required property GroupStageFixturePairing modelData
                            width: (all.width - 2 * dates.spacing) / 3
                            spacing: Theme.px(10)
                            SectionHead { text: date.modelData.date }
                            Repeater {
                                model: date.modelData.ties
                                CupFixtureBox { width: date.width; viewModel: page.viewModel }
                            }
                        }
                    }
                }
            }
        }
    }
    FetchedArea {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        fetching: page.viewModel.fetching
        empty: !body.visible
        text: Texts.of("table-not-fetched")
    }
}
