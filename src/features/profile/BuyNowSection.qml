import QtQuick
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

Item {
    id: root

    required property BuyNowOffer offer

    visible: offer.known

    ContractTerms {
        anchors {
            left: parent.left
            right: deal.left
            rightMargin: Theme.px(28)
            top: parent.top
            bottom: parent.bottom
        }
        salary: root.offer.salary
        length: root.offer.length
        value: root.offer.value
    }
    DealBlock {
        id: deal
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: Theme.px(300)
        tone: root.offer.owned ? "second" : "spot"
        icon: "contract"
        head: Texts.of(root.offer.owned ? "player-profile-signed" : "cost-to-buy")
        figure: root.offer.owned ? root.offer.name : root.offer.cash
        note: root.offer.owned || root.offer.credits === "0"
            ? ""
            : Texts.of("player-profile-and-credits", { number: root.offer.credits })
        haveName: root.offer.owned ? "" : Texts.of("available")
        haveCash: root.offer.ownCash
        haveCredits: root.offer.ownCredits
        ActionButton {
            objectName: "buy-player"
            width: parent.width
            kind: "second"
            icon.name: "contract"
            text: Texts.of(root.offer.owned ? "owned" : "buy-now")
            enabled: !root.offer.owned
            busy: root.offer.busy
            onClicked: root.offer.buy()
        }
    }
}
