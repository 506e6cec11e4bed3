pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Console
import Goalward.Widgets

Rectangle {
    id: root

    required property DebugSpawnBar bar

    height: Theme.touch + Theme.px(16)
    color: Theme.card
    Row {
        anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin }
        spacing: Theme.px(28)
        component Spawner: Row {
            id: list
            property alias names: choice.entries
            property string what
            signal spawned(string name)
            anchors.verticalCenter: parent?.verticalCenter
            Dropdown { id: choice; width: (root.width - 2 * Theme.margin - Theme.px(56)) / 3 - open.width }
            ActionButton {
                id: open
                horizontalPadding: Theme.px(14)
                kind: "quiet"
                text: "Open " + list.what
                objectName: "open-" + list.what
                onClicked: list.spawned(choice.currentText)
            }
        }
        Spawner { what: "screen"; names: root.bar.availableScreens; onSpawned: name => root.bar.showDebugScreen(name) }
        Spawner { what: "modal"; names: root.bar.availableModals; onSpawned: name => root.bar.showDebugModal(name) }
        Spawner { what: "tab"; names: root.bar.availableTabs; onSpawned: name => root.bar.showDebugTab(name) }
    }
}
