pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A screen whose tabs stand on paper, with the usual margins around them.
Page {
    id: page

    required property var tabs      // the view model's

    TabStrip {
        id: strip
        anchors {
            top: parent.top
            left: parent.left
            right: parent.right
            topMargin: Theme.px(8)
            leftMargin: Theme.margin
            rightMargin: Theme.margin
        }
        currentIndex: page.tabs.tabs.findIndex(tab => tab.selected)
        Repeater {
            model: page.tabs.tabs
            Tab {
                required property var modelData
                text: Texts.of(modelData.text)
                enabled: modelData.interactable
                objectName: modelData.text
                onClicked: page.tabs.press(modelData)
            }
        }
    }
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
