pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// What a contract says, line by line.
Column {
    id: root

    property string salary
    property string length
    property string value

    Label { id: head; height: Theme.px(32); text: Texts.of("contract-requirements"); font: Theme.figure }
    Repeater {
        model: [
            ["salary", root.salary, Texts.of("contract-a-match")],
            ["contract-length", root.length, ""],
            ["market-value", root.value, ""]
        ]
        Item {
            id: term
            required property var modelData
            required property int index
            objectName: modelData[0]
            width: root.width
            height: (root.height - head.height) / 3
            Label {
                anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                text: Texts.of(term.modelData[0])
                font: Theme.lead
            }
            Label {
                id: figure
                anchors {
                    right: unit.left
                    rightMargin: unit.text ? Theme.px(8) : 0
                    verticalCenter: parent.verticalCenter
                }
                text: term.modelData[1]
                font: Theme.title
            }
            Label {
                id: unit
                anchors { right: parent.right; baseline: figure.baseline }
                text: term.modelData[2]
                color: Theme.inkSoft
            }
            Hairline { visible: term.index < 2; anchors.bottom: parent.bottom }
        }
    }
}
