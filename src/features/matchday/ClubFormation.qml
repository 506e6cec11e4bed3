import QtQuick
import Goalward.Cards
import Goalward.Widgets

// How a club stood: the name of its formation over a sketch of it.
Item {
    id: root

    required property PitchUIComponent pitch
    property string club
    property string eleven      // their names, where there is room
    property color color: Theme.spot

    Label { id: name; width: parent.width; text: root.pitch.formation; font: Theme.heading }
    Label {
        id: whose
        anchors.top: name.bottom
        width: parent.width
        visible: text !== ""
        text: root.club
        font: Theme.small
        color: Theme.inkSoft
    }
    FormationSketch {
        anchors {
            top: whose.visible ? whose.bottom : name.bottom
            topMargin: Theme.px(10)
            bottom: men.visible ? men.top : parent.bottom
            bottomMargin: men.visible ? Theme.px(8) : 0
        }
        width: parent.width
        places: root.pitch.men.slice(1).map(man => [man.column, man.row])
        marked: root.pitch.men.findIndex(man => man.highlighted)
        color: root.color
    }
    Label {
        id: men
        anchors.bottom: parent.bottom
        width: parent.width
        visible: text !== ""
        text: Theme.snug ? "" : root.eleven
        font: Theme.small
        color: Theme.inkSoft
        wrapMode: Text.Wrap
    }
}
