import QtQuick
import Goalward.Matchday

Item {
    id: root

    required property MatchPreview_LastFixtureTabViewModel viewModel

    MatchLineupView { anchors.fill: parent; viewModel: root.viewModel.lineups }
}
