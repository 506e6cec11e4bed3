import QtQuick
import Goalward.Market
import Goalward.Widgets

Page {
    id: page

    required property TransfersScreenViewModel viewModel

    note: viewModel.note

    PageTabs { id: strip; tabs: page.viewModel.tabs }
    Item {
        anchors { top: strip.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
