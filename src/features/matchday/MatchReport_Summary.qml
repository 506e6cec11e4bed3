pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// The match told by its minutes, hosts at the left and guests at the right, beside its best player.
Item {
    id: root

    required property MatchReport_SummaryTabViewModel viewModel
    readonly property var faced: viewModel.formationClub

    MatchInks { id: inks; home: root.viewModel.home; away: root.viewModel.away }
    KeyPlayerPoster {
        id: best
        objectName: "best"
        visible: root.viewModel.hasBest
        anchors.right: parent.right
        width: Theme.px(Theme.snug ? 250 : 300)
        height: parent.height
        player: root.viewModel.best
        picture { figure: root.viewModel.bestMark; grade: Theme.tier(root.viewModel.bestRating) }
    }
    ClubFormation {
        id: shape
        visible: !Theme.snug
        anchors { right: best.visible ? best.left : parent.right; rightMargin: best.visible ? Theme.px(24) : 0 }
        width: visible ? Theme.px(170) : 0
        height: parent.height
        pitch: root.viewModel.formation
        club: root.faced.name ?? ""
        color: inks.grounds[root.faced.id === root.viewModel.home.id ? 0 : 1]
    }
    Notice {
        visible: root.viewModel.events.length === 0
        anchors { left: parent.left; right: list.right; verticalCenter: parent.verticalCenter }
        icon: "whistle"
        text: Texts.of("match-quiet")
        hint: Texts.of("match-quiet-hint")
    }
    ListView {
        id: list
        anchors { left: parent.left; right: shape.left; rightMargin: Theme.px(24) }
        height: parent.height
        clip: true
        model: root.viewModel.events
        boundsBehavior: Flickable.StopAtBounds
        T.ScrollBar.vertical: ScrollMark {}
        delegate: Item {
            id: row
            required property var modelData
            readonly property bool far: modelData.side === 1
            readonly property bool goal: modelData.kind === "goal"
            width: ListView.view.width
            height: Theme.px(goal ? 66 : 46)

            // The minutes run down the middle like the halfway line.
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Theme.px(2)
                height: parent.height
                color: Theme.inkFaint
            }
            Rectangle {
                visible: row.modelData.minute !== ""
                anchors.centerIn: parent
                width: Theme.px(52)
                height: Theme.px(row.goal ? 42 : 32)
                color: row.goal ? Theme.ink : Theme.card
                Label {
                    anchors.centerIn: parent
                    text: row.modelData.minute + "'"
                    font: row.goal ? Theme.heading : Theme.strong
                    color: row.goal ? Theme.blackInk : Theme.ink
                }
            }
            Row {
                anchors.verticalCenter: parent.verticalCenter
                layoutDirection: row.far ? Qt.LeftToRight : Qt.RightToLeft
                x: row.far ? parent.width / 2 + Theme.px(38) : 0
                width: parent.width / 2 - Theme.px(38)
                spacing: Theme.px(10)
                EventMark {
                    id: mark
                    kind: row.modelData.kind
                    size: Theme.px(row.goal ? 28 : 22)
                    anchors.verticalCenter: parent.verticalCenter
                }
                Column {
                    width: parent.width - mark.width - parent.spacing
                    anchors.verticalCenter: parent.verticalCenter
                    Label {
                        width: parent.width
                        horizontalAlignment: row.far ? Text.AlignLeft : Text.AlignRight
                        text: row.modelData.who
                        font: row.goal ? Theme.figure : Theme.body
                    }
                    Label {
                        visible: text !== ""
                        width: parent.width
                        horizontalAlignment: row.far ? Text.AlignLeft : Text.AlignRight
                        text: row.modelData.other
                        font: Theme.small
                        color: Theme.inkSoft
                    }
                }
            }
        }
    }
}
