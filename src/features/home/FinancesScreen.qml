pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Facilities
import Goalward.Home
import Goalward.Screens
import Goalward.Widgets

// The club's balance sheet: the season's result as the headline, and every source and purpose beside it.
Page {
    id: page

    required property FinancesScreenViewModel viewModel
    readonly property bool known: viewModel.known

    component Pile: Item {
        id: pile
        property string name
        property string amount
        property real share
        property color color
        width: (piles.width - piles.spacing) / 2
        height: piles.height
        Behavior on share { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
        Rectangle {
            anchors.bottom: parent.bottom
            width: parent.width
            height: Theme.px(72) + (parent.height - Theme.px(72)) * pile.share
            color: pile.color
            Column {
                x: Theme.px(14)
                y: Theme.px(8)
                width: parent.width - 2 * x
                Label { text: pile.name; color: Theme.inkOn(pile.color) }
                Label { width: parent.width; text: pile.amount; font: Theme.heading; color: Theme.inkOn(pile.color) }
            }
        }
    }
    component Title: Label {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter; verticalCenterOffset: Theme.px(4) }
        font: Theme.small
        color: Theme.inkSoft
    }
    component Sheet: Column {
        id: sheet
        property string title
        property var lines
        Item {
            width: parent.width
            height: head.height
            SectionHead { id: head; text: sheet.title; reserved: Theme.px(176) }
            Title { anchors.rightMargin: Theme.px(Theme.snug ? 98 : 118); text: Texts.of("today") }
            Title { text: Texts.of("season") }
        }
        Repeater {
            model: sheet.lines
            MoneyRow {
                required property FinancesRow modelData
                width: sheet.width
                name: modelData.name
                today: modelData.today
                season: modelData.season
                share: modelData.share
                total: modelData.total
            }
        }
    }
    component Door: Card {
        id: door
        property string line
        width: more.cellWidth
        height: more.height
        live: true
        Column {
            anchors {
                left: parent.left
                right: parent.right
                bottom: parent.bottom
                margins: Theme.px(14)
                bottomMargin: Theme.px(10)
            }
            Label { width: parent.width; text: door.text; font: Theme.figure; color: door.face }
            Label {
                width: parent.width
                text: door.line
                font: Theme.small
                color: door.face
                wrapMode: Text.Wrap
                maximumLineCount: 3
            }
        }
    }

    Item {
        id: body
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Rectangle {
            id: result
            width: Math.round(parent.width * 0.34)
            height: parent.height
            color: Theme.spot
            Column {
                id: words
                x: Theme.px(28)
                y: Theme.px(18)
                width: parent.width - 2 * x
                Label { text: Texts.of("this-season"); font: Theme.lead; color: Theme.spotInk }
                Label {
                    width: parent.width
                    text: page.known ? page.viewModel.balanceSeason : "–"
                    font: Theme.poster
                    minimumPixelSize: Theme.heading.pixelSize
                    color: Theme.second
                    objectName: "balance-season"
                }
                Label {
                    visible: page.known
                    width: parent.width
                    text: Texts.of("amount-today", {amount: page.viewModel.balanceToday})
                    font: Theme.heading
                    color: Theme.spotInk
                    objectName: "balance-today"
                }
            }
            Row {
                id: piles
                visible: page.known
                anchors {
                    left: words.left
                    right: words.right
                    top: words.bottom
                    topMargin: Theme.px(20)
                    bottom: parent.bottom
                }
                spacing: Theme.px(16)
                Pile {
                    name: Texts.of("money-in")
                    amount: page.viewModel.incomeSeason
                    share: page.viewModel.incomeShare
                    color: Theme.second
                }
                Pile {
                    name: Texts.of("money-out")
                    amount: page.viewModel.expenditureSeason
                    share: page.viewModel.expenditureShare
                    color: Theme.spotDeep
                }
            }
        }
        Sheet {
            id: income
            visible: page.known
            anchors { left: result.right; leftMargin: Theme.px(28) }
            width: (body.width - result.width - Theme.px(28) - Theme.gap) / 2
            title: Texts.of("money-in")
            lines: page.viewModel.income
        }
        Sheet {
            id: expenditure
            visible: page.known
            anchors { left: income.right; leftMargin: Theme.gap }
            width: income.width
            title: Texts.of("money-out")
            lines: page.viewModel.expenditure
        }
        Row {
            id: more
            readonly property int shown: sponsors.visible + shop.visible
            readonly property real cellWidth: (width + spacing) / Math.max(1, shown) - spacing
            visible: page.known
            anchors {
                left: expenditure.left
                right: expenditure.right
                top: expenditure.bottom
                topMargin: Theme.px(8)
                bottom: income.bottom
            }
            spacing: Theme.px(12)
            Door {
                id: sponsors
                visible: page.viewModel.sponsors !== ""
                text: Texts.of("screen-name-sponsorship")
                line: page.viewModel.sponsorsLeft + "\n" + page.viewModel.sponsors
                objectName: "sponsors"
                onClicked: page.viewModel.openSponsors()
            }
            Door {
                id: shop
                tone: "second"
                text: Texts.of("more-cash")
                line: Texts.of("see-the-shop")
                objectName: "shop"
                onClicked: page.viewModel.openShop()
            }
        }
        FetchedArea {
            anchors { left: income.left; right: expenditure.right; top: income.top; bottom: income.bottom }
            fetching: page.viewModel.fetching
            empty: !page.known
            text: Texts.of("finances-not-fetched")
        }
        Row {
            id: earners
            anchors {
                left: income.left
                right: expenditure.right
                top: income.bottom
                topMargin: Theme.gap
                bottom: parent.bottom
            }
            spacing: Theme.gap
            Repeater {
                model: page.viewModel.earners
                Card {
                    id: earner
                    required property SubFacilityRow modelData
                    width: (earners.width + earners.spacing) / 3 - earners.spacing
                    height: earners.height
                    live: true
                    text: modelData.name
                    objectName: modelData.kind
                    onClicked: page.viewModel.openFacility(modelData)
                    PartTower {
                        part: earner.modelData
                        anchors { right: parent.right; rightMargin: Theme.px(16); bottom: parent.bottom }
                        width: Theme.px(Theme.snug ? 44 : 64)
                        storey: earner.height / 13
                        wall: Theme.spot
                        glass: Theme.card
                        ghost: Theme.spotTint
                        trim: Theme.spotMid
                    }
                    Column {
                        anchors {
                            left: parent.left
                            leftMargin: Theme.px(16)
                            right: parent.right
                            rightMargin: Theme.px(Theme.snug ? 62 : 88)
                            bottom: parent.bottom
                            bottomMargin: Theme.px(12)
                        }
                        Label {
                            width: parent.width
                            text: earner.modelData.name
                            font: Theme.figure
                            minimumPixelSize: Theme.tag.pixelSize
                            wrapMode: text.includes(" ") ? Text.Wrap : Text.NoWrap
                            maximumLineCount: 2
                        }
                        Label {
                            text: Texts.of("finances-level", {Number: Math.floor(earner.modelData.level)})
                            color: Theme.inkSoft
                        }
                    }
                }
            }
        }
    }
}
