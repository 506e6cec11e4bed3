import QtQuick
import Goalward.Facilities
import Goalward.Widgets

// What one part of a facility gives, how far it is built, and what the next level takes.
Item {
    id: entry

    required property SubFacilityRow row
    property bool free: true    // to build
    signal upgradeTapped

    implicitHeight: Theme.px(84)

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.hair; color: Theme.inkFaint }
    Label {
        id: figure
        width: Theme.px(52)
        anchors.verticalCenter: parent.verticalCenter
        text: entry.row.level
        font: Theme.title
        color: Theme.spotText
        objectName: "level"
    }
    Column {
        anchors { left: figure.right; right: button.left; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
        spacing: Theme.px(8)
        Item {
            width: parent.width
            height: name.height
            Label { id: name; width: parent.width - price.width - Theme.px(12); text: entry.row.name; font: Theme.strong }
            UpgradePrice { id: price; visible: text !== ""; anchors.right: parent.right; row: entry.row; color: Theme.inkSoft }
        }
        ProgressBar { width: parent.width; targetAmount: entry.row.progress; fill: entry.row.building ? Theme.ink : Theme.spot }
    }
    UpgradeButton {
        id: button
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Theme.px(128)
        row: entry.row
        free: entry.free
        objectName: "upgrade"
        onClicked: entry.upgradeTapped()
    }
}
