pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Console
import Goalward.Widgets

// A named group of a tester's buttons. Closed, it is one line that tells what is in it.
Column {
    id: root

    required property TSIDCPageCategory category

    ThornvaleButton {
        width: root.width
        implicitHeight: Theme.touch
        text: root.category.title
        objectName: "category-" + text
        onClicked: root.category.open = !root.category.open
        contentItem: Item {  // qmllint disable deferred-property-id
            Label {
                id: title
                anchors.verticalCenter: parent.verticalCenter
                text: root.category.title
                font: Theme.strong
            }
            Label {
                visible: !root.category.open
                anchors {
                    left: title.right
                    leftMargin: Theme.px(10)
                    right: sign.left
                    rightMargin: Theme.px(8)
                    baseline: title.baseline
                }
                text: root.category.buttons.map(button => button.label).join(", ")
                font: Theme.small
                color: Theme.inkSoft
                fontSizeMode: Text.FixedSize
            }
            Icon {
                id: sign
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                name: root.category.open ? "up" : "down"
                size: Theme.px(14)
            }
            Hairline { visible: !root.category.open; anchors.bottom: parent.bottom }
        }
    }
    Flow {
        visible: root.category.open
        width: root.width
        bottomPadding: Theme.px(12)
        spacing: Theme.px(6)
        Repeater {
            model: root.category.open ? root.category.buttons : []
            ToolButton { required property TickButton modelData; tool: modelData }
        }
    }
}
