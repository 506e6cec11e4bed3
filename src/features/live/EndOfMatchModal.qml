import QtQuick
import Goalward.Live
import Goalward.Screens
import Goalward.Widgets

// The result, once the referee has ended it. The better it went, the more ink.
Modal {
    id: modal

    required property EndOfMatchModalViewModel viewModel
    readonly property bool won: viewModel.result === 1

    veiled: false
    onClosed: viewModel.close()

    MatchInks { id: inks; home: modal.viewModel.home; away: modal.viewModel.away }
    Card {
        id: sheet
        readonly property var best: modal.viewModel.best
        readonly property bool known: best.name !== undefined
        readonly property int side: best.side ?? 0
        anchors.fill: parent
        tone: modal.won ? "spot" : "plain"
        color: modal.won ? Theme.spot : modal.viewModel.result === 0 ? Theme.spotTint : Theme.card
        Portrait {
            visible: sheet.known
            anchors { right: parent.right; rightMargin: Theme.px(20); bottom: parent.bottom }
            width: sheet.height * 0.74
            height: width
            edge: Theme.px(6)
            face: sheet.best
            shirt: inks.shirts[sheet.side]
            trim: inks.trims[sheet.side]
        }
        Column {
            visible: sheet.known
            anchors { right: parent.right; top: parent.top; margins: Theme.px(Theme.snug ? 20 : 36) }
            Label {
                anchors.right: parent.right
                text: sheet.best.name + " " + sheet.best.mark
                font: Theme.heading
                color: sheet.face
            }
            Label { anchors.right: parent.right; text: Texts.of("match-best"); color: sheet.face }
        }
        Label {
            id: word
            anchors {
                left: parent.left
                top: parent.top
                leftMargin: Theme.px(40)
                topMargin: -Theme.px(Theme.snug ? 28 : 8)
            }
            width: sheet.width * 0.64
            text: modal.viewModel.matchResultText
            font: Theme.giant
            color: modal.won ? Theme.second : sheet.face
            minimumPixelSize: Theme.title.pixelSize
            objectName: "match-result"
        }
        Row {
            anchors { left: word.left; bottom: note.top; bottomMargin: Theme.px(Theme.snug ? 2 : 10) }
            spacing: Theme.px(22)
            ClubBadge {
                club: modal.viewModel.home
                anchors.verticalCenter: parent.verticalCenter
                size: Theme.px(Theme.snug ? 72 : 100)
                edge: sheet.face
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: modal.viewModel.matchScoreText
                font: Theme.poster
                color: sheet.face
                objectName: "match-score"
            }
            ClubBadge {
                club: modal.viewModel.away
                anchors.verticalCenter: parent.verticalCenter
                size: Theme.px(Theme.snug ? 72 : 100)
                edge: sheet.face
            }
        }
        Label {
            id: note
            anchors { left: word.left; bottom: done.top; bottomMargin: Theme.px(Theme.snug ? 12 : 28) }
            text: modal.viewModel.matchRewardText || modal.viewModel.occasion
            font: Theme.lead
            color: sheet.face
            objectName: "match-reward"
        }
        ActionButton {
            id: done
            anchors { left: word.left; bottom: parent.bottom; bottomMargin: Theme.px(Theme.snug ? 18 : 36) }
            text: Texts.of("match-see-figures")
            icon.name: "stats"
            kind: modal.won ? "second" : "spot"
            objectName: "close"
            onClicked: modal.viewModel.close()
        }
    }
}
