pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// The steps of a wizard; the current one is printed black.
Row {
    id: root

    property int stepCount: 4
    property int currentStepIndex: 0

    spacing: Theme.px(6)
    Accessible.role: Accessible.Indicator
    Accessible.name: (currentStepIndex + 1) + "/" + stepCount

    Repeater {
        model: root.stepCount
        Rectangle {
            id: step
            required property int index
            readonly property bool isOn: index === root.currentStepIndex
            readonly property bool isDone: index < root.currentStepIndex
            width: Theme.px(34)
            height: Theme.px(34)
            scale: isOn ? 1.1 : 1
            color: isOn ? Theme.ink : isDone ? Theme.spotTint : "transparent"
            border { width: isOn || isDone ? 0 : Theme.hair; color: Theme.inkFaint }
            Behavior on scale { NumberAnimation { duration: 100; easing: Ease.smoother } }
            Behavior on color { ColorAnimation { duration: 100 } }
            Label {
                anchors.centerIn: parent
                text: step.index + 1
                font: Theme.figure
                color: step.isOn ? Theme.paper : step.isDone ? Theme.ink : Theme.inkSoft
            }
        }
    }
}
