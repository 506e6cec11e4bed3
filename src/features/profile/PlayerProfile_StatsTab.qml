import QtQuick
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

Item {
    id: page

    required property PlayerProfile_StatsTabViewModel viewModel

    Figures { id: season; visible: !Theme.snug; width: parent.width; figures: page.viewModel.figures }
    DataTable {
        anchors {
            top: Theme.snug ? parent.top : season.bottom
            topMargin: Theme.px(Theme.snug ? 0 : 10)
            left: parent.left
            right: parent.right
            bottom: parent.bottom
        }
        table: page.viewModel.seasons
        waitingRows: 4
        notice {
            icon: "stats"
            text: Texts.of("player-profile-no-season")
            hint: Texts.of("player-profile-no-season-hint")
        }
        TableColumnStyles { width: 220; horizontalAlignment: Text.AlignLeft }
        TableColumnStyles { width: 60; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 80; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 80; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 70; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 70; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 80; horizontalAlignment: Text.AlignRight; strong: true }
    }
}
