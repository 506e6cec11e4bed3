import QtQuick
import Goalward.Matchday

Item {
    id: root

    required property MatchReport_LineupsTabViewModel viewModel

    MatchLineupView { anchors.fill: parent; viewModel: root.viewModel.lineups }
}
