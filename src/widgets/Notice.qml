import QtQuick

// What stands where content is missing: nothing there yet, or it could not be fetched.
Column {
    id: root

    property string icon: failed ? "warning" : "info"
    property string text
    property string hint
    property string action
    property bool failed: false
    signal tapped

    spacing: Theme.px(6)

    Icon { name: root.icon; size: Theme.px(44); color: root.failed ? Theme.stop : Theme.spotText }
    Label { width: root.width; text: root.text; font: Theme.heading; wrapMode: Text.Wrap }
    Label {
        visible: text !== ""
        width: root.width
        text: root.hint
        color: Theme.inkSoft
        wrapMode: Text.Wrap
        bottomPadding: Theme.px(8)
    }
    ActionButton {
        visible: text !== ""
        text: root.action
        kind: root.failed ? "spot" : "line"
        objectName: "notice-action"
        onClicked: root.tapped()
    }
}
