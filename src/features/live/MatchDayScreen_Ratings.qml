import QtQuick
import Goalward.Cards
import Goalward.Live
import Goalward.Widgets

// How everybody plays, and who is tired.
Item {
    id: root

    required property MatchDayScreen_RatingsViewModel viewModel

    MatchDayPitchView {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        viewModel: root.viewModel.pitch
    }
}
