pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

CoverSheet {
    id: page

    required property TermsModalViewModel viewModel

    veiled: false
    head: Texts.of("terms")
    onClosed: viewModel.close()
    cover: Label {
        x: Theme.px(20)
        anchors { bottom: parent.bottom; bottomMargin: -Theme.px(30) }
        text: "§"
        font.family: Theme.headFile.name
        font.pixelSize: Theme.px(Theme.snug ? 300 : 420)
        color: Theme.spotDeep
    }

    Flickable {
        anchors {
            top: parent.top
            bottom: foot.top
            left: parent.left
            right: parent.right
            bottomMargin: Theme.px(12)
        }
        contentHeight: text.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        T.ScrollBar.vertical: ScrollMark {}
        Column {
            id: text
            width: parent.width - Theme.px(40)
            Repeater {
                model: ["club", "fair", "kept", "paying", "leaving"]
                Column {
                    id: article
                    required property string modelData
                    width: parent.width
                    bottomPadding: Theme.px(18)
                    Label { width: parent.width; text: Texts.of("terms-" + article.modelData); font: Theme.figure }
                    Label {
                        width: parent.width
                        text: Texts.of("terms-" + article.modelData + "-text")
                        font: Theme.lead
                        wrapMode: Text.Wrap
                    }
                }
            }
        }
    }
    Column {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        spacing: Theme.px(10)
        Rectangle { width: parent.width; height: Theme.px(2); color: Theme.ink }
        Toggle {
            width: parent.width
            text: Texts.of("terms-marketing")
            checked: page.viewModel.marketing
            objectName: "marketing"
            onToggled: page.viewModel.marketing = checked
        }
        ActionButton {
            width: parent.width
            text: Texts.of("terms-accept")
            busy: page.viewModel.isAccepted
            objectName: "accept"
            onClicked: page.viewModel.accept()
        }
    }
}
