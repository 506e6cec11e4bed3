pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Rewards
import Goalward.Screens
import Goalward.Widgets

// A strip of tickets, one for each day the manager looks in. Today's is pulled out a little, ready to be torn off.
Modal {
    id: page

    required property DailyRewardsModalViewModel viewModel

    veiled: false
    sheet { color: Theme.spot; height: Math.min(page.height - Theme.px(Theme.snug ? 28 : 56), Theme.px(600)) }
    onClosed: viewModel.close()

    Label {
        id: title
        x: Theme.px(28)
        y: Theme.px(Theme.snug ? 4 : 14)
        text: Texts.of("dailyrewards-dailylogin-day-number", {Number: page.viewModel.today})
        font: Theme.poster
        color: Theme.second
        objectName: "day"
        Accessible.role: Accessible.Heading
    }
    Label {
        anchors {
            left: title.right
            leftMargin: Theme.px(20)
            right: parent.right
            rightMargin: Theme.px(28)
            baseline: title.baseline
        }
        text: Texts.of(!page.viewModel.canClaim ? "daily-rewards-goodbye"
            : page.viewModel.today > 1 ? "daily-rewards-welcome"
            : "daily-rewards-first")
        font: Theme.speech
        color: Theme.spotInk
    }
    Row {
        id: week
        readonly property real pull: Theme.px(18)
        anchors {
            left: title.left
            top: title.bottom
            bottom: claim.top
            topMargin: Theme.px(Theme.snug ? 4 : 12)
            bottomMargin: Theme.gap + pull
        }
        spacing: Theme.px(8)
        Repeater {
            model: page.viewModel.rewards
            DayTicket {
                required property var modelData
                required property int index
                readonly property int count: page.viewModel.rewards.length
                width: Math.floor((week.parent.width - 2 * title.x - (count - 1) * week.spacing) / count)
                height: week.height + (today ? week.pull : 0)
                day: modelData.day
                icon: modelData.icon
                amount: modelData.amount
                currency: modelData.currency
                today: modelData.state === "claimable"
                claimed: modelData.state === "claimed"
                best: index === count - 1
                objectName: "day-" + (index + 1)
                Behavior on height { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
            }
        }
    }
    ActionButton {
        id: claim
        anchors { left: title.left; bottom: parent.bottom; bottomMargin: Theme.px(Theme.snug ? 18 : 28) }
        kind: "second"
        icon.name: page.viewModel.canClaim ? "ticket" : "check"
        text: Texts.of(page.viewModel.canClaim ? "daily-rewards-claim" : "daily-rewards-claimed")
        enabled: page.viewModel.canClaim
        busy: page.viewModel.claiming && page.viewModel.canClaim
        objectName: "claim"
        onClicked: page.viewModel.claim()
    }
    Label {
        anchors { left: claim.right; leftMargin: Theme.px(20); verticalCenter: claim.verticalCenter }
        text: page.viewModel.tomorrow
        font: Theme.lead
        color: Theme.spotInk
    }
}
