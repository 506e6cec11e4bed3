pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

Page {
    id: page

    required property ShopScreenViewModel viewModel

    TabStrip {
        id: strip
        readonly property var tabs: page.viewModel.tabs
        readonly property bool onPass: tabs.tabs[currentIndex]?.text === "season-pass"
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
                count: modelData.text === "season-pass" ? page.viewModel.passRewards : 0
                objectName: modelData.text
                onClicked: strip.tabs.press(modelData)
            }
        }
    }
    DeadlineBox {
        visible: strip.onPass && page.viewModel.seasonLeft !== ""
        anchors { right: strip.right; verticalCenter: strip.verticalCenter }
        title: page.viewModel.seasonOver ? "" : Texts.of("season-ends-in")
        remaining: page.viewModel.seasonLeft
        objectName: "season-left"
    }
    Item {
        anchors {
            top: strip.bottom
            left: strip.left
            right: strip.right
            bottom: parent.bottom
            topMargin: Theme.gap
            bottomMargin: Theme.gap
        }
        children: [page.viewModel.tabs.container]
    }
}
