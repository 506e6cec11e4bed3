import QtQuick
import Goalward.ClubProfile
import Goalward.Widgets

// A club's profile: its tabs, and the one that is open.
Page {
    id: page

    required property ClubProfileScreenViewModel viewModel

    title: viewModel.title

    PageTabs { id: strip; tabs: page.viewModel.tabs }
    Item {
        anchors { left: strip.left; right: strip.right; top: strip.bottom; topMargin: Theme.gap; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
