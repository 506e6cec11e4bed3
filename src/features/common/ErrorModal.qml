import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

DialogSheet {
    id: sheet

    required property ErrorModalViewModel viewModel

    title: Texts.of("error-title")
    text: viewModel.message

    Row {
        spacing: Theme.px(12)
        ActionButton { text: Texts.of("close"); objectName: "close"; onClicked: sheet.viewModel.close() }
        ActionButton { kind: "line"; text: Texts.of("copy"); objectName: "copy"; onClicked: sheet.viewModel.copy() }
        ActionButton { kind: "line"; text: Texts.of("send-report"); enabled: !sheet.viewModel.reported; objectName: "report"; onClicked: sheet.viewModel.report() }
    }
}
