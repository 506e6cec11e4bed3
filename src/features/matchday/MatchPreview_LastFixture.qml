import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

Item {
    id: root

    required property MatchPreview_LastFixtureTabViewModel viewModel

    MatchLineupView { anchors.fill: parent; visible: root.viewModel.known; viewModel: root.viewModel.lineups }
    FetchedArea {
        anchors.fill: parent
        fetching: root.viewModel.fetching
        empty: !root.viewModel.known
        text: Texts.of("match-not-scouted")
        plain: true
    }
}
