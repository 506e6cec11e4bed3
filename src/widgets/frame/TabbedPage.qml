import QtQuick
import Goalward.Widgets

// A screen whose tabs stand on paper, with the usual margins around them.
Page {
    id: page

    required property var tabs      // the view model's

    PageTabs { id: strip; tabs: page.tabs }
    Item {
        anchors {
            top: strip.bottom
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.gap
            leftMargin: Theme.margin
            rightMargin: Theme.margin
        }
        children: [page.tabs.container]
    }
}
