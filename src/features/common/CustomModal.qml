import QtQuick
import Goalward.Common
import Goalward.Widgets

DialogSheet {
    id: sheet

    required property CustomModalViewModel viewModel

    title: viewModel.title
    text: viewModel.message

    Row {
        spacing: Theme.px(12)
        ActionButton { text: sheet.viewModel.confirmText; objectName: "confirm"; onClicked: sheet.viewModel.confirm() }
        ActionButton { visible: text !== ""; kind: "line"; text: sheet.viewModel.cancelText; objectName: "cancel"; onClicked: sheet.viewModel.cancel() }
    }
}
