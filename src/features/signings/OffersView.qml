import QtQuick
import Goalward.Screens
import Goalward.Signings
import Goalward.Widgets

// Players at fixed prices, and the one who matters most on the cover.
Item {
    id: root

    required property OffersTable offers
    property string head        // why he stands there, if not as a bargain
    property string failed      // what can't be fetched
    property string missing     // nobody is on offer; what the manager can do
    property string hint
    property string icon
    readonly property FixedOffer offer: offers.offer
    readonly property bool owned: offer?.owned ?? false
    readonly property string star: owned ? "" : offer?.saving ?? ""
    readonly property bool empty: offers.table.isWaiting || offers.table.isEmpty

    Item {
        id: body
        visible: !root.empty
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        PlayerCover {
            id: cover
            player: root.offers.player
            star: root.star
            head: root.star ? "" : root.owned ? Texts.of("signed-them-all") : root.head
            figure: root.star ? "" : Math.floor(root.offers.player.rating ?? 0)
            cash: root.owned ? "" : root.offer?.cash ?? ""
            gold: root.owned ? "" : root.offer?.gold ?? ""
            onOpened: root.offers.openCover()
            ActionButton {
                visible: !root.owned
                width: parent.width
                icon.name: "contract"
                text: Texts.of("buy")
                busy: root.offer?.busy ?? false
                objectName: "buy-cover"
                onClicked: root.offers.buyCover()
            }
        }
        PlayersTable {
            objectName: "offers"
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            table: root.offers.table

            TableColumnStyles { width: 110; positionType: TableColumnStyles.Absolute; content: StarsCell {} }
            TableColumnStyles {
                width: 270
                positionType: TableColumnStyles.Absolute
                importance: 3
                content: BuyCell {}
            }
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: body
        fetching: root.offers.fetching
        empty: root.empty
        text: root.failed
    }
    Missing {
        anchors.fill: body
        objectName: "no-offers"
        icon: root.icon
        empty: !root.empty || fetched.visible ? "" : root.missing
        hint: root.hint
    }
}
