pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Objectives
import Goalward.Widgets

// For testers, and so in English: achievements for once, and below them those that come again. What isn't done can be
// counted on by hand.
Page {
    id: page

    required property AchievementsScreenViewModel viewModel
    readonly property real column: (width - 2 * Theme.margin + Theme.gap) / 4 - Theme.gap

    title: "Achievements"

    component Sheet: Column {
        id: sheet
        property string name
        property int columns: 4
        property var rows: []
        width: columns * (page.column + Theme.gap) - Theme.gap
        SectionHead { text: sheet.name }
        Flow {
            width: parent.width
            spacing: Theme.gap
            Repeater {
                model: sheet.rows
                AchievementCard {
                    id: card
                    required property var modelData
                    width: Math.floor(page.column)
                    height: Theme.px(Theme.snug ? 128 : 142)
                    title: modelData.text
                    done: modelData.done
                    goal: modelData.goal
                    claimed: modelData.claimed
                    currency: "gift"
                    objectName: modelData.id
                    onClaimTapped: page.viewModel.claim(modelData.id)
                    IconButton {
                        visible: !card.ripe
                        anchors {
                            right: parent.right
                            bottom: parent.bottom
                            rightMargin: Theme.px(6)
                            bottomMargin: Theme.px(10)
                        }
                        icon.name: "plus"
                        text: "Count on"
                        color: card.face
                        background: Rectangle { color: card.color }
                        objectName: "count-" + card.modelData.id
                        onClicked: page.viewModel.trigger(card.modelData.id)
                    }
                }
            }
        }
    }
    Flickable {
        anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin; topMargin: Theme.gap }
        contentHeight: all.height + Theme.gap
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        T.ScrollBar.vertical: ScrollMark {}

        Column {
            id: all
            spacing: Theme.gap
            Sheet { name: "Once"; rows: page.viewModel.once }
            Row {
                spacing: Theme.gap
                Sheet { name: "Every day"; columns: 2; rows: page.viewModel.daily }
                Sheet { name: "Every week"; columns: 2; rows: page.viewModel.weekly }
            }
        }
    }
}
