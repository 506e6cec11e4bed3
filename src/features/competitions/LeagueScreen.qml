import QtQuick
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// The club's league. From both tabs it leads to all divisions.
Page {
    id: page

    required property LeagueScreenViewModel viewModel

    title: viewModel.title

    PageTabs { id: strip; tabs: page.viewModel.tabs }
    // On a phone the table's titles stand there, and its cover leads to the divisions.
    Link {
        visible: !Theme.snug || strip.currentIndex > 0
        anchors { right: strip.right; top: strip.top }
        height: strip.height - Theme.px(2)
        text: Texts.of("all-divisions")
        icon.name: "stats"
        objectName: "all-divisions"
        onClicked: page.viewModel.openPyramid()
    }
    Item {
        anchors { top: strip.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
