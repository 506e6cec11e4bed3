pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Objectives
import Goalward.Screens
import Goalward.Widgets

// What there is to do today, this week and this season: a stamp card for the whole, and beside it each objective.
Page {
    id: page

    required property ObjectivesScreenViewModel viewModel
    readonly property ObjectiveMessageRow whole: viewModel.whole

    TabStrip {
        id: strip
        anchors {
            top: parent.top
            left: parent.left
            right: parent.right
            topMargin: Theme.px(8)
            leftMargin: Theme.margin
            rightMargin: Theme.margin
        }
        currentIndex: page.viewModel.current
        Repeater {
            model: page.viewModel.kinds
            Tab {
                required property ObjectiveKind modelData
                required property int index
                text: Texts.of(modelData.name)
                count: modelData.count
                objectName: modelData.name
                onClicked: page.viewModel.show(index)
            }
        }
    }
    DeadlineBox {
        visible: page.whole !== null
        anchors { right: strip.right; verticalCenter: strip.verticalCenter }
        title: page.viewModel.isDueSoon ? Texts.of("objectives-time-left") : page.viewModel.deadline
        remaining: page.viewModel.isDueSoon ? page.viewModel.countdown.digits : ""
        hurry: page.viewModel.isDueSoon && page.viewModel.countdown.isLastSeconds
        objectName: "deadline"
    }
    Item {
        anchors {
            top: strip.bottom
            left: strip.left
            right: strip.right
            bottom: parent.bottom
            topMargin: Theme.gap
            bottomMargin: Theme.gap
        }

        Cover {
            id: cover
            visible: page.whole !== null
            head: page.viewModel.title
            figure: page.whole ? page.whole.progress + "/" + page.whole.maximum : ""
            size: Theme.snug ? 72 : 132
            StampCard {
                anchors {
                    fill: parent
                    topMargin: Theme.px(Theme.snug ? 2 : 10)
                    bottomMargin: -Theme.px(Theme.snug ? 0 : 14)
                }
                done: page.whole?.progress ?? 0
                goal: page.whole?.maximum ?? 0
                icon: page.whole?.icon ?? ""
                amount: page.whole?.reward ?? ""
                claimed: page.whole?.claimed ?? false
                busy: page.whole?.claiming ?? false
                onClaimTapped: page.viewModel.claimWhole()
            }
        }
        ListView {
            id: list
            visible: cover.visible
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            bottomMargin: Theme.gap
            clip: true
            boundsBehavior: Flickable.StopAtBounds
            T.ScrollBar.vertical: ScrollMark {}
            model: page.viewModel.parts
            // A row that goes may be gone before its delegate is.
            delegate: ObjectiveRow {
                required property ObjectiveMessageRow modelData
                required property int index
                width: list.width
                // a few fill the page
                height: Math.max(implicitHeight, Math.min(Theme.px(150), (list.height - Theme.gap) / list.count))
                text: modelData?.title ?? ""
                about: modelData?.description ?? ""
                done: modelData?.progress ?? 0
                goal: modelData?.maximum ?? 1
                currency: modelData?.icon ?? ""
                reward: modelData?.reward ?? ""
                claimed: modelData?.claimed ?? false
                busy: modelData?.claiming ?? false
                objectName: "objective-" + (index + 1)
                onClaimTapped: page.viewModel.claim(modelData)
            }
        }
        FetchedArea {
            id: fetched
            anchors.fill: parent
            fetching: page.viewModel.fetching
            empty: !cover.visible
            text: Texts.of("objectives-not-fetched")
        }
        Missing {
            anchors.fill: parent
            visible: !cover.visible && !fetched.visible
            icon: "target"
            empty: Texts.of("objectives-none")
            hint: Texts.of("objectives-none-hint")
        }
    }
}
