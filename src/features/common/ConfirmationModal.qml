import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

AskSheet {
    id: page

    required property ConfirmationModalViewModel viewModel

    question: viewModel.title
    message: viewModel.message
    icon: "whistle"
    onClosed: viewModel.cancel()
    buttons: [
        ActionButton { text: Texts.of("confirm"); objectName: "confirm"; onClicked: page.viewModel.confirm() },
        ActionButton {
            kind: "line"
            text: Texts.of("cancel")
            objectName: "cancel"
            onClicked: page.viewModel.cancel()
        }
    ]
}
