import QtQuick
import Goalward.Screens
import Goalward.Widgets

// qmllint disable unqualified

// A page of the album with a place for each player who trains on his own. At its end stands the house that makes it
// longer.
ListView {
    id: root

    property int capacity       // the level of the training places
    property string room        // and what it gives
    readonly property real cell: Math.min(Theme.px(Theme.snug ? 204 : 236),
        Math.max(Theme.px(178), (width + spacing) / (count + 1) - spacing))
    signal buildTapped

    orientation: ListView.Horizontal
    spacing: Theme.px(12)
    clip: contentWidth > width
    boundsBehavior: Flickable.StopAtBounds
    footer: Item {
        width: root.cell + root.spacing
        height: root.height
        FacilityTile {
            x: root.spacing
            width: root.cell
            height: parent.height
            name: Texts.of("facility-name-training-capacity")
            fact: root.room
            house { level: root.capacity; roof: "gable"; sign: "squad"; glows: true }
            onClicked: root.buildTapped()
        }
    }
}
