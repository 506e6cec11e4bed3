import QtQuick
import Goalward.Common
import Goalward.Widgets

Item {
    id: toast

    required property ToastModalViewModel viewModel

    Rectangle {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.px(84) }
        width: Math.min(toast.width - 2 * Theme.margin, Math.ceil(words.implicitWidth) + Theme.px(48))
        height: words.height + Theme.px(28)
        color: Theme.ink
        Label {
            id: words
            anchors.centerIn: parent
            width: Math.min(Math.ceil(implicitWidth), toast.width - 2 * Theme.margin - Theme.px(48))
            text: toast.viewModel.message
            color: Theme.paper
            wrapMode: Text.Wrap
            objectName: "toast"
            Accessible.role: Accessible.AlertMessage
        }
    }
}
