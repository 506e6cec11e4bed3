pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Widgets

// What the manager has achieved and what is near: the ones to claim come first.
Item {
    id: page

    required property ClubProfile_AchievementsTabViewModel viewModel

    GridView {
        id: grid
        anchors { fill: parent; rightMargin: -Theme.gap }
        bottomMargin: Theme.gap
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        T.ScrollBar.vertical: ScrollMark {}
        cellWidth: width / 4
        cellHeight: Theme.px(Theme.snug ? 184 : 202)
        model: page.viewModel.achievements
        delegate: Item {
            id: cell
            required property ClubProfileAchievementBox modelData
            width: grid.cellWidth
            height: grid.cellHeight
            AchievementCard {
                width: parent.width - Theme.gap
                height: parent.height - Theme.gap
                title: cell.modelData.title
                about: cell.modelData.description
                difficulty: cell.modelData.difficulty
                reward: cell.modelData.reward
                currency: cell.modelData.icon
                done: cell.modelData.progress
                goal: cell.modelData.maximum
                claimed: cell.modelData.claimed
                busy: cell.modelData.claiming
                objectName: "achievement"
                onClaimTapped: page.viewModel.claimAchievement(cell.modelData)
            }
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: grid.count === 0
        text: Texts.of("achievements-not-fetched")
    }
    Notice {
        width: parent.width
        visible: grid.count === 0 && !fetched.visible
        text: Texts.of("no-achievements")
    }
}
