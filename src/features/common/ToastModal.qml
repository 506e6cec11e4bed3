import QtQuick
import Goalward.Common
import Goalward.Widgets

Item {
    id: page

    required property ToastModalViewModel viewModel

    Rectangle {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.px(84) }
        width: text.width + Theme.px(56)
        height: text.height + Theme.px(32)
        color: Theme.ink
        border { width: Theme.px(3); color: Theme.white }
        visible: text.text !== ""

        Label {
            id: text
            anchors.centerIn: parent
            width: Math.min(implicitWidth, page.width - 2 * Theme.margin - Theme.px(56))
            text: page.viewModel.text
            font: Theme.strong
            color: Theme.blackInk
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            objectName: "toast"
            Accessible.role: Accessible.AlertMessage
        }
    }
}
