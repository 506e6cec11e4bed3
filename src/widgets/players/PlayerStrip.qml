import QtQuick
import Goalward.Widgets

// A player in brief: face, name, position, condition, rating.
Card {
    id: root

    property alias portrait: face
    property string name
    property string about
    property real condition: 100
    property real rating

    live: true
    text: name
    implicitHeight: Theme.px(Theme.snug ? 88 : 118)

    Portrait { id: face; width: root.height * 0.95; height: parent.height; ground: Theme.second }
    Column {
        anchors { left: face.right; right: rating.left; verticalCenter: parent.verticalCenter; margins: Theme.px(16) }
        spacing: Theme.px(5)
        Label { width: parent.width; text: root.name; font: Theme.figure }
        Label { width: parent.width; text: root.about; color: Theme.inkSoft }
        ProgressBar { width: parent.width; targetAmount: root.condition; maxAmount: 100; fill: Theme.ink }
    }
    RatingChip { id: rating; rating: root.rating; large: true; anchors { right: parent.right; rightMargin: Theme.px(16); verticalCenter: parent.verticalCenter } }
}
