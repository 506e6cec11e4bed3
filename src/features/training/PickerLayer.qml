import QtQuick
import Goalward.Training

// Qt 6.4 can't load components that are bound to their page, and without that its qmllint knows no id of the page
// there.
// qmllint disable unqualified

// The choice of a player lies over the page and the bars around it, and below whatever the game tells meanwhile.
Item {
    id: root

    required property Training_SelectPlayerPanel panel

    function frame() {
        let item = root
        while (item.parent && item.parent !== root.Window.contentItem)
            item = item.parent
        return item
    }

    Loader {
        parent: root.frame()
        z: 2    // the bars have 1
        anchors.fill: parent
        active: root.panel.isOpen
        visible: root.visible
        sourceComponent: TrainingPicker { panel: root.panel }
        onLoaded: item.forceActiveFocus()
    }
}
