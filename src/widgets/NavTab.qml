import QtQuick
import QtQuick.Templates as T

// One main screen in the bar at the bottom.
T.TabButton {
    id: root

    property int count: 0
    readonly property color face: checked ? Theme.paper : enabled ? Theme.ink : Theme.inkSoft

    implicitHeight: Math.max(44, Theme.px(60))
    Keys.onReturnPressed: press()
    Keys.onEnterPressed: press()
    function press() {
        T.TabBar.tabBar.setCurrentIndex(T.TabBar.index)
        clicked()
    }

    background: Rectangle { color: root.checked ? Theme.ink : "transparent" }
    contentItem: Item {
        Row {
            anchors.centerIn: parent
            spacing: Theme.px(10)
            Icon { id: stamp; name: root.enabled ? root.icon.name : "padlock"; size: Theme.px(22); color: root.face; anchors.verticalCenter: parent.verticalCenter }
            Label {
                width: Math.min(implicitWidth, root.width - stamp.width - parent.spacing - Theme.px(8) - (count.visible ? count.width + parent.spacing : 0))
                text: root.text
                font: Theme.strong
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Count { id: count; value: root.count; anchors.verticalCenter: parent.verticalCenter }
        }
    }
    PressMark { button: root }
}
