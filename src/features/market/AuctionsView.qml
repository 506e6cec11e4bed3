pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Market
import Goalward.Screens
import Goalward.Widgets

// Where managers bid against each other. The auction that can't wait stands on the cover, the manager's own bids lie on
// white.
Item {
    id: root

    required property AuctionsTable auctions
    property bool selling: false    // the manager's own players
    readonly property AuctionCover lot: auctions.cover
    readonly property bool empty: auctions.table.isWaiting || auctions.table.isEmpty
    signal squadWanted

    Item {
        id: body
        visible: !root.empty
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        PlayerCover {
            id: cover
            objectName: "auction-cover"
            player: root.lot.player
            head: root.lot.head
            rival: root.lot.rival.id ? root.lot.rival : null
            figure: root.lot.figure
            hurry: root.lot.hurry
            cash: root.lot.cash
            gold: root.lot.gold
            onOpened: root.auctions.openCover()
            Row {
                id: actions
                width: parent.width
                spacing: Theme.px(8)
                Repeater {
                    model: root.lot.actions
                    AuctionButton {
                        objectName: "cover-" + modelData
                        width: (actions.width + actions.spacing) / root.lot.actions.length - actions.spacing
                        kind: modelData === "recall" || modelData === "withdraw" ? "quiet" : "spot"
                        claim: root.lot.claimText
                        busy: root.lot.busy
                        onClicked: root.lot.press(modelData)
                    }
                }
            }
            Connections {
                target: root.lot
                function onBidCame() { cover.flash() }
            }
        }
        PlayersTable {
            objectName: "auctions"
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            table: root.auctions.table
            names: root.auctions.columns

            TableColumnStyles {
                objectName: "Potential"
                width: 94
                content: StarsCell {}
                positionType: TableColumnStyles.Absolute
            }
            TableColumnStyles {
                objectName: "Bids"
                width: 52
                positionType: TableColumnStyles.Absolute
                horizontalAlignment: Text.AlignRight
            }
            TableColumnStyles {
                objectName: "Value"
                width: 112
                positionType: TableColumnStyles.Absolute
                importance: 3
                content: PriceCell {}
            }
            TableColumnStyles {
                objectName: "Status"
                width: 224
                positionType: TableColumnStyles.Absolute
                importance: 3
                horizontalAlignment: Text.AlignLeft
                content: BidCell {}
            }
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: body
        fetching: root.auctions.fetching
        empty: root.empty
        text: Texts.of("auctions-not-fetched")
    }
    Missing {
        anchors.fill: body
        objectName: "no-auctions"
        icon: "gavel"
        empty: !root.empty || fetched.visible ? "" : Texts.of(root.selling ? "selling-empty" : "auctions-empty")
        hint: Texts.of(root.selling ? "selling-empty-hint" : "auctions-empty-hint")
        action: root.selling ? Texts.of("go-to-squad") : ""
        onTapped: root.squadWanted()
    }
}
