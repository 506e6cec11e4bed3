pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

Item {
    id: root

    required property PlayerAuction auction
    readonly property int stage: auction.stage
    readonly property bool hasBids: auction.bids.length > 0

    Label {
        id: head
        objectName: "bid-count"
        anchors { left: parent.left; right: deal.left; rightMargin: Theme.px(28) }
        height: Theme.px(32)
        visible: root.hasBids
        text: Texts.of("transfer-bid-history-title", { Number: root.auction.bids.length })
        font: Theme.figure
    }
    ListView {
        id: list
        anchors { top: head.bottom; left: head.left; right: head.right; bottom: parent.bottom }
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        T.ScrollBar.vertical: ScrollMark {}
        model: root.auction.bids
        // A row that goes outlives its bid for a moment.
        delegate: BidRow {
            id: row
            required property ProfileAuctionBidEntry modelData
            required property int index
            // Qt's own painter doesn't cut off a badge that lies below the list as a whole.
            readonly property real middle: y + height / 2 - list.contentY
            objectName: "bid-" + index
            visible: middle > 0 && middle < list.height
            width: list.width
            club: modelData?.club
            manager: modelData?.managerName ?? ""
            cash: modelData?.cashCost ?? ""
            credits: modelData?.coinCost ?? ""
            mine: modelData?.mine ?? false
            first: index === 0
            status: index ? "" : Texts.of(root.auction.runs ? "winning" : "player-profile-transfers-status-won")
            Connections {
                target: root.auction
                function onBidCame() { if (row.first) row.flash() }
            }
        }
    }
    Notice {
        objectName: "no-bids"
        visible: !root.hasBids
        anchors { top: parent.top; left: head.left; right: head.right }
        icon: "gavel"
        text: Texts.of(root.auction.runs ? "player-profile-auction-no-bids" : "player-profile-auction-nobody")
        hint: root.auction.canBid ? Texts.of("player-profile-auction-first-bid")
            : root.auction.canRelist ? Texts.of("player-profile-auction-again")
            : ""
    }
    DealBlock {
        id: deal
        objectName: "auction"
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: Theme.px(300)
        tone: root.stage === PlayerAuction.Won ? "second"
            : root.auction.runs || root.stage === PlayerAuction.Sold ? "spot"
            : "ink"
        icon: "gavel"
        head: root.auction.news
        figure: root.auction.counts ? root.auction.timer.digits : root.auction.runs ? "" : root.auction.price
        hurry: root.auction.counts && root.auction.timer.isLastSeconds
        priceName: root.auction.runs ? Texts.of("next-transfer-bid") : ""
        cash: root.auction.nextCash
        credits: root.auction.nextCredits
        haveName: root.auction.runs && root.stage !== PlayerAuction.Own ? Texts.of("available") : ""
        haveCash: root.auction.ownCash
        haveCredits: root.auction.ownCredits
        ActionButton {
            objectName: "bid"
            visible: root.auction.canBid
            width: parent.width
            kind: root.stage === PlayerAuction.Outbid ? "care" : "second"
            icon.name: "gavel"
            text: Texts.of(root.stage === PlayerAuction.Outbid ? "bid-again" : "make-transfer-bid")
            busy: root.auction.busy
            onClicked: root.auction.bid()
        }
        ActionButton {
            objectName: "relist"
            visible: root.auction.canRelist
            width: parent.width
            kind: "second"
            icon.name: "gavel"
            text: Texts.of("player-profile-transfers-relist")
            busy: root.auction.busy
            onClicked: root.auction.relist()
        }
        ActionButton {
            objectName: "claim"
            visible: root.auction.canClaim
            width: parent.width
            kind: root.auction.canRelist ? "quiet" : deal.tone === "second" ? "spot" : "second"
            icon.name: root.stage === PlayerAuction.Sold ? "cash" : "shirt"
            text: root.auction.claimText
            busy: root.auction.busy
            onClicked: root.auction.claim()
        }
        ActionButton {
            objectName: "cancel-auction"
            visible: root.auction.canCancel
            width: parent.width
            kind: "quiet"
            icon.name: "gavel"
            text: Texts.of("player-profile-transfers-cancel")
            busy: root.auction.busy
            onClicked: root.auction.cancel()
        }
    }
}
