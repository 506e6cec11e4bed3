pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.DataPacks
import Goalward.Screens
import Goalward.Widgets

CoverSheet {
    id: page

    required property DataPackInfoModal viewModel

    veiled: false
    head: Texts.of("data-pack-guide")
    side.width: Theme.px(Theme.snug ? 440 : 500)
    onClosed: viewModel.close()
    cover: Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.px(28) }
        spacing: Theme.px(Theme.snug ? 8 : 18)
        Repeater {
            model: 4
            Row {
                id: step
                required property int index
                width: parent.width
                spacing: Theme.px(16)
                Label {
                    id: number
                    width: Theme.px(34)
                    text: step.index + 1
                    font: Theme.title
                    color: Theme.second
                    lineHeight: 0.9
                }
                Label {
                    width: step.width - number.width - step.spacing
                    text: Texts.of("data-pack-info-step-" + (step.index + 1))
                    font: Theme.lead
                    color: Theme.spotInk
                    wrapMode: Text.Wrap
                    anchors.verticalCenter: parent.verticalCenter
                }
            }
        }
    }
    Label { id: head; text: Texts.of("data-pack-guide-example"); font: Theme.figure }
    Flickable {
        anchors {
            top: head.bottom
            topMargin: Theme.px(10)
            bottom: copy.top
            bottomMargin: Theme.px(14)
            left: parent.left
            right: parent.right
        }
        contentHeight: code.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        T.ScrollBar.vertical: ScrollMark {}
        // Tabs are wide on a page.
        Label {
            id: code
            width: parent.width
            text: page.viewModel.example.replace(/\t/g, "  ").replace(/\r/g, "")
            textFormat: Text.PlainText
            font: Theme.small
        }
    }
    ActionButton {
        id: copy
        anchors.bottom: parent.bottom
        width: parent.width
        icon.name: page.viewModel.copied ? "check" : "contract"
        text: Texts.of(page.viewModel.copied ? "data-pack-guide-copied" : "data-pack-guide-copy")
        objectName: "copy"
        onClicked: page.viewModel.copyToClipboard()
    }
}
