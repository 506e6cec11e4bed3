pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

// Everything about one player, laid over the page that he was tapped on.
CoverSheet {
    id: page

    required property PlayerProfileModalViewModel viewModel

    veiled: false
    title: viewModel.name
    beside: [
        ClubBadge {
            visible: page.viewModel.club.id !== undefined
            club: page.viewModel.club
            size: Theme.px(26)
            edge: Theme.rule
            anchors.verticalCenter: parent.verticalCenter
        },
        Label {
            objectName: "club-name"
            text: [page.viewModel.clubName, page.viewModel.age].filter(known => known).join(", ")
            color: Theme.inkSoft
            anchors.verticalCenter: parent.verticalCenter
        },
        RefCard {
            objectName: "retirement"
            visible: text !== ""
            level: 1
            text: page.viewModel.retirement
            anchors.verticalCenter: parent.verticalCenter
        }
    ]
    onClosed: viewModel.close()

    cover: PlayerPicture {
        objectName: "picture"
        visible: page.viewModel.known
        anchors.fill: parent
        player: page.viewModel.card.picture
        marks: page.viewModel.marks
    }

    FetchedArea {
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: !page.viewModel.known
        text: Texts.of("player-profile-missing")
        plain: true
    }
    Row {
        id: facts
        visible: page.viewModel.known
        width: parent.width
        component Figure: Fact { property real share: 0.14; width: facts.width * share }
        Figure { name: Texts.of("player-profile-height"); value: page.viewModel.height }
        Figure { name: Texts.of("player-profile-weight"); value: page.viewModel.weight }
        Figure {
            name: Texts.of("player-profile-potential")
            share: 0.2
            Stars { rating: page.viewModel.card.picture.rating ?? 0; potential: page.viewModel.card.potential }
        }
        Figure { name: Texts.of("player-profile-value"); value: page.viewModel.card.value; share: 0.22 }
        Figure {
            objectName: "contract-end"
            name: Texts.of("player-profile-contract-ends")
            value: page.viewModel.contract
            share: 0.3
        }
    }
    TabStrip {
        id: strip
        readonly property var tabs: page.viewModel.tabs
        visible: page.viewModel.known
        anchors { top: facts.bottom; topMargin: Theme.px(Theme.snug ? 4 : 10) }
        width: parent.width
        currentIndex: tabs.tabs.findIndex(tab => tab.selected)
        Repeater {
            model: strip.tabs.tabs
            Tab {
                required property var modelData
                objectName: modelData.text
                text: Texts.of(modelData.text)
                horizontalPadding: Theme.px(16)
                onClicked: strip.tabs.press(modelData)
            }
        }
    }
    Item {
        anchors {
            top: strip.bottom
            topMargin: Theme.px(Theme.snug ? 10 : 16)
            left: parent.left
            right: parent.right
            bottom: parent.bottom
        }
        children: [page.viewModel.tabs.container]
    }
}
