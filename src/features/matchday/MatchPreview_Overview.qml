pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// Before a match, at a glance. The manager's own: whom to watch, what is still to do, how both sides stood last time.
// A match of others: the player to watch on either side.
Item {
    id: root

    required property MatchPreview_OverviewTabViewModel viewModel
    readonly property var home: viewModel.home
    readonly property var away: viewModel.away
    readonly property bool ours: viewModel.ours
    readonly property real wide: Theme.px(Theme.snug ? 240 : 300)

    MatchInks { id: inks; home: root.home; away: root.away }

    KeyPlayerPoster {
        id: left
        objectName: "star"
        visible: root.viewModel.known
        width: root.wide
        height: parent.height
        player: root.ours && root.viewModel.atHome ? root.viewModel.awayStar : root.viewModel.homeStar
        about: Texts.of("match-to-watch")
    }
    Card {
        visible: !root.viewModel.known
        width: root.ours ? root.wide : parent.width
        height: parent.height
        color: Theme.paper
        Missing { loading: root.viewModel.fetching.loading; anchors { fill: parent; margins: Theme.px(20) } clip: true }
        Notice {
            visible: root.viewModel.fetching.failed && !root.viewModel.fetching.loading
            anchors {
                left: parent.left
                right: parent.right
                verticalCenter: parent.verticalCenter
                margins: Theme.px(20)
            }
            failed: true
            text: Texts.of("match-not-scouted")
            hint: Texts.of("check-connection")
            action: Texts.of("fetch-again")
            onTapped: root.viewModel.fetching.again()
        }
    }
    KeyPlayerPoster {
        id: right
        visible: !root.ours && root.viewModel.known
        anchors.right: parent.right
        width: root.wide
        height: parent.height
        player: root.viewModel.awayStar
        about: Texts.of("match-to-watch")
    }

    Item {
        visible: root.ours
        anchors {
            left: left.right
            leftMargin: Theme.px(28)
            right: shapes.left
            rightMargin: shapes.visible ? Theme.px(28) : 0
        }
        height: parent.height
        SectionHead { id: head; text: root.viewModel.checklist.verdict }
        Label {
            id: figure
            anchors { top: head.bottom; topMargin: -Theme.px(Theme.snug ? 6 : 10) }
            text: Math.round(100 * root.viewModel.checklist.level) + "%"
            font: Theme.snug ? Theme.speech : Theme.poster
            objectName: "level"
        }
        ProgressBar {
            anchors {
                left: figure.right
                leftMargin: Theme.px(18)
                right: parent.right
                verticalCenter: figure.verticalCenter
                verticalCenterOffset: Theme.px(6)
            }
            height: Theme.px(14)
            targetAmount: root.viewModel.checklist.level
        }
        Scroller {
            anchors {
                top: figure.bottom
                topMargin: -Theme.px(Theme.snug ? 0 : 4)
                bottom: prepare.top
                bottomMargin: Theme.px(Theme.snug ? 8 : 0)
            }
            width: parent.width
            contentHeight: checks.height
            Checks { id: checks; width: parent.width; checklist: root.viewModel.checklist; brief: true }
        }
        ActionButton {
            id: prepare
            anchors.bottom: parent.bottom
            width: parent.width
            text: Texts.of("prepare-match")
            icon.name: "whistle"
            objectName: "prepare"
            onClicked: root.viewModel.prepare()
        }
    }
    Item {
        id: shapes
        // Between two other clubs it has the room between their players.
        x: root.ours ? parent.width - width : left.width + Theme.px(28)
        width: !root.ours ? parent.width - 2 * x : Theme.px(Theme.snug || !root.viewModel.known ? 0 : 264)
        height: parent.height
        visible: root.viewModel.known && width > 0
        SectionHead { id: last; width: parent.width; text: Texts.of("match-last-line-ups") }
        Row {
            id: both
            anchors { top: last.bottom; bottom: parent.bottom }
            width: parent.width
            spacing: Theme.px(root.ours ? 16 : 28)
            ClubFormation {
                width: (both.width - both.spacing) / 2
                height: parent.height
                pitch: root.viewModel.homeFormation
                club: root.home.name ?? ""
                eleven: root.viewModel.homeEleven
                color: inks.grounds[0]
            }
            ClubFormation {
                width: (both.width - both.spacing) / 2
                height: parent.height
                pitch: root.viewModel.awayFormation
                club: root.away.name ?? ""
                eleven: root.viewModel.awayEleven
                color: inks.grounds[1]
            }
        }
    }
}
