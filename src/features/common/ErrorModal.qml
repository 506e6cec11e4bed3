import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

AskSheet {
    id: page

    required property ErrorModalViewModel viewModel

    question: Texts.of("error-title")
    icon: "warning"
    message: viewModel.body
    onClosed: viewModel.close()
    buttons: [
        ActionButton { text: Texts.of("close"); objectName: "close"; onClicked: page.viewModel.close() },
        ActionButton { kind: "line"; text: Texts.of("copy"); objectName: "copy"; onClicked: page.viewModel.copy() },
        ActionButton {
            kind: "line"
            text: Texts.of("send-report")
            busy: page.viewModel.sending
            objectName: "send"
            onClicked: page.viewModel.sendReport()
        }
    ]
}
