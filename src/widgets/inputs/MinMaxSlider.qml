import QtQuick
import QtQuick.Templates as T
import Goalward.Screens
import Goalward.Widgets

// A range of whole numbers: two handles that keep their distance. Set minValue and maxValue to move them; moved tells
// where the player left them.
Item {
    id: root

    property string label
    property int from: 0
    property int to: 100
    property int minDistance: 10
    property int minValue: from
    property int maxValue: to
    readonly property int low: Math.round(range.first.value)
    readonly property int high: Math.round(range.second.value)
    signal moved(int low, int high)

    implicitWidth: Theme.px(320)
    implicitHeight: head.height + range.height
    onMinValueChanged: range.first.value = minValue
    onMaxValueChanged: range.second.value = maxValue

    Label { id: head; text: root.label }
    Label { anchors.right: parent.right; text: root.low + "–" + root.high; font: Theme.strong }
    T.RangeSlider {
        id: range
        anchors.top: head.bottom
        width: parent.width
        height: Theme.touch
        from: root.from
        to: root.to
        stepSize: 1
        snapMode: T.RangeSlider.SnapAlways
        Accessible.name: root.label + ", " + root.low + "–" + root.high
        Component.onCompleted: setValues(root.minValue, root.maxValue)
        first.onMoved: {
            first.value = Math.min(first.value, root.high - root.minDistance)
            root.moved(root.low, root.high)
        }
        second.onMoved: {
            second.value = Math.max(second.value, root.low + root.minDistance)
            root.moved(root.low, root.high)
        }
        background: Item {
            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width
                height: Theme.px(6)
                color: Theme.rule
                Rectangle {
                    x: range.first.handle.x
                    width: range.second.handle.x - x
                    height: parent.height
                    color: Theme.spot
                }
            }
        }
        first.handle: SliderHandle {
            x: range.first.visualPosition * (range.width - width)
            y: (range.height - height) / 2
            pressed: range.first.pressed
            focused: activeFocus && Keyboard.used
        }
        second.handle: SliderHandle {
            x: range.second.visualPosition * (range.width - width)
            y: (range.height - height) / 2
            pressed: range.second.pressed
            focused: activeFocus && Keyboard.used
        }
    }
}
