import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

DialogSheet {
    id: sheet

    required property InsufficientCurrencyModalViewModel viewModel

    title: viewModel.title
    text: viewModel.message

    Column {
        width: parent.width
        visible: !sheet.viewModel.ready
        Repeater { model: 2; Waiting { width: parent.width } }
    }
    Column {
        width: parent.width
        visible: sheet.viewModel.offers.length > 0
        Rectangle { width: parent.width; height: Theme.hair; color: Theme.inkFaint }
        Repeater {
            model: sheet.viewModel.offers
            Item {
                id: offer
                required property ModalProductItem modelData
                width: parent.width
                height: Theme.px(76)
                Icon { id: stamp; name: offer.modelData.icon; size: Theme.px(34); color: Theme.spotText; anchors.verticalCenter: parent.verticalCenter }
                Label { anchors { left: stamp.right; leftMargin: Theme.px(14); right: buy.left; verticalCenter: parent.verticalCenter } text: offer.modelData.amount; font: Theme.heading }
                ActionButton {
                    id: buy
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    kind: "quiet"
                    busy: sheet.viewModel.buying
                    text: Texts.of("buy-for", { price: offer.modelData.price })
                    objectName: "buy"
                    onClicked: sheet.viewModel.buy(offer.modelData)
                }
                Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.hair; color: Theme.inkFaint }
            }
        }
    }
    ActionButton { kind: "line"; text: Texts.of("close"); enabled: !sheet.viewModel.buying; objectName: "close"; onClicked: sheet.viewModel.close() }
}
