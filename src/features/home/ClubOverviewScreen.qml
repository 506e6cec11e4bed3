pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Fixtures
import Goalward.Home
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// The cover of the booklet: the club's next match, and beside it what waits for the manager.
Page {
    id: page

    required property ClubOverviewScreenViewModel viewModel
    readonly property string phase: viewModel.seasonOver ? "ended" : viewModel.fixture.phase
    // Fresh news lifts what stands above it. On a phone a countdown's readiness or a result leaves no room for that.
    readonly property real foot: Theme.snug && ["ahead", "over"].includes(phase) ? ticker.rest : ticker.height

    note: viewModel.today

    Item {
        id: body
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Item {
            id: cover
            width: Math.round(body.width * 0.62)
            height: body.height

            // The whole cover leads to the match; its own button lies above.
            ThornvaleButton {
                anchors.fill: parent
                enabled: match.visible
                text: match.lines.join(" – ")
                objectName: "fixture"
                onClicked: page.viewModel.openFixture()
            }
            FixturePreviewHomeNextClubOverviewView {
                id: match
                anchors.fill: parent
                visible: page.viewModel.hasFixture && !page.viewModel.seasonOver
                foot: page.foot
                fixture: page.viewModel.fixture
                onPrepared: page.viewModel.openFixture()
            }
            FixtureCover {
                readonly property bool seasonOver: page.viewModel.seasonOver
                readonly property CountdownTimer back: page.viewModel.seasonCountdown
                anchors.fill: parent
                visible: !match.visible
                foot: page.foot
                phase: "ended"
                home: page.viewModel.club
                competition: Texts.of("league-of-season", {number: page.viewModel.season})
                place: seasonOver && page.viewModel.leaguePosition > 0 ? page.viewModel.leaguePosition : ""
                lines: Texts.of(seasonOver ? "season-is-over" : "no-match-planned").split("\n")
                headline: seasonOver && back.text && !back.isLastSeconds
                    ? Texts.of("back-in", {time: back.text.trim()})
                    : ""
                action: seasonOver ? Texts.of("see-how-it-went") : ""
                onTapped: page.viewModel.openSeasonReport()
            }
            NewsTicker {
                id: ticker
                width: cover.width - chat.width
                anchors.bottom: parent.bottom
                headlines: page.viewModel.newsTicker.headlines
                breaking: page.viewModel.newsTicker.breaking
                typed: page.viewModel.newsTicker.typed
                objectName: "news-ticker"
                onClicked: page.viewModel.openNews()
            }
            IconButton {
                id: chat
                anchors { right: parent.right; bottom: parent.bottom }
                height: ticker.height
                icon.name: "chat"
                text: Texts.of("supporters-chat")
                color: Theme.blackInk
                background: Rectangle { color: Theme.ink }
                objectName: "community"
                onClicked: page.viewModel.openCommunity()
            }
        }

        SectionHead {
            id: head
            anchors { left: cover.right; leftMargin: Theme.px(28); right: parent.right }
            text: Texts.of(page.phase === "ended" ? "before-next-season"
                : page.phase === "over" ? "after-the-match"
                : "before-kick-off")
        }
        // What waits is always in sight; the match's own page has the rest of the checks.
        Column {
            id: notes
            readonly property real most: pass.y - Theme.gap - y
            readonly property real room: most - (checks.visible ? checks.height : 0)
            anchors { left: head.left; right: head.right; top: head.bottom }
            Checks {
                id: checks
                visible: !!failed && notes.most >= Theme.px(64) + Theme.finger * page.viewModel.notifications.length
                width: parent.width
                checklist: page.viewModel.checklist
                brief: true
                urgent: true
            }
            Repeater {
                model: page.viewModel.notifications
                NoteRow {
                    required property OverviewNotificationIcon modelData
                    required property int index
                    width: notes.width
                    height: Math.max(Theme.finger,
                        Math.min(Theme.px(72), Math.floor(notes.room / page.viewModel.notifications.length)))
                    lead: Theme.px(checks.visible ? 34 : 24)
                    icon.name: modelData.icon
                    text: modelData.text
                    source: modelData.source
                    count: modelData.amount
                    last: index === page.viewModel.notifications.length - 1
                    objectName: modelData.icon
                    onClicked: page.viewModel.open(modelData)
                }
            }
        }
        Card {
            id: pass
            readonly property SeasonPassTile tile: page.viewModel.seasonPass
            anchors {
                left: head.left
                right: head.right
                bottom: offers.top
                bottomMargin: offers.height ? Theme.gap : 0
            }
            height: Theme.px(Theme.snug ? 66 : 84)
            live: true
            text: Texts.of("season-pass")
            objectName: "season-pass"
            onClicked: tile.open()
            Rectangle {
                id: level
                width: Theme.px(84)
                height: parent.height
                color: Theme.ink
                Label { anchors.centerIn: parent; text: pass.tile.level; font: Theme.title; color: Theme.blackInk }
            }
            Item {
                anchors {
                    left: level.right
                    right: rewards.visible ? rewards.left : parent.right
                    verticalCenter: parent.verticalCenter
                    margins: Theme.px(16)
                }
                height: Theme.px(36)
                Label { id: name; text: Texts.of("season-pass"); font: Theme.strong }
                Label {
                    anchors.right: parent.right
                    visible: name.width + width < parent.width
                    text: pass.tile.xpText
                    font: Theme.small
                    color: Theme.inkSoft
                    objectName: "xp"
                }
                ProgressBar {
                    anchors.bottom: parent.bottom
                    width: parent.width
                    targetAmount: pass.tile.progress
                    instant: true
                    objectName: "xp-bar"
                }
            }
            Count {
                id: rewards
                value: pass.tile.rewards
                large: true
                anchors { right: parent.right; rightMargin: Theme.px(16); verticalCenter: parent.verticalCenter }
            }
        }
        Row {
            id: offers
            // On the lowest phones what waits takes their room.
            readonly property bool fits: body.height
                >= notes.y + Theme.finger * page.viewModel.notifications.length + pass.height + 2 * Theme.gap + wanted
            readonly property real wanted: Math.min(Theme.px(190), body.height * (Theme.snug ? 0.24 : 0.3))
            readonly property int shown: fits ? (carousel.count > 0) + page.viewModel.shopOffer.visible : 0
            readonly property real cellWidth: (width + spacing) / Math.max(1, shown) - spacing
            anchors { left: head.left; right: head.right; bottom: parent.bottom }
            height: shown ? wanted : 0
            visible: fits
            spacing: Theme.gap
            Item {
                visible: carousel.count > 0
                width: offers.cellWidth
                height: offers.height
                CarouselView {
                    id: carousel
                    anchors.fill: parent
                    cellWidth: width
                    model: page.viewModel.events
                    delegate: CarouselCell {
                        id: cell
                        required property EventCarouselCell modelData
                        required property int index
                        // Nobody swipes to a reward that he doesn't know of.
                        readonly property bool pays: modelData.pays
                        onPaysChanged: if (pays) carousel.kept = carousel.currentIndex = index
                        EventView {
                            anchors.fill: parent
                            viewModel: cell.modelData
                            objectName: "event"
                            onClicked: page.viewModel.openEvents()
                        }
                    }
                }
                // One tick for each event that can be swiped to.
                Column {
                    visible: carousel.count > 1
                    anchors { right: parent.right; top: parent.top; margins: Theme.px(14) }
                    spacing: Theme.px(5)
                    Repeater {
                        model: carousel.count
                        Rectangle {
                            required property int index
                            width: Theme.px(8)
                            height: width
                            color: Theme.ink
                            opacity: index === carousel.currentIndex ? 1 : 0.3
                        }
                    }
                }
            }
            EventCard {
                visible: page.viewModel.shopOffer.visible
                width: offers.cellWidth
                height: offers.height
                icons: page.viewModel.shopOffer.icons
                title: page.viewModel.shopOffer.title
                remaining: page.viewModel.shopOffer.price
                objectName: "shop-offer"
                onClicked: page.viewModel.shopOffer.open()
            }
        }
    }
}
