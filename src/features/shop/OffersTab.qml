pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

// This week's bundles, as vouchers to tear off. A single one takes the whole page.
Item {
    id: page

    required property ShopScreen_OffersViewModel viewModel

    ListView {
        id: list
        readonly property real shown: Math.min(3.2, count)
        anchors { fill: parent; rightMargin: count > 3 ? -Theme.margin : 0 }
        orientation: ListView.Horizontal
        boundsBehavior: Flickable.StopAtBounds
        spacing: Theme.gap
        onWidthChanged: positionViewAtBeginning()   // which moves all offers
        model: page.viewModel.bundles
        // A bundle that goes may be gone before its voucher is.
        delegate: Voucher {
            required property ShopEvent modelData
            width: (list.width + list.spacing) / list.shown - list.spacing
            height: list.height
            name: modelData?.name ?? ""
            about: modelData?.description ?? ""
            contents: modelData?.contents ?? []
            price: modelData?.cost ?? ""
            currency: modelData?.currency ?? ""
            before: modelData?.costWithoutDiscount ?? ""
            discount: modelData?.discounted ?? ""
            remaining: modelData?.countdownTimer.digits ?? ""
            busy: modelData?.busy ?? false
            objectName: name
            onBuyTapped: page.viewModel.buy(modelData)
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: list.count === 0
        text: Texts.of("shop-not-fetched")
    }
    Missing {
        anchors.fill: parent
        visible: list.count === 0 && !fetched.visible
        icon: "shop"
        empty: Texts.of("shop-no-offers")
        hint: Texts.of("shop-no-offers-hint")
        action: Texts.of("shop-go-to-packs")
        onTapped: page.viewModel.goToPacks()
    }
}
