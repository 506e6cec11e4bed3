import QtQuick

// Says what its view model was shown with, and passes a tap or the space key on to it.
Rectangle {
    id: page

    required property var viewModel

    Text { objectName: page.viewModel.name; text: page.viewModel.text }
    MouseArea {
        objectName: page.viewModel.name + "-button"
        focus: true
        x: 100; width: 100; height: 40
        onClicked: page.viewModel.press()
        Keys.onSpacePressed: page.viewModel.press()
    }
    Item {
        anchors { fill: parent; topMargin: 300 }
        children: page.viewModel.tabs ? [page.viewModel.tabs] : []
    }
}
