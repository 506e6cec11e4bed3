import QtQuick
import Goalward.Screens
import Goalward.Widgets

// Here a player will learn to play elsewhere. No tab leads to it as long as the training ground teaches no positions.
Item {
    id: root

    property string position
    signal assigned

    Label {
        width: parent.width
        text: Texts.of("training-position", { position: root.position })
        font: Theme.heading
        wrapMode: Text.Wrap
    }
    ActionButton {
        anchors { right: parent.right; bottom: parent.bottom }
        text: Texts.of("training-assign-position")
        onClicked: root.assigned()
    }
}
