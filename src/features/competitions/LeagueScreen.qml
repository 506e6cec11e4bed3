pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// The club's league. From both tabs it leads to all divisions.
Page {
    id: page

    required property LeagueScreenViewModel viewModel

    title: viewModel.title

    TabStrip {
        id: strip
        readonly property var tabs: page.viewModel.tabs
        anchors {
            top: parent.top
            left: parent.left
            right: parent.right
            topMargin: Theme.px(8)
            leftMargin: Theme.margin
            rightMargin: Theme.margin
        }
        currentIndex: tabs.tabs.findIndex(tab => tab.selected)
        Repeater {
            model: strip.tabs.tabs
            Tab {
                required property var modelData
                text: Texts.of(modelData.text)
                objectName: modelData.text
                onClicked: strip.tabs.press(modelData)
            }
        }
    }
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
