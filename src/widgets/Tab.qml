import QtQuick
import QtQuick.Templates as T

// One tab of a TabStrip. A disabled one shows a padlock.
T.TabButton {
    id: root

    property int count: 0
    readonly property color face: checked ? Theme.paper : enabled ? Theme.ink : Theme.inkSoft

    // The bar shares its width among tabs without a width of their own.
    width: (T.TabBar.tabBar as TabStrip)?.stretch ? undefined : implicitWidth
    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: Theme.touch
    horizontalPadding: Theme.px(18)
    Keys.onReturnPressed: event => { if (!event.isAutoRepeat) press() }
    Keys.onEnterPressed: event => { if (!event.isAutoRepeat) press() }
    onClicked: shown.restart()
    function press() {
        T.TabBar.tabBar.setCurrentIndex(T.TabBar.index)
        clicked()
    }

    background: Rectangle { color: root.checked ? Theme.ink : "transparent" }
    contentItem: Item {  // qmllint disable deferred-property-id
        implicitWidth: row.implicitWidth
        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.px(8)
            Icon {
                visible: !root.enabled
                name: "padlock"
                size: Theme.px(15)
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                text: root.text
                font: Theme.strong
                color: root.face
                anchors.verticalCenter: parent.verticalCenter
            }
            Count { value: root.count; anchors.verticalCenter: parent.verticalCenter }
        }
    }
    NumberAnimation {
        id: shown
        target: row
        property: "scale"
        from: 0.85
        to: 1
        duration: Theme.quick
        easing.type: Easing.OutCubic
    }
    PressMark { pressed: root.down; focused: root.activeFocus }
}
