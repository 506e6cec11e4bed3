pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Market
import Goalward.Screens
import Goalward.Widgets

// The notice board of the market: who is on offer, for how long, and who has just changed clubs.
Page {
    id: page

    required property TransfersOverviewScreenViewModel viewModel

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        ThornvaleButton {
            id: stage
            width: Theme.snug ? Math.min(Theme.px(300), page.width * 0.26) : Theme.px(344)
            height: parent.height
            text: Texts.of("screen-name-spotlight")
            objectName: "spotlight"
            background: Rectangle {
                color: Theme.ink
                clip: true
                Floodlight {
                    anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; bottom: parent.bottom }
                    width: parent.width * 0.94
                    on: carousel.count > 0
                }
            }
            onClicked: page.viewModel.openSpotlight()

            Label {
                id: head
                x: Theme.px(18)
                y: Theme.px(12)
                width: Math.min(implicitWidth, stage.width / 2 - x - Theme.px(30))
                text: stage.text
                font: Theme.figure
                color: Theme.white
            }
            DeadlineBox {
                visible: stage.width > Theme.px(280)
                anchors { right: parent.right; rightMargin: Theme.px(18); baseline: head.baseline }
                remaining: page.viewModel.starsEnd
                face: Theme.blackInk
            }
            CarouselView {
                id: carousel
                anchors {
                    fill: parent
                    topMargin: Theme.px(Theme.snug ? 52 : 96)
                    bottomMargin: Theme.px(Theme.snug ? 14 : 36)
                }
                cellWidth: width * (Theme.snug ? 0.66 : 0.76)
                model: page.viewModel.stars
                delegate: CarouselCell {
                    id: star
                    required property PlayerCardViewModel modelData
                    PlayerCardView { enabled: false; anchors.fill: parent; size: "small"; viewModel: star.modelData }
                }
                // A drag moves the cards, a tap leads to them.
                TapHandler { onTapped: page.viewModel.openSpotlight() }
            }
            Label {
                readonly property Fetching fetching: page.viewModel.starsFetching
                visible: carousel.count === 0
                anchors {
                    left: head.left
                    right: parent.right
                    rightMargin: head.x
                    verticalCenter: parent.verticalCenter
                }
                text: Texts.of(fetching.loading ? "spotlight-coming"
                    : fetching.failed ? "spotlight-not-fetched"
                    : "spotlight-empty")
                font: Theme.heading
                wrapMode: Text.Wrap
                horizontalAlignment: Text.AlignHCenter
                color: Theme.white
                objectName: "no-stars"
            }
        }
        Item {
            id: board
            readonly property bool open: page.viewModel.auctionsOpen
            readonly property real low: (height - Theme.gap) / 2
            readonly property real half: open ? (width - Theme.gap) / 2 : width
            anchors { left: stage.right; leftMargin: Theme.gap }
            width: Math.min(Theme.px(430), parent.width * 0.4)
            height: parent.height

            MarketNotice {
                visible: board.open
                width: parent.width
                height: parent.low
                tone: "spot"
                text: Texts.of("auctions")
                icon.name: "gavel"
                figure: page.viewModel.auctioned
                line: Texts.of("players-under-the-hammer")
                fetching: page.viewModel.auctionsFetching
                failure: Texts.of("auctions-not-fetched")
                claims: page.viewModel.claims ? Texts.of("number-to-claim", { number: page.viewModel.claims }) : ""
                faces: page.viewModel.faces
                Accessible.description: page.viewModel.auctionsTitle
                objectName: "auctions"
                onClicked: page.viewModel.openAuctions()
            }
            MarketNotice {
                y: board.open ? parent.height - height : 0
                width: parent.half
                height: parent.low
                tone: "second"
                text: Texts.of("buy-now")
                figure: page.viewModel.forSale
                line: Texts.of("players-until-the-next-list")
                fetching: page.viewModel.buyNowFetching
                failure: Texts.of("buy-now-not-fetched")
                remaining: page.viewModel.listEnds
                offered: page.viewModel.forSale + page.viewModel.gone
                gone: page.viewModel.gone
                Accessible.description: page.viewModel.buyNowTitle
                objectName: "buy-now"
                onClicked: page.viewModel.openBuyNow()
            }
            MarketNotice {
                anchors { right: parent.right; bottom: parent.bottom }
                width: parent.half
                height: parent.low
                text: page.viewModel.scoutingTitle
                icon.name: "search"
                figure: page.viewModel.scoutsBack || Texts.of("scouts-ready")
                line: page.viewModel.scoutingText
                objectName: "scouting"
                onClicked: page.viewModel.openScouting()
            }
        }
        Item {
            anchors {
                left: board.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            SectionHead { id: news; text: Texts.of("latest-transfers") }
            ListView {
                id: list
                anchors { top: news.bottom; bottom: parent.bottom }
                width: parent.width
                clip: true
                boundsBehavior: Flickable.StopAtBounds
                model: page.viewModel.transfers
                // A row that goes outlives its transfer for a moment.
                delegate: TransferRow {
                    required property RecentTransferRow modelData
                    required property int index
                    objectName: "transfer-" + index
                    width: list.width
                    text: modelData?.name ?? ""
                    face: modelData?.face
                    from: modelData?.from.id ? modelData.from : null
                    to: modelData?.to.id ? modelData.to : null
                    onClicked: modelData.open()
                }
            }
            Notice {
                anchors { top: news.bottom; topMargin: Theme.gap }
                width: parent.width
                visible: list.count === 0
                icon: "transfer"
                text: Texts.of("transfers-nobody")
                hint: Texts.of("transfers-nobody-hint")
                objectName: "no-recent-transfers"
            }
        }
    }
}
