import QtQuick
import Goalward.Live
import Goalward.Tactics

Item {
    id: root

    required property MatchDayScreen_TacticsViewModel viewModel

    TacticsEditor { anchors.fill: parent; tactics: root.viewModel.tactics }
}
