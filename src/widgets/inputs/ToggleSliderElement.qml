import QtQuick
import Goalward.Widgets

// A toggle and a slider of one name: whether something counts, and how much.
Item {
    id: root

    property string name
    property alias toggle: toggle
    property alias slider: slider

    implicitWidth: Theme.px(420)
    implicitHeight: Theme.touch

    Toggle { id: toggle; objectName: root.name + ".Toggle"; text: root.name; width: root.width * 0.5 }
    Slider {
        id: slider
        objectName: root.name + ".Slider"
        anchors { left: toggle.right; right: parent.right }
        enabled: toggle.checked
        Accessible.name: root.name
    }
}
