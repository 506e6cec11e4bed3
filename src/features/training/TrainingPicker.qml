pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Squad
import Goalward.Training
import Goalward.Widgets

// Who takes a free place, and what he trains there. His card fills in at the left while one chooses.
CoverSheet {
    id: sheet

    required property Training_SelectPlayerPanel panel
    readonly property bool found: panel.slot !== null
    readonly property real edge: Theme.px(Theme.snug ? 14 : 24)

    title: Texts.of(found ? "training-select-a-drill" : "training-select-a-player")
    beside: Legend { visible: sheet.found; anchors.verticalCenter: parent.verticalCenter }
    onClosed: panel.close()
    cover: [
        EmptyFrame {
            visible: !sheet.found
            enabled: false
            anchors { fill: parent; margins: sheet.edge }
            text: Texts.of("training-place", { number: sheet.panel.place })
            hint: Texts.of("training-place-hint")
            icon.name: "training"
            face: Theme.spotInk
            stamp: Theme.second
            ground: Theme.spotDeep
        },
        PlayerSlot {
            visible: sheet.found
            anchors { fill: parent; margins: sheet.edge; bottomMargin: Theme.touch + Theme.px(Theme.snug ? 24 : 40) }
            planned: true
            lines: 4
            one: sheet.panel.slot
            name: one?.picture.name ?? ""
        },
        ActionButton {
            objectName: "assign"
            visible: sheet.found
            enabled: sheet.panel.drills.length > 0
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: sheet.edge }
            kind: "second"
            icon.name: "plus"
            text: Texts.of("training-assign", { number: sheet.panel.place })
            onClicked: sheet.panel.assignDrillTrainingToSlot()
        }
    ]

    Training_SelectPlayerPosition {
        visible: sheet.found && sheet.panel.learnsPosition
        anchors.fill: parent
        position: sheet.panel.slot?.picture.place ?? ""
        onAssigned: sheet.panel.assignDrillTrainingToSlot()
    }
    Item {
        visible: sheet.found && !sheet.panel.learnsPosition
        anchors.fill: parent
        TabStrip {
            id: kinds
            width: parent.width
            readonly property int shown: sheet.panel.category
            function follow() { setCurrentIndex(shown) }
            onShownChanged: follow()
            // When all tabs are there.
            onCountChanged: Qt.callLater(follow)  // qmllint disable type
            Repeater {
                model: sheet.panel.categories
                Tab {
                    required property string modelData
                    required property int index
                    objectName: modelData
                    text: Texts.of(modelData)
                    onClicked: sheet.panel.chooseCategory(index)
                }
            }
        }
        Link {
            objectName: "another"
            anchors.right: parent.right
            height: kinds.height
            text: Texts.of("training-another-player")
            onClicked: sheet.panel.back()
        }
        Item {
            anchors {
                top: kinds.bottom
                topMargin: Theme.px(12)
                left: parent.left
                right: parent.right
                bottom: parent.bottom
            }
            ChoiceGrid {
                model: sheet.panel.drills
                delegate: DrillTile {
                    required property var modelData
                    required property int index
                    objectName: modelData.id
                    drill: modelData.id
                    text: modelData.name
                    trains: modelData.trains
                    level: modelData.level
                    effort: modelData.effort
                    checked: index === sheet.panel.drill
                    onClicked: sheet.panel.chooseDrill(index)
                }
            }
        }
    }
    SquadTableView {
        visible: !sheet.found
        anchors { fill: parent; leftMargin: -Theme.margin; rightMargin: -Theme.margin }
        squad: sheet.panel.squad
    }
}
