pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Screens
import Goalward.Widgets

// One choice out of a list of texts. The open list shows the chosen one.
T.ComboBox {
    id: root

    property alias entries: root.model
    signal picked(int index, string text)

    // A text that no entry has chooses the first one.
    function set(text) {
        if (text !== "")
            currentIndex = Math.max(0, find(text))
    }

    implicitWidth: Theme.px(260)
    implicitHeight: Theme.touch
    leftPadding: Theme.px(14)
    rightPadding: Theme.px(44)
    opacity: enabled ? 1 : 0.4
    onActivated: index => picked(index, textAt(index))

    background: Rectangle {
        color: Theme.card
        border { width: Theme.px(root.activeFocus && Keyboard.used || root.popup.visible ? 3 : 2); color: Theme.ink }
    }
    contentItem: Label { text: root.displayText; font: Theme.strong }
    indicator: Icon {
        x: root.width - width - Theme.px(14)
        y: (root.height - height) / 2
        name: root.popup.visible ? "up" : "down"
        size: Theme.px(18)
    }
    delegate: DropdownEntry {
        width: ListView.view.width
        text: root.textAt(index)
        checked: root.currentIndex === index
        highlighted: root.highlightedIndex === index
    }
    popup: DropdownSheet {
        width: root.width
        below: root
        contentItem: ListView {
            clip: true
            implicitHeight: contentHeight
            model: root.delegateModel
            currentIndex: root.highlightedIndex
            highlightMoveDuration: 0
            boundsBehavior: Flickable.StopAtBounds
            T.ScrollBar.vertical: ScrollMark {}
        }
    }
}
