pragma ComponentBehavior: Bound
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
        height: Math.min(height - 2 * Theme.gap, Math.max(Theme.px(270), offers.y + offers.height + Theme.px(16)))
    }

    Rectangle {
        id: lack
        width: Theme.px(300)
        height: parent.height
        color: Theme.spot
        clip: true

        Icon {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: -Theme.px(100) }
            rotation: -14
            name: page.viewModel.icon
            size: Theme.px(340)
            color: Theme.spotDeep
        }
        Label { x: Theme.px(28); y: Theme.px(24); text: Texts.of("missing"); font: Theme.lead; color: Theme.spotInk }
        Label {
            x: Theme.px(28)
            y: Theme.px(44)
            width: parent.width - 2 * x
            text: page.viewModel.amount
            font: Theme.poster
            fontSizeMode: Text.HorizontalFit
            color: Theme.second
        }
    }
    Item {
        id: words
        anchors { left: lack.right; right: parent.right; margins: Theme.px(28) }
        y: Theme.px(20)
        height: text.y + text.height

        Label { id: title; width: parent.width - Theme.touch; text: Texts.of("insufficient-currency"); font: Theme.title; objectName: "title" }
        Label { id: text; anchors { top: title.bottom; topMargin: Theme.px(4) } width: parent.width; text: page.viewModel.text; font: Theme.lead; wrapMode: Text.Wrap; objectName: "text" }
        IconButton {
            anchors { right: parent.right; rightMargin: -Theme.px(14); verticalCenter: title.verticalCenter }
            icon.name: "close"
            text: Texts.of("close")
            objectName: "close"
            onClicked: page.viewModel.close()
        }
    }
    Column {
        id: offers
        anchors { left: words.left; right: words.right; top: words.bottom; topMargin: Theme.px(20) }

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
        Notice {
            width: parent.width
            visible: page.viewModel.failed && page.viewModel.suggestions.length === 0  // qmllint disable type
            bottomPadding: Theme.px(12)
            failed: true
            text: Texts.of("shop-not-fetched")
            action: Texts.of("fetch-again")
            onTapped: page.viewModel.load()
        }
    }
}
