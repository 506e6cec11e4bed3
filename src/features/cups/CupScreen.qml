import QtQuick
import Goalward.Cups
import Goalward.Screens
import Goalward.Widgets

// A cup: its tabs, and from each of them the way to what it asks and pays.
Page {
    id: page

    required property CupScreenViewModel viewModel
    readonly property bool outside: viewModel.firstSeasonTitle !== ""

    title: viewModel.title
    note: outside ? "" : viewModel.note

    PageTabs { id: strip; tabs: page.outside ? { tabs: [] } : page.viewModel.tabs }
    Link {
        anchors { right: strip.right; top: strip.top }
        height: strip.height - Theme.px(2)
        text: Texts.of("rules-and-prizes")
        icon.name: "info"
        objectName: "rules"
        onClicked: page.viewModel.openRules()
    }
    Item {
        visible: !page.outside
        anchors { top: strip.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
    Missing {
        anchors {
            fill: parent
            margins: Theme.gap
            leftMargin: Theme.margin
            rightMargin: Theme.margin
            topMargin: Theme.gap + strip.y + strip.height
        }
        icon: "trophy"
        empty: page.viewModel.firstSeasonTitle
        hint: page.viewModel.firstSeasonMessage
    }
    // Over the whole window, wherever the page stands.
    CupRules {
        parent: page.Window.contentItem ?? page
        visible: page.visible && page.viewModel.rulesOpen
        viewModel: page.viewModel
    }
}
