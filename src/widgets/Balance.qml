pragma ComponentBehavior: Bound
import QtQuick

// One balance of the top bar; the whole box opens the shop for it.
ThornvaleButton {
    id: root

    property string amount

    height: parent ? parent.height : Theme.touch
    horizontalPadding: Theme.px(14)
    Accessible.name: text + " " + amount

    background: Item {
        Repeater {
            model: 2    // the second lies under the next balance's first
            Rectangle {
                required property int index
                x: index * root.width
                width: Theme.hair
                height: Theme.px(30)
                anchors.verticalCenter: parent.verticalCenter
                color: Theme.inkFaint
            }
        }
    }
    contentItem: Row {
        spacing: Theme.px(7)
        Icon { name: root.icon.name; size: Theme.px(20); color: Theme.spotText; anchors.verticalCenter: parent.verticalCenter }
        Label { text: root.amount; font: Theme.figure; anchors.verticalCenter: parent.verticalCenter }
    }
}
