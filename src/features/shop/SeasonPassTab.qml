pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

// The season ticket: one voucher for each level, and above them how far the club has come.
Item {
    id: page

    required property ShopScreen_SeasonPassViewModel viewModel
    readonly property SeasonPassReward last: viewModel.rewards[viewModel.rewards.length - 1] ?? null

    // A level's number on the track. It grows for a moment when the club reaches it.
    component LevelMark: Rectangle {
        id: mark
        property int number
        property bool lit: false
        property bool stands: false     // levels reached before don't move
        Component.onCompleted: stands = true
        onLitChanged: if (lit && stands) pulse.restart()
        width: Theme.px(44)
        height: width
        color: lit ? Theme.second : Theme.spotDeep
        Label {
            anchors.centerIn: parent
            text: mark.number
            font: Theme.figure
            color: mark.lit ? Theme.secondInk : Theme.spotInk
        }
        SequentialAnimation {
            id: pulse
            NumberAnimation { target: mark; property: "scale"; to: 1.2; duration: 150; easing.type: Easing.OutSine }
            NumberAnimation { target: mark; property: "scale"; to: 1; duration: 150; easing.type: Easing.InSine }
        }
    }

    Rectangle {
        id: ticket
        visible: page.viewModel.rewards.length > 0
        anchors.fill: parent
        color: Theme.spot

        Label {
            id: name
            x: Theme.px(28)
            y: Theme.px(Theme.snug ? -4 : 8)
            text: Texts.of("finances-level", {Number: page.viewModel.level})
            font: Theme.poster
            color: Theme.second
            Accessible.role: Accessible.Heading
        }
        Column {
            anchors { left: name.right; leftMargin: Theme.px(28); verticalCenter: name.verticalCenter }
            width: Theme.px(300)
            spacing: Theme.px(4)
            Item {
                width: parent.width
                height: xp.height
                Label { id: xp; text: page.viewModel.xp; font: Theme.heading; color: Theme.spotInk }
                Label {
                    visible: page.viewModel.level < page.viewModel.rewards.length
                    anchors { right: parent.right; baseline: xp.baseline }
                    text: Texts.of("season-pass-to-level", {number: page.viewModel.level + 1})
                    color: Theme.spotInk
                }
            }
            ProgressBar {
                width: parent.width
                targetAmount: page.viewModel.share
                fill: Theme.second
                track: Theme.spotDeep
            }
        }
        Flickable {
            id: track
            readonly property real step: Theme.px(150)
            // The reward that waits lies in the middle, also for whoever has looked further and comes back.
            readonly property real toReward: Math.max(0,
                Math.min(contentWidth - width, Theme.px(28) + (page.viewModel.waiting + 0.5) * step - width / 2))
            anchors {
                left: parent.left
                right: goal.left
                top: name.bottom
                bottom: parent.bottom
                topMargin: Theme.px(Theme.snug ? 4 : 20)
                rightMargin: Theme.px(8)
            }
            contentWidth: page.viewModel.rewards.length * step + 2 * Theme.px(28)
            contentX: toReward
            onVisibleChanged: if (visible) contentX = Qt.binding(() => toReward)
            boundsBehavior: Flickable.StopAtBounds
            clip: true

            ProgressBar {
                x: Theme.px(28)
                y: Theme.px(17)
                width: page.viewModel.rewards.length * track.step
                height: Theme.px(10)
                targetAmount: page.viewModel.climbed
                fill: Theme.second
                track: Theme.spotDeep
            }
            Repeater {
                model: page.viewModel.rewards
                Item {
                    id: stop
                    required property SeasonPassReward modelData
                    required property int index
                    x: Theme.px(28) + index * track.step
                    width: track.step - Theme.px(8)
                    height: track.height
                    LevelMark {
                        anchors.horizontalCenter: parent.horizontalCenter
                        number: stop.modelData.level
                        lit: stop.modelData.isReached
                    }
                    PassTicket {
                        shown: stop.x + stop.width > track.contentX
                            && stop.x < track.contentX + track.width - Theme.px(30)
                        y: Theme.px(60)
                        width: parent.width
                        height: parent.height - y - Theme.px(28) - (ripe ? 0 : Theme.touch)
                        icon.name: stop.modelData.icon
                        amount: stop.modelData.amount
                        premium: stop.modelData.isPremium
                        completed: stop.modelData.isCompleted
                        claimed: stop.modelData.isClaimed
                        busy: stop.modelData.isClaiming
                        objectName: "level-" + stop.modelData.level
                        onClicked: page.viewModel.claim(stop.modelData)
                    }
                }
            }
        }
        // What waits at the end of the season stays in sight.
        Rectangle {
            id: goal
            anchors.right: parent.right
            width: Theme.px(216)
            height: parent.height
            color: Theme.ink
            LevelMark {
                anchors.horizontalCenter: parent.horizontalCenter
                y: track.y
                number: page.viewModel.rewards.length
                lit: page.last?.isReached ?? false
            }
            Icon {
                anchors {
                    horizontalCenter: parent.horizontalCenter
                    top: parent.top
                    topMargin: track.y + Theme.px(80)
                }
                name: page.last?.icon ?? ""
                size: Theme.px(Theme.snug ? 90 : 150)
                color: Theme.blackInk
            }
            Label {
                anchors {
                    left: parent.left
                    right: parent.right
                    bottom: parent.bottom
                    margins: Theme.px(20)
                    bottomMargin: Theme.px(Theme.snug ? 8 : 24)
                }
                horizontalAlignment: Text.AlignHCenter
                text: page.last?.amount ?? ""
                font: Theme.head(Theme.snug ? 44 : 68)
                minimumPixelSize: Theme.figure.pixelSize
                color: Theme.blackInk
            }
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: !ticket.visible
        text: Texts.of("season-pass-not-fetched")
    }
    Missing {
        anchors.fill: parent
        visible: !ticket.visible && !fetched.visible
        icon: "ticket"
        empty: Texts.of("season-pass-none")
        hint: Texts.of("season-pass-none-hint")
    }
}
