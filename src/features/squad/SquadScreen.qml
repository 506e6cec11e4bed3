import QtQuick
import Goalward.Screens
import Goalward.Squad
import Goalward.Widgets

Page {
    id: page

    required property SquadScreenViewModel viewModel

    PageTabs { id: strip; tabs: page.viewModel.tabs }
    IconButton {
        anchors { right: strip.right; verticalCenter: strip.verticalCenter }
        visible: strip.currentIndex < 2     // the lists of players, not those of figures
        icon.name: "filter"
        text: Texts.of("filter")
        count: page.viewModel.filtered ? 1 : 0
        objectName: "filter"
        onClicked: page.viewModel.filter()
    }
    Item {
        anchors { top: strip.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
