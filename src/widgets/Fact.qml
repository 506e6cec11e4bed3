import QtQuick

// One figure with its name above it. What isn't a text stands inside instead of the value.
Column {
    id: root

    default property alias content: inside.data
    property string name
    property string value
    property font font: Theme.figure

    Label {
        width: Math.min(implicitWidth, root.width || implicitWidth)
        text: root.name
        font: Theme.small
        color: Theme.inkSoft
    }
    Label { visible: text !== ""; text: root.value; font: root.font }
    Row { id: inside; visible: root.value === ""; height: Theme.px(28); topPadding: Theme.px(6) }
}
