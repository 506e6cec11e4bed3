import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

// What one part of a facility gives, how far it is built, and what the next level takes.
Item {
    id: entry

    required property SubFacilityRow row
    signal upgradeTapped

    implicitHeight: Theme.px(88)

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.hair; color: Theme.inkFaint }

    Label {
        id: figure
        width: Theme.px(56)
        anchors.verticalCenter: parent.verticalCenter
        text: entry.row.level
        font: Theme.title
        color: Theme.spotText
        objectName: "level"
    }
    Column {
        anchors { left: figure.right; leftMargin: Theme.px(8); right: side.left; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
        spacing: Theme.px(8)
        Item {
            width: parent.width
            height: name.height
            Label { id: name; width: Math.min(implicitWidth, parent.width - effect.implicitWidth - Theme.px(16)); text: entry.row.name; font: Theme.strong }
            Label { id: effect; anchors.right: parent.right; text: entry.row.effect; color: Theme.inkSoft }
        }
        Bar { width: parent.width; value: entry.row.progress; fill: entry.row.building ? Theme.ink : Theme.spot }
    }
    Row {
        id: side
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap
        Column {
            width: Theme.px(132)
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.px(4)
            Row {
                anchors.right: parent.right
                visible: !entry.row.building && !entry.row.complete
                spacing: Theme.px(6)
                Icon { name: "cash"; size: Theme.px(18); color: Theme.spotText; anchors.verticalCenter: parent.verticalCenter }
                Label { text: entry.row.price; font: Theme.strong }
            }
            Row {
                anchors.right: parent.right
                visible: entry.row.time !== ""
                spacing: Theme.px(6)
                Icon { name: "clock"; size: Theme.px(15); color: Theme.inkSoft; anchors.verticalCenter: parent.verticalCenter }
                Label { text: entry.row.time; font: entry.row.building ? Theme.strong : Theme.small; color: entry.row.building ? Theme.ink : Theme.inkSoft; objectName: "time" }
            }
        }
        ActionButton {
            width: Theme.px(150)
            kind: "quiet"
            enabled: !entry.row.building && !entry.row.complete
            busy: entry.row.busy
            text: entry.row.complete ? Texts.of("facility-complete") : entry.row.building ? Texts.of("facility-building") : Texts.of("upgrade")
            objectName: "upgrade"
            onClicked: entry.upgradeTapped()
        }
    }
}
