import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

AskSheet {
    id: page

    required property SecureActionModalViewModel viewModel
    property bool tried: false      // to tap the button that has to be held

    question: viewModel.title
    message: viewModel.message
    side.color: Theme.stop
    icon: "warning"
    stamp: Theme.stopInk
    canClose: true
    tall: 430
    onClosed: viewModel.cancel()
    buttons: [
        HoldButton {
            text: page.viewModel.confirmText
            enabled: tick.checked
            width: Theme.px(240)
            objectName: "hold"
            onPressed: page.tried = true
            onCompleted: page.viewModel.confirm()
        },
        ActionButton {
            kind: "line"
            text: page.viewModel.cancelText
            objectName: "cancel"
            onClicked: page.viewModel.cancel()
        }
    ]

    Toggle { id: tick; text: Texts.of("i-know-it-is-final"); objectName: "tick" }
    Label {
        visible: page.tried
        width: parent.width
        text: page.viewModel.tooltip
        color: Theme.inkSoft
        objectName: "tooltip"
    }
}
