import QtQuick
import Goalward.Screens
import Goalward.Signings
import Goalward.Widgets

// Players at a fixed price, until the next list is printed. The bargain among them stands on the cover.
Item {
    id: root

    required property TransfersScreen_BuyNowViewModel viewModel

    // In line with the screen's tabs, whose right end is free.
    Row {
        anchors { right: parent.right; rightMargin: Theme.margin; bottom: parent.top; bottomMargin: Theme.px(2) }
        height: Theme.touch - Theme.px(2)
        spacing: Theme.px(24)
        DeadlineBox {
            visible: remaining !== ""
            anchors.verticalCenter: parent.verticalCenter
            title: Theme.narrow ? "" : Texts.of("new-list-in")
            timer: root.viewModel.timer
            objectName: "next-list"
        }
        ActionButton {
            height: parent.height
            kind: "quiet"
            icon.name: "play"
            text: Texts.of("new-list-now")
            busy: root.viewModel.renewing
            objectName: "renew-list"
            onClicked: root.viewModel.renew()
        }
    }
    OffersView {
        anchors.fill: parent
        offers: root.viewModel.offers
        head: Texts.of("buy-now-best")
        failed: Texts.of("buy-now-not-fetched")
        missing: Texts.of("buy-now-empty")
        hint: Texts.of("buy-now-empty-hint")
        icon: "contract"
    }
}
