import QtQuick
import Goalward.Market
import Goalward.Screens
import Goalward.Widgets

// Who came and who went, each over a bar as long as his price; the most expensive one stands on the cover.
Item {
    id: root

    required property HistoryTabViewModel viewModel
    readonly property TransfersInOutTable moves: viewModel.moves
    readonly property string part: ["in", "out", "all"][viewModel.kind]
    readonly property bool empty: moves.table.isWaiting || moves.table.isEmpty

    Item {
        id: body
        visible: !root.empty
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        PlayerCover {
            id: cover
            player: root.moves.player
            head: Texts.of("transfers-cover-" + root.part)
            figure: root.moves.pricesTold ? root.moves.price : Math.floor(root.moves.player.rating ?? 0)
            onOpened: root.moves.openCover()
        }
        PlayersTable {
            objectName: "transfers-table"
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            table: root.moves.table
            names: root.moves.columns
            cellSpacing: root.moves.pricesTold ? 0 : Theme.px(8)

            TableColumnStyles {
                objectName: "Price"
                width: 300
                least: 180
                importance: 3
                horizontalAlignment: Text.AlignRight
                content: FeeCell {}
            }
            TableColumnStyles {
                objectName: "Status"
                width: 92
                positionType: TableColumnStyles.Absolute
                importance: 2
                horizontalAlignment: Text.AlignRight
            }
            TableColumnStyles {
                objectName: "ClubFrom"
                width: 160
                least: 126
                importance: 3
                horizontalAlignment: Text.AlignLeft
                content: ClubCell {}
            }
            TableColumnStyles {
                objectName: "Arrow"
                width: 44
                positionType: TableColumnStyles.Absolute
                importance: 3
                isSortable: false
            }
            TableColumnStyles {
                objectName: "ClubTo"
                width: 160
                least: 126
                importance: 3
                horizontalAlignment: Text.AlignLeft
                content: ClubCell {}
            }
            TableColumnStyles { objectName: "NextBid"; width: 92 }
            TableColumnStyles { objectName: "Bids"; width: 52 }
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: body
        fetching: root.moves.fetching
        empty: root.empty
        text: Texts.of("transfers-not-fetched")
    }
    Missing {
        anchors.fill: body
        objectName: "no-transfers"
        icon: "transfer"
        empty: !root.empty || fetched.visible ? "" : Texts.of("transfers-empty-" + root.part)
        hint: Texts.of("transfers-empty-hint")
        action: Texts.of(root.part === "out" ? "go-to-squad" : "see-who-is-for-sale")
        onTapped: root.viewModel.deal()
    }
}
