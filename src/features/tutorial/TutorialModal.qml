pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Goalward.Screens
import Goalward.Tutorial
import Goalward.Widgets

// The assistant manager shows the game: what she speaks of lies in the light on its own page, and her hand says when it
// is the manager's turn.
FocusScope {
    id: page

    required property TutorialModalViewModel viewModel
    readonly property string turn: viewModel.turn
    // She never stands before what she speaks of, nor before her hand.
    readonly property rect stand: {
        const side = Math.max(Theme.margin, Theme.safeLeft, Theme.safeRight)
        const wide = width - slip.width - 2 * side, high = height - slip.height - 2 * Theme.gap
        const at = place => Qt.rect(side + wide * (place % 3) / 2, Theme.gap + high * Math.floor(place / 3) / 2,
            slip.width, slip.height)
        const hidden = (a, b, air) => a.x < b.x + b.width && b.x < a.x + a.width
            && a.y < b.y + b.height + air && b.y < a.y + a.height + air
        const free = place => !light.holes.some(hole => hidden(at(place), hole, turn ? hand.size : 0))
        return at([viewModel.position, 8, 6, 2, 0, 5, 3, 7, 1].find(free) ?? viewModel.position)
    }

    anchors.fill: parent
    Accessible.role: Accessible.Dialog

    TabFence { enabled: page.turn === "" }
    Item {
        anchors.fill: parent
        visible: !page.viewModel.carried

        CutOut {
            id: light
            items: page.viewModel.lit
            live: page.turn !== ""
            edge: page.turn ? Theme.second : Theme.white
            onTapped: page.viewModel.release()
        }
        Shape {     // from what he takes to where it belongs
            visible: page.turn === "drag"
            anchors.fill: parent
            ShapePath {
                fillColor: "transparent"
                strokeColor: Theme.white
                strokeWidth: Theme.px(8)
                capStyle: ShapePath.FlatCap
                PathPolyline { path: [hand.from, hand.to] }
            }
            ShapePath {
                fillColor: "transparent"
                strokeColor: Theme.ink
                strokeWidth: Theme.px(4)
                capStyle: ShapePath.FlatCap
                strokeStyle: ShapePath.DashLine
                dashPattern: [2.2, 1.6]
                PathPolyline { path: [hand.from, hand.to] }
            }
        }
        Hand {
            id: hand
            readonly property rect first: light.holes[0] ?? Qt.rect(0, 0, 0, 0)
            readonly property rect last: light.holes[light.holes.length - 1] ?? first
            readonly property bool above: first.y > page.height / 2
            readonly property point from: Qt.point(first.x + first.width / 2,
                page.turn === "drag" || above ? first.y : first.y + first.height)
            readonly property point to: page.turn === "drag"
                ? Qt.point(last.x + last.width / 2, last.y + last.height)
                : Qt.point(from.x, from.y + Theme.px(above ? 12 : -12))
            property real way
            visible: page.turn !== "" && light.holes.length > 0
            x: from.x + (to.x - from.x) * way
            y: from.y + (to.y - from.y) * way
            rotation: page.turn === "drag" ? -60 : above ? 180 : 0
            SequentialAnimation on way {
                running: hand.visible
                loops: Animation.Infinite
                NumberAnimation { from: 0; to: 1; duration: Theme.slow; easing.type: Easing.InOutQuad }
                PauseAnimation { duration: Theme.calm }
            }
        }
        AssistantSlip {
            id: slip
            x: page.stand.x
            y: page.stand.y
            width: Theme.px(388)
            title: page.viewModel.title
            text: page.viewModel.text
            Behavior on x {
                enabled: page.visible
                NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
            }
            Behavior on y {
                enabled: page.visible
                NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
            }

            Row {
                anchors.verticalCenter: buttons.verticalCenter
                spacing: Theme.px(5)
                Repeater {
                    model: page.viewModel.steps > 1 ? page.viewModel.steps : 0
                    Rectangle {
                        required property int index
                        width: Theme.px(8)
                        height: width
                        color: Theme.ink
                        opacity: index === page.viewModel.step ? 1 : 0.25
                    }
                }
            }
            Row {
                id: buttons
                anchors.right: parent.right
                spacing: Theme.px(8)
                IconButton {
                    visible: page.viewModel.canGoBack
                    icon.name: "left"
                    text: Texts.of("back")
                    objectName: "tour-back"
                    onClicked: page.viewModel.previous()
                }
                ActionButton {
                    visible: enabled
                    enabled: page.turn === "" || page.viewModel.lost
                    text: Texts.of(page.viewModel.step === page.viewModel.steps - 1 ? "tutorial-done" : "next")
                    focus: true
                    objectName: "tour-next"
                    onClicked: page.viewModel.next()
                }
                Label {
                    visible: page.turn !== "" && !page.viewModel.lost
                    height: Theme.touch
                    text: Texts.of("tutorial-your-turn")
                    font: Theme.figure
                    color: Theme.spotText
                }
            }
        }
    }
}
