import QtQuick
import Goalward.Tactics
import Goalward.Widgets

Item {
    id: root

    required property RolesModalPlayer player

    implicitHeight: Theme.px(72)
    Label {
        id: place
        width: Theme.px(52)
        anchors.verticalCenter: parent.verticalCenter
        text: root.player.PositionAcronym
        font: Theme.strong
    }
    Column {
        anchors {
            left: place.right
            right: roles.left
            rightMargin: Theme.px(12)
            verticalCenter: parent.verticalCenter
        }
        Label {
            width: parent.width
            text: root.player.PlayerName + "  " + root.player.RatingsDisplay
            font: Theme.strong
        }
        Label {
            width: parent.width
            text: root.player.RoleDescription || root.player.PreferredRole
            font: Theme.small
            color: Theme.inkSoft
        }
    }
    Dropdown {
        id: roles
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        enabled: !root.player.PendingTactics
        entries: root.player.RoleDropdown
        currentIndex: root.player.selectedRole
        Accessible.name: root.player.PlayerName
        onPicked: index => root.player.selectRole(index)
    }
    Hairline { anchors.bottom: parent.bottom }
}
