pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Screens
import Goalward.Training
import Goalward.Widgets

// What the day was worth: the one who learned most on the cover, all others in a list by what they gained.
Item {
    id: page

    required property TeamTrainingScreen_ReportViewModel viewModel
    readonly property bool trained: viewModel.cover.name !== undefined
    readonly property TrainingReportRow first: viewModel.players[0] ?? null

    PlayerCover {
        id: cover
        visible: page.trained
        player: page.trained ? page.viewModel.cover : undefined
        grade: 3
        head: Texts.of("teamtraining-best")
        figure: page.first?.gained ?? ""
        onOpened: page.viewModel.openBest()
        ActionButton {
            objectName: "again"
            width: parent.width
            icon.name: "refresh"
            text: page.viewModel.again || Texts.of("training-start-again")
            enabled: !page.viewModel.again
            onClicked: page.viewModel.trainAgain()
        }
    }
    Item {
        anchors {
            left: page.trained ? cover.right : parent.left
            leftMargin: page.trained ? Theme.px(28) : 0
            right: parent.right
            top: parent.top
            bottom: parent.bottom
            bottomMargin: -Theme.gap
        }
        SectionHead { id: head; text: Texts.of("teamtraining-learned"); reserved: count.width + Theme.px(12) }
        Label {
            id: count
            objectName: "count"
            anchors { right: parent.right; verticalCenter: head.verticalCenter; verticalCenterOffset: Theme.px(2) }
            text: Texts.of("teamtraining-report-count",
                { number: page.viewModel.squad, injured: page.viewModel.injured })
            font: Theme.small
            color: Theme.inkSoft
        }
        ListView {
            id: list
            objectName: "report"
            anchors { top: head.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
            clip: true
            model: page.viewModel.players
            delegate: GrowthRow {
                required property TrainingReportRow modelData
                width: list.width
                place: modelData.place
                text: modelData.name
                after: modelData.after
                before: modelData.before
                gained: modelData.gained
                condition: modelData.condition
                spent: modelData.spent
                trouble: modelData.injured ? "injury" : ""
                trained: modelData.trained
                missed: modelData.missed
                boosts: modelData.boosts
                busy: modelData.busy
                onClicked: page.viewModel.open(modelData)
                onBoosted: page.viewModel.boost(modelData)
            }
            T.ScrollBar.vertical: ScrollMark {}
        }
    }
}
