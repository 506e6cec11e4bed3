import QtQuick
import QtQuick.Templates as T

// The bar at the bottom: one NavTab for each main screen.
T.TabBar {
    id: root

    width: parent ? parent.width : 0
    implicitHeight: Math.max(44, Theme.px(60))

    background: Rectangle {
        color: Theme.card
        Rectangle { width: parent.width; height: Theme.px(2); color: Theme.ink }
    }
    contentItem: ListView {
        model: root.contentModel
        currentIndex: root.currentIndex
        orientation: ListView.Horizontal
        interactive: false
    }
}
