import QtQuick
import Goalward.Cards
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

// qmllint disable unqualified
Item {
    id: page

    required property PlayerProfile_TransfersTabViewModel viewModel
    readonly property int section: viewModel.section
    readonly property string closed: viewModel.closed

    Item {
        anchors.fill: parent
        visible: page.viewModel.ready && page.closed === ""

        Loader {
            anchors.fill: parent
            active: page.section === PlayerProfile_TransfersTabViewModel.BuyNow
            sourceComponent: BuyNowSection { offer: page.viewModel.buyNow }
        }
        Loader {
            anchors.fill: parent
            active: page.section === PlayerProfile_TransfersTabViewModel.Auction
            sourceComponent: AuctionSection { auction: page.viewModel.auction }
        }
        Loader {
            anchors.fill: parent
            active: page.section === PlayerProfile_TransfersTabViewModel.UserToUser
            sourceComponent: OfferSection { offer: page.viewModel.offer }
        }
        TransfersBoostCards {
            visible: page.section === PlayerProfile_TransfersTabViewModel.SellPlayer
            anchors { fill: parent; bottomMargin: tools.visible ? tools.height + Theme.px(10) : 0 }
            viewModel: page.viewModel.sale
        }
        Row {
            id: tools
            visible: page.viewModel.showsDebugTools
            anchors.bottom: parent.bottom
            spacing: Theme.px(10)
            ActionButton {
                objectName: "retire"
                kind: "stop"
                text: Texts.of("player-profile-retire-title")
                onClicked: page.viewModel.retire()
            }
            ActionButton {
                objectName: "expire"
                kind: "stop"
                text: Texts.of("player-profile-expire-title")
                onClicked: page.viewModel.expire()
            }
        }
    }
    Notice {
        objectName: "gone"
        visible: page.closed !== ""
        width: parent.width
        icon: ({ retired: "flag", expired: "contract" })[page.closed] || "gavel"
        text: visible ? Texts.of("player-profile-transfers-" + page.closed) : ""
        hint: visible ? Texts.of("player-profile-transfers-" + page.closed + "-hint") : ""
    }
}
