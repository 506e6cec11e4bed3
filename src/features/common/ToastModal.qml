import QtQuick
import Goalward.Common
import Goalward.Widgets

Item {
    id: page

    required property ToastModalViewModel viewModel

    Toast { visible: text !== ""; text: page.viewModel.text; shown: page.visible; objectName: "toast" }
}
