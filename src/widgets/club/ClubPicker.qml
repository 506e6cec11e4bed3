pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// Chooses a badge or a kit out of those that the player owns: the choice hangs large at the left, the others beside it.
CoverSheet {
    id: root

    property bool kits: false
    property var options: []        // records as for ClubBadge or ClubShirt
    property int choice: 0
    property int taken: -1          // what is worn on the other side and can't be chosen
    property string takenText
    signal confirmed(int index)

    component Piece: Item {
        id: piece
        property var dress
        property real size
        property real edge
        width: size
        height: size
        ClubShirt { visible: root.kits; size: piece.size; edge: piece.edge; club: piece.dress }
        ClubBadge {
            visible: !root.kits
            size: piece.size
            edge: piece.edge ? Theme.white : Theme.ink
            club: piece.dress
        }
    }

    cover: [
        Piece {
            anchors {
                horizontalCenter: parent.horizontalCenter
                verticalCenter: parent.verticalCenter
                verticalCenterOffset: -bench.height / 2
            }
            size: Math.min(parent.width * 0.84, (parent.height - bench.height) * 0.86)
            edge: Theme.px(7)
            dress: root.options[root.choice]
        },
        Rectangle {
            id: bench
            anchors.bottom: parent.bottom
            width: parent.width
            height: Theme.touch + Theme.px(Theme.snug ? 32 : 56)
            color: Theme.spotDeep
            ActionButton {
                anchors {
                    left: parent.left
                    right: parent.right
                    margins: Theme.px(28)
                    verticalCenter: parent.verticalCenter
                }
                kind: "second"
                text: root.kits ? Texts.of("wear-this-kit") : Texts.of("wear-this-badge")
                objectName: "confirm"
                onClicked: root.confirmed(root.choice)
            }
        }
    ]
    ChoiceGrid {
        columns: 4
        cellHeight: cellWidth
        model: root.options
        delegate: ChoiceTile {
            id: tile
            required property var modelData
            required property int index
            enabled: index !== root.taken
            text: enabled ? "" : root.takenText
            checked: index === root.choice
            objectName: "option-" + index
            onClicked: root.choice = index
            Piece {
                anchors.centerIn: parent
                opacity: tile.enabled ? 1 : 0.3
                size: tile.pictureSize
                edge: tile.checked ? Theme.px(3) : 0
                dress: tile.modelData
            }
        }
    }
}
