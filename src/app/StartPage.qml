import QtQuick
import Goalward.Common
import Goalward.Game
import Goalward.Widgets

// What the player sees while the game gets ready.
Page {
    id: page

    required property StartUp viewModel

    visible: !viewModel.open

    Rectangle {
        width: parent.width
        height: Math.round(parent.height * 0.62)
        color: Theme.spot
        clip: true

        Shirt {
            anchors { right: parent.right; rightMargin: Theme.px(90); top: parent.top; topMargin: Theme.px(80) }
            width: Theme.px(420)
            height: width
            rotation: 9
        }
        Label {
            anchors { left: parent.left; leftMargin: Theme.margin; bottom: parent.bottom; bottomMargin: Theme.px(10) }
            text: "Goalward"
            font: Theme.poster
            color: Theme.second
        }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin; bottomMargin: Theme.px(80) }
        spacing: Theme.px(14)
        visible: !page.viewModel.error.visible
        Label { text: page.viewModel.text; font: Theme.lead; objectName: "loadingText" }
        ProgressBar { width: parent.width; targetAmount: page.viewModel.progress }
    }
    FrontEndErrorPanel {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin }
        modal: page.viewModel.error
    }
}
