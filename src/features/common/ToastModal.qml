import QtQuick
import Goalward.Common
import Goalward.Widgets

Item {
    id: page

    required property ToastModalViewModel viewModel

    Toast {
        parent: page.Window.contentItem ?? page     // above the assistant's notes, which stay longer
        z: 2
        visible: page.visible && text !== ""
        text: page.viewModel.text
        shown: page.visible
        objectName: "toast"
    }
}
