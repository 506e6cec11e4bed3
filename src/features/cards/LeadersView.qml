pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Cards
import Goalward.Screens
import Goalward.Widgets

// The best of a competition in goals, assists and rating. The three first stand together on one block of ink, which
// takes the room that the others leave. On a phone the last ones lie across its edge.
Flickable {
    id: root

    required property MostValuablePlayersTable viewModel
    readonly property var lists: [
        { what: Texts.of("goals"), leaders: viewModel.goals },
        { what: Texts.of("assists"), leaders: viewModel.assists },
        { what: Texts.of("match-ratings"), leaders: viewModel.ratings }
    ]

    contentHeight: viewModel.hasLeaders ? others.y + others.height + Theme.px(6) : height
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    T.ScrollBar.vertical: ScrollMark {}

    Missing {
        anchors.fill: parent
        icon: "ball"
        empty: root.viewModel.hasLeaders ? "" : Texts.of("leaders-none")
        hint: Texts.of("leaders-none-hint")
    }
    Rectangle {
        id: block
        visible: root.viewModel.hasLeaders
        width: parent.width
        height: Math.max(Theme.px(184),
            root.height - Theme.px(4) - Theme.px(6) - (Theme.snug ? Math.round(3.4 * Theme.rowHeight) : others.height))
        color: Theme.spot
        Row {
            Repeater {
                model: root.lists
                LeaderHero {
                    required property var modelData
                    required property int index
                    readonly property MVPCell leader: modelData.leaders[0]
                    objectName: "hero-" + index
                    width: block.width / 3
                    height: block.height
                    what: modelData.what
                    text: leader?.name || "–"
                    club: leader?.club.name ?? ""
                    amount: leader?.amount || "–"
                    portrait { face: leader?.face; visible: text !== "–" }
                    onClicked: leader.openStatistics()
                    Rectangle {
                        visible: parent.index > 0
                        width: Theme.px(2)
                        height: parent.height
                        color: Theme.spotDeep
                    }
                }
            }
        }
    }
    Row {
        id: others
        visible: root.viewModel.hasLeaders
        anchors { top: block.bottom; topMargin: Theme.px(4) }
        spacing: Theme.px(28)
        Repeater {
            model: root.lists
            Column {
                id: list
                required property var modelData
                width: (block.width - 2 * others.spacing) / 3
                Repeater {
                    model: list.modelData.leaders.slice(1)
                    LeaderRow {
                        required property MVPCell modelData
                        rank: modelData.rank
                        text: modelData.name
                        club: modelData.name ? modelData.club : null
                        amount: modelData.amount
                        onClicked: modelData.openStatistics()
                    }
                }
            }
        }
    }
}
