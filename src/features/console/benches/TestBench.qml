pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Console
import Goalward.Widgets

// What every test screen looks like: its buttons at the left, what they do at the right, and the bar that opens any
// view. A tab that the bar opens covers the rest.
Page {
    id: root

    required property TestBenchViewModel bench
    default property alias content: room.data
    property var actions: []
    property string status          // how things stand
    signal pressed(int index)

    Item {
        visible: !root.bench.bar.hasTab
        anchors {
            fill: parent
            margins: Theme.gap
            leftMargin: Theme.margin
            rightMargin: Theme.margin
            bottomMargin: spawn.height
        }
        Column {
            id: buttons
            width: root.actions.length ? Theme.px(240) : 0
            spacing: Theme.px(Theme.snug ? 4 : 8)
            Repeater {
                model: root.actions
                ActionButton {
                    required property string modelData
                    required property int index
                    width: buttons.width
                    kind: "line"
                    text: modelData
                    objectName: text
                    onClicked: root.pressed(index)
                }
            }
            Label {
                visible: text !== ""
                width: parent.width
                text: root.status
                font: Theme.small
                color: Theme.inkSoft
                wrapMode: Text.Wrap
            }
        }
        Item {
            id: room
            anchors {
                left: buttons.right
                leftMargin: buttons.width ? Theme.px(28) : 0
                right: parent.right
                top: parent.top
                bottom: parent.bottom
            }
        }
    }
    Item {
        visible: root.bench.bar.hasTab
        anchors { fill: parent; bottomMargin: spawn.height }
        Item { anchors { fill: parent; topMargin: Theme.touch } children: [root.bench.bar.container] }
        IconButton {
            anchors.right: parent.right
            icon.name: "close"
            text: "Close the tab"
            objectName: "close-tab"
            onClicked: root.bench.bar.closeTab()
        }
    }
    SpawnBar {
        id: spawn
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        bar: root.bench.bar
    }
}
