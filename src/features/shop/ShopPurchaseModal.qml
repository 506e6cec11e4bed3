pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

// The last look before buying: the goods on the cover, beside them the price.
CoverSheet {
    id: page

    required property ShopPurchaseModalViewModel viewModel

    veiled: false
    sheet {
        visible: title !== ""
        width: Math.min(width - 2 * Theme.margin, Theme.px(860))
        height: Math.min(height - 2 * Theme.gap, Theme.px(360))
    }
    title: viewModel.title
    onClosed: viewModel.close()
    cover: [
        Goods {
            visible: page.viewModel.contents.length > 0
            anchors.fill: parent
            contents: page.viewModel.contents
            edgeHeight: Theme.px(72)
        },
        ClubShirt {
            visible: page.viewModel.look.kit !== undefined
            anchors.centerIn: parent
            size: parent.width * 0.84
            edge: Theme.px(7)
            club: page.viewModel.look
        },
        ClubBadge {
            visible: page.viewModel.look.outline !== undefined
            anchors.centerIn: parent
            size: parent.width * 0.7
            club: page.viewModel.look
        }
    ]

    Row {
        spacing: Theme.px(12)
        Icon {
            visible: name !== ""
            anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: Theme.px(4) }
            name: page.viewModel.currency
            size: Theme.px(56)
            color: Theme.spotText
        }
        Label { text: page.viewModel.price || Texts.of("shop-free"); font: Theme.poster; objectName: "price" }
    }
    Row {
        anchors.bottom: parent.bottom
        spacing: Theme.px(12)
        ActionButton {
            width: Math.max(implicitWidth, Theme.px(180))
            icon.name: page.viewModel.price ? "" : "play"
            text: Texts.of(page.viewModel.action)
            busy: page.viewModel.buying
            objectName: "buy"
            onClicked: page.viewModel.buy()
        }
        ActionButton {
            kind: "line"
            text: Texts.of("cancel")
            enabled: !page.viewModel.buying
            objectName: "cancel"
            onClicked: page.viewModel.close()
        }
    }
}
