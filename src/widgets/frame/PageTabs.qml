pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The tabs of a page's view model, below the bar. The page says where the chosen one appears.
TabStrip {
    id: root

    required property var tabs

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
        model: root.tabs.tabs
        Tab {
            required property var modelData
            text: Texts.of(modelData.text)
            count: modelData.count
            enabled: modelData.interactable || modelData.selected   // nobody is locked out of what he looks at
            objectName: modelData.text
            onClicked: root.tabs.press(modelData)
        }
    }
}
