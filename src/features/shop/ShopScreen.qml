import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

Page {
    id: page

    required property ShopScreenViewModel viewModel

    PageTabs {
        id: strip
        readonly property bool onPass: tabs.tabs[currentIndex]?.text === "season-pass"
        tabs: page.viewModel.tabs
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
