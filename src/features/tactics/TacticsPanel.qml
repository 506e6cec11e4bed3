pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Tactics
import Goalward.Widgets

// Beside the board: the rest of the squad, formations to choose from, who has which role, and what the team is told.
FocusScope {
    id: root

    required property TacticsComponent tactics
    property alias squad: squad
    property alias board: squad.board
    property alias hidden: squad.hidden
    readonly property string shown: tabs.currentItem?.objectName ?? ""

    onVisibleChanged: if (visible) tabs.setCurrentIndex(0)

    TabStrip {
        id: tabs
        width: parent.width
        Repeater {
            // A match is played by those who are in it.
            model: root.tactics.isMatch ? ["formation", "roles", "orders"] : ["squad", "formation", "roles", "orders"]
            Tab {
                required property string modelData
                objectName: "tactics-" + modelData
                text: Texts.of("tactics-tab-" + modelData)
            }
        }
        onCurrentIndexChanged: if (root.shown === "tactics-roles") root.tactics.refreshRoles()
    }
    SquadGrid {
        id: squad
        anchors {
            top: tabs.bottom
            topMargin: Theme.px(8)
            left: parent.left
            right: parent.right
            bottom: parent.bottom
        }
        visible: root.shown === "tactics-squad"
        tactics: root.tactics
    }
    Notice {
        objectName: "no-reserves"
        anchors { fill: squad; topMargin: Theme.px(12) }
        visible: squad.visible && root.tactics.places.length === squad.first
        icon: "squad"
        text: Texts.of("tactics-no-reserves")
        hint: Texts.of("tactics-no-reserves-hint")
    }
    GridView {
        id: formations
        readonly property int space: Theme.px(12)
        readonly property int chosen: model.findIndex(one => one.id === root.tactics.formation)
        anchors { fill: roles; rightMargin: -space; bottomMargin: -space }
        visible: root.shown === "tactics-formation"
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        cellWidth: Math.floor(width / 3)
        cellHeight: Math.ceil(height / Math.max(1, Math.round(height / Theme.px(140))))
        model: root.tactics.formations
        snapMode: GridView.SnapToRow
        onVisibleChanged: if (visible) positionViewAtIndex(chosen, GridView.Beginning)
        onChosenChanged: positionViewAtIndex(chosen, GridView.Contain)  // a match shows them before the team is there
        delegate: Item {
            id: cell
            required property var modelData
            width: formations.cellWidth
            height: formations.cellHeight
            FormationTile {
                width: parent.width - formations.space
                height: parent.height - formations.space
                objectName: "formation-" + cell.modelData.id
                text: cell.modelData.name
                places: cell.modelData.places
                checked: root.tactics.formation === cell.modelData.id
                onClicked: root.tactics.changeFormation(cell.modelData.id)
            }
        }
    }
    Column {
        id: roles
        anchors {
            top: tabs.bottom
            topMargin: Theme.px(12)
            left: parent.left
            right: parent.right
            bottom: parent.bottom
        }
        visible: root.shown === "tactics-roles"
        spacing: Theme.px(12)
        Repeater {
            model: root.tactics.roles
            Selector {
                id: role
                required property RoleBox modelData
                objectName: modelData.name
                height: (roles.height - 3 * roles.spacing) / 4
                onPrevious: modelData.OnLeftArrow()
                onNext: modelData.OnRightArrow()
                Row {
                    spacing: Theme.px(14)
                    Magnet {
                        width: Theme.px(126)
                        visible: player !== null
                        player: role.modelData.holder
                        playing: root.tactics.isMatch
                        enabled: false
                        objectName: role.objectName + "-value"
                    }
                    Column {
                        anchors.verticalCenter: parent.verticalCenter
                        spacing: Theme.px(1)
                        Label { width: Theme.px(130); text: Texts.of(role.modelData.name); font: Theme.strong }
                        Repeater {
                            model: role.modelData.attributes
                            Row {
                                id: attribute
                                required property var modelData
                                spacing: Theme.px(8)
                                Label { width: Theme.px(28); text: attribute.modelData.value; font: Theme.figure }
                                Label {
                                    width: Theme.px(94)
                                    anchors.baseline: parent.children[0].baseline
                                    text: Texts.of(attribute.modelData.key)
                                    font: Theme.small
                                    color: Theme.inkSoft
                                }
                            }
                        }
                    }
                }
            }
        }
    }
    Column {
        id: orders
        anchors.fill: roles
        visible: root.shown === "tactics-orders"
        spacing: Theme.px(10)
        Repeater {
            model: root.tactics.instructions
            Selector {
                id: order
                required property InstructionsBox modelData
                objectName: modelData.name
                height: (orders.height - 5 * orders.spacing) / 6
                name: Texts.of(modelData.name)
                value: modelData.current ? Texts.of(modelData.current) : ""
                onPrevious: modelData.OnLeftArrow()
                onNext: modelData.OnRightArrow()
                Row {
                    spacing: Theme.px(4)
                    Repeater {
                        model: order.modelData.count
                        Rectangle {
                            required property int index
                            width: Theme.px(34)
                            height: Theme.px(6)
                            color: index === order.modelData.selected ? Theme.spot : Theme.rule
                        }
                    }
                }
            }
        }
    }
}
