pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Market
import Goalward.Screens
import Goalward.Widgets

Page {
    id: page

    required property TransfersScreenViewModel viewModel

    note: viewModel.note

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
                count: modelData.count
                enabled: modelData.interactable
                objectName: modelData.text
                onClicked: strip.tabs.press(modelData)
            }
        }
    }
    Item {
        anchors { top: strip.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
