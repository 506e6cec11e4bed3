import QtQuick

// A cell's text and icon.
BaseCellComponent {
    id: root

    Icon {
        id: stamp
        visible: name !== ""
        anchors.centerIn: root.text === "" ? parent : undefined
        anchors.verticalCenter: parent.verticalCenter
        name: root.cell.icon
        size: Theme.px(20)
        color: root.face
    }
    Label {
        anchors { fill: parent; leftMargin: stamp.visible ? stamp.width + Theme.px(8) : 0 }
        text: root.text
        font: root.column.strong ? Theme.strong : Theme.body
        color: root.column.textColor.a > 0 && root.face === Theme.ink ? root.column.textColor : root.face
        horizontalAlignment: root.column.horizontalAlignment
        verticalAlignment: Text.AlignVCenter
    }
}
