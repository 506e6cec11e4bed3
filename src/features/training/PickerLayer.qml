import QtQuick
import Goalward.Training

// Qt 6.4 can't load components that are bound to their page, and without that its qmllint knows no id of the page there.
// qmllint disable unqualified

// The choice of a player lies over the whole window, wherever its page stands.
Item {
    id: root

    required property Training_SelectPlayerPanel panel

    Loader {
        parent: root.Window.contentItem
        anchors.fill: parent
        active: root.panel.isOpen
        visible: root.visible
        sourceComponent: TrainingPicker { panel: root.panel }
    }
}
