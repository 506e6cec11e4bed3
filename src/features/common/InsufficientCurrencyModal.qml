pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

Shortage {
    id: page

    required property InsufficientCurrencyModalViewModel viewModel

    veiled: false
    sheet.visible: viewModel.ready
    icon: viewModel.icon
    amount: viewModel.amount
    message: viewModel.text
    onClosed: viewModel.close()

    Repeater {
        model: page.viewModel.suggestions  // qmllint disable type
        PackOffer {
            required property ModalProductItem modelData
            required property int index
            width: parent.width
            item: modelData
            main: index === 0
            enabled: !page.viewModel.buying
            onTapped: page.viewModel.buy(item)
        }
    }
    Label {
        readonly property bool none: page.viewModel.suggestions.length === 0  // qmllint disable type
        objectName: "outcome"
        width: parent.width
        visible: !page.viewModel.failed && (none || page.viewModel.paysAtOnce)
        text: Texts.of(none ? "insufficient-currency-no-pack" : "insufficient-currency-pack-pays")
        color: Theme.inkSoft
        wrapMode: Text.Wrap
    }
    Notice {
        width: parent.width
        visible: page.viewModel.failed && page.viewModel.suggestions.length === 0  // qmllint disable type
        failed: true
        text: Texts.of("shop-not-fetched")
        action: Texts.of("fetch-again")
        onTapped: page.viewModel.load()
    }
}
