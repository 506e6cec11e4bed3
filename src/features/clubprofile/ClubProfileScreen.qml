pragma ComponentBehavior: Bound
import QtQuick
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Widgets

// A club's profile: its tabs, and the one that is open.
Page {
    id: page

    required property ClubProfileScreenViewModel viewModel

    title: viewModel.title

    TabStrip {
        id: strip
        readonly property var tabs: page.viewModel.tabs
        anchors {
            left: parent.left
            right: parent.right
            top: parent.top
            leftMargin: Theme.margin
            rightMargin: Theme.margin
            topMargin: Theme.px(8)
        }
        currentIndex: tabs.tabs.findIndex(tab => tab.selected)
        Repeater {
            model: strip.tabs.tabs
            Tab {
                required property var modelData
                text: Texts.of(modelData.text)
                count: modelData.text === "achievements" ? page.viewModel.claims : 0
                objectName: modelData.text
                onClicked: strip.tabs.press(modelData)
            }
        }
    }
    Item {
        anchors { left: strip.left; right: strip.right; top: strip.bottom; topMargin: Theme.gap; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
