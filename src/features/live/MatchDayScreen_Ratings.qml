import QtQuick
import Goalward.Cards
import Goalward.Live
import Goalward.Widgets

// How everybody plays, and who is tired.
Item {
    id: root

    required property MatchDayScreen_RatingsViewModel viewModel

    MatchDayPitchView {
        anchors {
            fill: parent
            leftMargin: Theme.margin
            rightMargin: Theme.margin
            topMargin: Theme.gap
            bottomMargin: Theme.gap
        }
        viewModel: root.viewModel.pitch
    }
}
