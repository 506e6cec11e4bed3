import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Squad
import Goalward.Widgets

// Getting the team ready: the checks with what their repair costs, beside those who are named.
Item {
    id: root

    required property MatchPreview_PreparationViewModel viewModel
    readonly property MatchChecklist checklist: viewModel.checklist

    Item {
        id: todo
        width: Theme.px(480)
        height: parent.height
        Label {
            id: figure
            y: -Theme.px(Theme.snug ? 6 : 22)
            text: Math.round(100 * root.checklist.level) + "%"
            font: Theme.snug ? Theme.heading : Theme.poster
        }
        Label {
            id: verdict
            anchors { left: figure.right; leftMargin: Theme.px(Theme.snug ? 10 : 18); top: parent.top }
            text: root.checklist.verdict
            font: Theme.figure
        }
        ProgressBar {
            anchors {
                left: Theme.snug ? verdict.right : verdict.left
                leftMargin: Theme.snug ? Theme.px(14) : 0
                right: parent.right
                top: verdict.top
                topMargin: Theme.px(Theme.snug ? 10 : 38)
            }
            height: Theme.px(14)
            targetAmount: root.checklist.level
        }
        Scroller {
            anchors {
                top: figure.bottom
                topMargin: -Theme.px(Theme.snug ? 2 : 10)
                bottom: ways.top
                bottomMargin: Theme.px(Theme.snug ? 8 : 0)
            }
            width: parent.width
            contentHeight: checks.height
            Checks { id: checks; width: parent.width; checklist: root.checklist }
        }
        Row {
            id: ways
            anchors.bottom: parent.bottom
            spacing: Theme.px(12)
            ActionButton {
                width: (todo.width - parent.spacing) / 2
                kind: "line"
                text: Texts.of("match-line-up")
                icon.name: "tactics"
                objectName: "arrange"
                onClicked: root.viewModel.arrange()
            }
            ActionButton {
                width: (todo.width - parent.spacing) / 2
                kind: "line"
                text: Texts.of("match-train")
                icon.name: "training"
                objectName: "train"
                onClicked: root.viewModel.train()
            }
        }
    }
    SquadTableView {
        anchors {
            left: todo.right
            right: parent.right
            rightMargin: -Theme.margin
            top: parent.top
            bottom: parent.bottom
        }
        squad: root.viewModel.squad
    }
}
