import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

Modal {
    id: page

    required property InsufficientCurrencyModalViewModel viewModel

    veiled: false
    onClosed: viewModel.close()
    sheet {
        visible: viewModel.ready
        width: Math.min(width - 2 * Theme.margin, Theme.px(860))
        height: Math.min(height - 2 * Theme.gap, Theme.px(400))
    }

    Rectangle {
        id: lack
        width: Theme.px(300)
        height: parent.height
        color: Theme.spot
        clip: true

        Icon {
            anchors { left: parent.left; leftMargin: -Theme.px(50); bottom: parent.bottom; bottomMargin: -Theme.px(50) }
            name: page.viewModel.icon
            size: Theme.px(300)
            color: Theme.spotDeep
        }
        Label {
            x: Theme.px(28)
            y: Theme.px(20)
            width: parent.width - 2 * x
            text: page.viewModel.amount
            font: Theme.poster
            fontSizeMode: Text.HorizontalFit
            color: Theme.second
        }
    }
    Column {
        anchors { left: lack.right; right: parent.right; top: parent.top; margins: Theme.px(28) }
        spacing: Theme.px(10)

        Label { width: parent.width - Theme.touch; text: Texts.of("insufficient-currency"); font: Theme.title; wrapMode: Text.Wrap; objectName: "title" }
        Label { width: parent.width; text: page.viewModel.text; font: Theme.lead; wrapMode: Text.Wrap; objectName: "text" }
        Repeater {
            model: page.viewModel.suggestions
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
        Notice {
            width: parent.width
            visible: page.viewModel.failed && page.viewModel.suggestions.length === 0
            failed: true
            text: Texts.of("shop-not-fetched")
            action: Texts.of("fetch-again")
            onTapped: page.viewModel.load()
        }
    }
    IconButton { anchors { right: parent.right; top: parent.top; margins: Theme.px(8) } icon.name: "close"; text: Texts.of("close"); objectName: "close"; onClicked: page.viewModel.close() }
}
