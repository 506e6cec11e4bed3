import QtQuick
import Goalward.Common
import Goalward.Game
import Goalward.Update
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

        // The centre circle, as the pitch lies under the shirts.
        Rectangle {
            anchors { horizontalCenter: shirt.horizontalCenter; verticalCenter: shirt.verticalCenter; verticalCenterOffset: Theme.px(40) }
            width: Theme.px(560)
            height: width
            radius: width / 2
            color: "transparent"
            border { width: Theme.px(7); color: Theme.spotDeep }
        }
        Shirt {
            size: shirt.size
            x: parent.width - width * 0.92
            y: Theme.px(46)
            rotation: 8
            edge: Theme.px(6)
            body: Theme.second
            figure: Theme.spot
        }
        Shirt {
            id: shirt
            size: Theme.px(420)
            x: parent.width - width * 1.46
            y: Theme.px(104)
            rotation: -6
            edge: Theme.px(6)
            pattern: "sash"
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
        visible: !page.viewModel.error.visible && !page.viewModel.update.visible
        Label { text: page.viewModel.text; font: Theme.lead; objectName: "loadingText" }
        ProgressBar { width: parent.width; targetAmount: page.viewModel.progress }
    }
    FrontEndErrorPanel {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin }
        modal: page.viewModel.error
    }
    AppUpdatePanel {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin }
        modal: page.viewModel.update
    }
}
