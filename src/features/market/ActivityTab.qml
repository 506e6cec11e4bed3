import QtQuick
import Goalward.Market
import Goalward.Screens
import Goalward.Widgets

Item {
    required property TransfersScreen_ActivityViewModel viewModel

    Missing {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        icon: "transfer"
        empty: Texts.of("nothing-on-show")
    }
}
