pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Screens
import Goalward.Widgets

// The best of a competition in goals, assists and rating: the three first stand together on one block of ink.
Column {
    id: root

    required property MostValuablePlayersTable viewModel
    readonly property var lists: [
        { what: Texts.of("goals"), leaders: viewModel.goals }, { what: Texts.of("assists"), leaders: viewModel.assists },
        { what: Texts.of("rating"), leaders: viewModel.ratings }
    ]

    spacing: Theme.px(Theme.snug ? 6 : 16)

    Notice {
        visible: !root.viewModel.hasLeaders
        width: parent.width
        icon: "ball"
        text: Texts.of("leaders-none")
        hint: Texts.of("leaders-none-hint")
    }
    Rectangle {
        visible: root.viewModel.hasLeaders
        width: parent.width
        height: Theme.px(Theme.snug ? 220 : 400)
        color: Theme.spot
        Row {
            id: heroes
            height: parent.height
            Repeater {
                model: root.lists
                LeaderHero {
                    required property var modelData
                    required property int index
                    readonly property MVPCell leader: modelData.leaders[0]
                    objectName: "hero-" + index
                    width: root.width / 3
                    height: heroes.height
                    what: modelData.what
                    text: leader?.name || "–"
                    club: leader?.club.name ?? ""
                    amount: leader?.amount || "–"
                    portrait { face: leader?.face; visible: text !== "–" }
                    onClicked: leader.openStatistics()
                    Rectangle { visible: parent.index > 0; width: Theme.px(2); height: parent.height; color: Theme.spotDeep }
                }
            }
        }
    }
    Row {
        visible: root.viewModel.hasLeaders
        width: parent.width
        spacing: Theme.px(28)
        Repeater {
            model: root.lists
            Column {
                id: list
                required property var modelData
                width: (root.width - 2 * parent.spacing) / 3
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
