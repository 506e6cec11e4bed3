pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Sponsors
import Goalward.Widgets

// The programme's page of advertisements: every sponsor has his own, and the free spaces wait for one.
Page {
    id: page

    required property ClubSponsorshipScreenViewModel viewModel

    Item {
        id: body
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Cover {
            id: cover
            foot: Row {
                id: money
                // Both balances in the size that the longer one allows.
                readonly property int longest: Math.max(...page.viewModel.carousel.map(banner => banner.balance.length))
                width: parent.width
                spacing: Theme.px(14)
                Repeater {
                    model: page.viewModel.carousel
                    Column {
                        id: banner
                        required property var modelData
                        anchors.bottom: parent?.bottom
                        width: (money.width - money.spacing) / 2
                        Label {
                            width: parent.width
                            text: banner.modelData.income
                            font: Theme.small
                            color: Theme.spotInk
                            wrapMode: Text.WordWrap
                            maximumLineCount: 2
                        }
                        Label {
                            width: parent.width
                            text: banner.modelData.balance
                            font: Theme.head(Math.min(44, 270 / money.longest))
                            color: Theme.second
                        }
                        Label { text: banner.modelData.period; color: Theme.spotInk }
                    }
                }
            }
            ClubShirt {
                anchors.centerIn: parent
                club: page.viewModel.club
                size: Math.min(parent.width * 1.1, parent.height)
                edge: Theme.px(5)
                Rectangle {
                    visible: page.viewModel.shirtName !== ""
                    anchors.centerIn: parent
                    width: parent.width * 0.5
                    height: chest.contentHeight + Theme.px(12)
                    color: Theme.white
                    border { width: Theme.px(2); color: Theme.ink }
                    Label {
                        id: chest
                        anchors.centerIn: parent
                        width: parent.width - Theme.px(12)
                        height: parent.parent.height * 0.3
                        horizontalAlignment: Text.AlignHCenter
                        verticalAlignment: Text.AlignVCenter
                        text: page.viewModel.shirtName
                        font: Theme.figure
                        fontSizeMode: Text.Fit
                        minimumPixelSize: Theme.tag.pixelSize
                        wrapMode: Text.WordWrap
                        lineHeight: 0.9
                        objectName: "shirt-name"
                    }
                }
            }
        }
        // Five spaces fill a page, of which the first two are the larger ones; a club with more turns pages.
        HorizontalSnapScroll {
            id: sheet
            anchors {
                left: cover.right
                leftMargin: Theme.gap
                right: parent.right
                top: parent.top
                bottom: parent.bottom
            }
            spacing: Theme.px(14)
            model: Math.ceil(page.viewModel.sponsorsInUI.length / 5)
            delegate: Flow {
                id: spread
                required property int index
                width: sheet.width
                height: sheet.height
                spacing: sheet.spacing
                Repeater {
                    model: page.viewModel.sponsorsInUI.slice(5 * spread.index, 5 * spread.index + 5)
                    Item {
                        id: space
                        required property Sponsor modelData
                        required property int index
                        readonly property int number: 5 * spread.index + index + 1
                        readonly property FilledSponsor sponsor: modelData.sponsor
                        readonly property bool isOpen: modelData.status === Sponsor.Choose
                        readonly property bool ready: modelData.canUpgrade
                        readonly property int beside: index < 2 ? 2 : 3
                        width: Math.floor((spread.width + spread.spacing) / beside - spread.spacing)
                        height: (spread.height - spread.spacing) / 2
                        SponsorAdvert {
                            visible: space.modelData.status === Sponsor.Filled
                            anchors.fill: parent
                            design: space.index % 4
                            name: space.sponsor?.name ?? ""
                            trade: space.sponsor?.trade ?? ""
                            icon: space.sponsor?.icon ?? ""
                            pay: space.sponsor?.pay ?? ""
                            bonus: space.sponsor?.bonus ?? ""
                            perks: space.sponsor?.perks ?? []
                            time: space.modelData.time
                            objectName: "advert-" + space.number
                            onEnded: page.viewModel.end(space.modelData)
                        }
                        EmptyFrame {
                            visible: space.modelData.status !== Sponsor.Filled
                            anchors.fill: parent
                            enabled: space.isOpen || space.ready
                            icon.name: space.isOpen ? "plus" : "padlock"
                            text: space.isOpen ? Texts.of("sponsor-space-free")
                                : space.ready ? Texts.of("sponsor-space-ready")
                                : Texts.of("finances-level", {Number: space.modelData.level})
                            hint: space.isOpen ? Texts.of("sponsor-space-free-hint")
                                : space.ready ? Texts.of("sponsor-space-ready-hint", {level: space.modelData.level})
                                : Texts.of("sponsor-space-locked-hint")
                            objectName: "space-" + space.number
                            onClicked: page.viewModel.open(space.modelData)
                        }
                    }
                }
            }
        }
        component Turn: IconButton { anchors.verticalCenter: sheet.verticalCenter }
        Turn {
            visible: sheet.canScrollLeft
            x: sheet.x - (Theme.gap + width) / 2
            icon.name: "back"
            text: Texts.of("previous-page")
            onClicked: --sheet.currentIndex
        }
        Turn {
            visible: sheet.canScrollRight
            x: body.width + (Theme.margin - width) / 2
            icon.name: "next"
            text: Texts.of("next-page")
            objectName: "turn-right"
            onClicked: ++sheet.currentIndex
        }
    }
}
