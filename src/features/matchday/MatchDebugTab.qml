import QtQuick
import Goalward.Matchday
import Goalward.Widgets

// For developers: joins this match or any other at once.
Item {
    id: root

    required property MatchDebugTabViewModel viewModel
    default property alias tools: tools.data

    Column {
        width: parent.width
        spacing: Theme.px(Theme.snug ? 6 : 14)
        SettingRow {
            text: "Show Player Stats (Pitch): (R)ating, (F)itness, (M)orale"
            objectName: "player-stats"
            onClicked: root.viewModel.togglePlayerStats()
            Toggle { checked: root.viewModel.showPlayerStats; onClicked: root.viewModel.togglePlayerStats() }
        }
        Row {
            spacing: Theme.px(12)
            InputField { id: own; width: Theme.px(220); text: root.viewModel.fixtureId; placeholderText: "Fixture ID" }
            ActionButton {
                text: "Join match"
                kind: "line"
                objectName: "join"
                onClicked: root.viewModel.joinMatch(own.text)
            }
        }
        Row {
            spacing: Theme.px(12)
            InputField { id: any; width: Theme.px(220); text: root.viewModel.fixtureId; placeholderText: "Fixture ID" }
            InputField { id: start; width: Theme.px(160); text: "0"; placeholderText: "Start minute" }
            Toggle { id: penalties; text: "Penalties"; anchors.verticalCenter: parent.verticalCenter }
            ActionButton {
                text: "Join any match"
                kind: "line"
                objectName: "join-any"
                onClicked: root.viewModel.joinAnyMatch(any.text, start.text, penalties.checked)
            }
        }
        Flow { id: tools; width: parent.width; spacing: Theme.px(12) }
    }
}
