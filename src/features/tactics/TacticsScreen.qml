import QtQuick
import Goalward.Tactics
import Goalward.Widgets

Page {
    id: page

    required property TacticsScreenViewModel viewModel

    TacticsEditor {
        anchors.fill: parent
        tactics: page.viewModel.tactics
        onChosen: player => page.viewModel.quickPlayer.ShowPlayer(player)
    }
}
