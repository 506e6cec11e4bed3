pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens

// Three blocks that breathe one after the other. What is pending for a moment only doesn't make them appear, nor what a
// page shows something else for.
Item {
    id: view

    required property LoadingSpinnerViewModel viewModel
    readonly property bool isNeeded: viewModel.visible && (Waits.seen === 0 || viewModel.departing)

    // Over the page that gives way to another scene.
    Rectangle {
        anchors.fill: parent
        color: "black"
        opacity: view.viewModel.departing ? 0.4 : 0
        visible: opacity > 0
        Behavior on opacity { NumberAnimation { duration: 120 } }
    }
    MouseArea {
        anchors.fill: parent
        visible: view.viewModel.departing
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Row {
        id: blocks
        objectName: "loading-spinner"
        anchors.centerIn: parent
        spacing: view.height / 90
        opacity: 0
        visible: opacity > 0

        states: State { name: "needed"; when: view.isNeeded; PropertyChanges { target: blocks; opacity: 1 } }
        transitions: [
            Transition {
                to: "needed"
                SequentialAnimation {
                    PauseAnimation { duration: 300 }
                    NumberAnimation { property: "opacity"; duration: 120 }
                }
            },
            Transition { from: "needed"; NumberAnimation { property: "opacity"; duration: 120 } }
        ]
        Repeater {
            model: 3
            Rectangle {
                id: block
                required property int index

                width: view.height / 40
                height: width
                color: "black"
                border { color: "white"; width: width / 9 }

                SequentialAnimation on scale {
                    running: view.isNeeded
                    loops: Animation.Infinite
                    PauseAnimation { duration: 150 * block.index }
                    NumberAnimation { to: 0.5; duration: 450; easing.type: Easing.InOutSine }
                    NumberAnimation { to: 1; duration: 450; easing.type: Easing.InOutSine }
                    PauseAnimation { duration: 150 * (2 - block.index) }
                }
            }
        }
    }
}
