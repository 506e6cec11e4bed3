import QtQuick
import QtQuick.Templates as T
import Goalward.Console
import Goalward.Widgets

TestBench {
    id: page

    required property APITestScreenViewModel viewModel

    bench: viewModel
    title: "APITestScreen"
    actions: ["GET", "POST", "PUT", "PATCH", "DELETE"]
    onPressed: index => viewModel.send(actions[index])

    Flickable {
        anchors.fill: parent
        contentHeight: said.height
        onContentHeightChanged: contentY = Math.max(0, contentHeight - height)
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        Label {
            id: said
            width: parent.width
            text: page.viewModel.debugText
            font: Theme.small
            wrapMode: Text.WrapAnywhere
            objectName: "debug-text"
        }
        T.ScrollBar.vertical: ScrollMark {}
    }
}
