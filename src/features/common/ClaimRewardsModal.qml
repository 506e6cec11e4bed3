pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

// The whole page turns to club ink for what was won: notes and tickets, a shirt or badge, or a new player's face.
FocusScope {
    id: page

    required property ClaimRewardsModalViewModel viewModel
    readonly property var boxes: viewModel.rewardBoxes
    readonly property bool isPlayer: viewModel.player.face !== undefined
    readonly property bool isKit: viewModel.item.kit !== undefined
    readonly property bool isBadge: viewModel.item.outline !== undefined

    focus: true
    Keys.onEscapePressed: viewModel.close()
    Keys.onBackPressed: viewModel.close()

    TabFence {}
    RewardPage {
        anchors.fill: parent
        occasion: page.viewModel.title
        head: page.viewModel.head
        prize: page.viewModel.prize
        figure: page.boxes.length > 0
        celebrated: !page.isPlayer
        action: Texts.of(page.boxes.length > 0 ? "claim" : "continue")
        note: page.isPlayer ? Texts.of("reward-player-note") : ""
        option: page.isKit ? Texts.of("wear-this-kit") : page.isBadge ? Texts.of("wear-this-badge") : ""
        busy: page.viewModel.changing
        onTaken: page.viewModel.close()
        onOptionTaken: page.viewModel.wear()
        below: Flow {
            visible: page.viewModel.withCash
            width: parent.width
            spacing: Theme.px(Theme.snug ? 16 : 28)
            Repeater {
                model: page.boxes.slice(1)
                Row {
                    id: other
                    required property RewardBox modelData
                    spacing: Theme.px(10)
                    Icon {
                        name: other.modelData.icon
                        size: Theme.px(28)
                        color: Theme.second
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label {
                        text: other.modelData.amount
                        font: Theme.title
                        color: Theme.spotInk
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label {
                        text: other.modelData.name
                        font: Theme.lead
                        color: Theme.spotInk
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
            }
        }

        Repeater {
            model: page.viewModel.withCash ? 3 : 0
            Banknote {
                required property int index
                anchors { centerIn: parent; horizontalCenterOffset: parent.width * 0.04 }
                height: Math.min(parent.height * 0.46, parent.width * 0.44)
                rotation: 22 * index - 40
                badge {
                    outline: page.viewModel.clubBadge.outline ?? "shield"
                    charge: page.viewModel.clubBadge.charge ?? ""
                }
            }
        }
        Repeater {
            model: page.viewModel.withCash ? [] : page.boxes
            Ticket {
                required property RewardBox modelData
                required property int index
                readonly property real spread: page.boxes.length > 1 ? 2 * index / (page.boxes.length - 1) - 1 : 0
                anchors {
                    centerIn: parent
                    verticalCenterOffset: parent.height * 0.25 * spread
                    horizontalCenterOffset: -Theme.px(26) * spread
                }
                width: Math.min(parent.width * 0.8, Theme.px(450))
                height: Math.min(parent.height * 0.29, Theme.px(190))
                rotation: 7 * spread - 5
                icon: modelData.icon
                amount: modelData.amount
                name: modelData.name
            }
        }
        ClubShirt {
            visible: page.isKit
            anchors { centerIn: parent; horizontalCenterOffset: parent.width * 0.04 }
            size: Math.min(parent.height * 0.9, parent.width * 0.9)
            rotation: -6
            edge: Theme.px(10)
            club: page.viewModel.item
        }
        ClubBadge {
            visible: page.isBadge
            anchors { centerIn: parent; horizontalCenterOffset: parent.width * 0.04 }
            size: Math.min(parent.height * 0.72, parent.width * 0.8)
            rotation: -6
            club: page.viewModel.item
        }
        Rectangle {
            visible: page.isPlayer
            anchors { fill: parent; margins: -Theme.px(30); rightMargin: -Theme.px(60); leftMargin: Theme.px(30) }
            rotation: 4
            color: Theme.second
            border { width: Theme.px(10); color: Theme.white }
            antialiasing: true
        }
        Portrait {
            visible: page.isPlayer
            anchors {
                horizontalCenter: parent.horizontalCenter
                horizontalCenterOffset: Theme.px(24)
                bottom: parent.bottom
            }
            width: Math.min(parent.width * 1.1, parent.height * 0.96)
            height: width
            face: page.viewModel.player.face
            edge: Theme.px(8)
        }
    }
}
