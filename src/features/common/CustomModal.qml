import Goalward.Common
import Goalward.Widgets

AskSheet {
    id: page

    required property CustomModalViewModel viewModel

    question: viewModel.title
    message: viewModel.message
    icon: viewModel.icon
    onClosed: viewModel.cancel()
    buttons: [
        ActionButton {
            kind: page.viewModel.isFinal ? "stop" : "spot"
            text: page.viewModel.confirmText
            objectName: "confirm"
            onClicked: page.viewModel.confirm()
        },
        ActionButton {
            visible: text !== ""
            kind: "line"
            text: page.viewModel.cancelText
            objectName: "cancel"
            onClicked: page.viewModel.cancel()
        }
    ]
}
