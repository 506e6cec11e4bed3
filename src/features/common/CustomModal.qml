import Goalward.Common
import Goalward.Widgets

DialogSheet {
    id: page

    required property CustomModalViewModel viewModel

    title: viewModel.title
    message: viewModel.message
    onClosed: viewModel.cancel()

    ActionButton { text: page.viewModel.confirmText; objectName: "confirm"; onClicked: page.viewModel.confirm() }
    ActionButton { visible: text !== ""; kind: "line"; text: page.viewModel.cancelText; objectName: "cancel"; onClicked: page.viewModel.cancel() }
}
