pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Squad
import Goalward.Widgets

Page {
    id: page

    required property SquadScreenViewModel viewModel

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
                enabled: modelData.interactable
                objectName: modelData.text
                onClicked: strip.tabs.press(modelData)
            }
        }
    }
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
