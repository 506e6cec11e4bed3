import QtQuick

// Says what its view model was shown with, passes a tap and the space key on to it, and shows its tabs.
Rectangle {
    id: page

    required property var viewModel

    Text { objectName: page.viewModel.name; text: page.viewModel.text }
    MouseArea {
        objectName: page.viewModel.name + "-button"
        focus: true
        x: 100
        width: 100
        height: 40
        onClicked: page.viewModel.press()
        Keys.onSpacePressed: page.viewModel.press()
    }
    Row {
        y: 50
        Repeater {
            model: page.viewModel.tabs.tabs
            MouseArea {
                required property var modelData
                objectName: modelData.text + (modelData.selected ? "-selected" : "")
                width: 100
                height: 40
                onClicked: page.viewModel.tabs.press(modelData)
            }
        }
    }
    Item {
        anchors { fill: parent; topMargin: 100 }
        children: [page.viewModel.tabs.container]
    }
}
