import QtQuick
import Goalward.Cups
import Goalward.Screens
import Goalward.Widgets

// The knockout rounds of a cup, with the club's own way through them.
Item {
    id: page

    required property GenericCupLadderViewModel viewModel
    readonly property var rounds: viewModel.ladder.rounds

    CupLadder {
        id: ladder
        objectName: "ladder"
        visible: page.viewModel.drawn
        anchors {
            fill: parent
            leftMargin: Theme.margin
            topMargin: Theme.px(14)
            bottomMargin: way.visible ? way.height : 0
        }
        ladder: page.viewModel.ladder
        champions: Texts.of("competitions-round-winner")
        hint: Texts.of("cup-if-you-win")
        winner: page.viewModel.ladder.winner || (page.rounds[page.rounds.length - 1]?.day ?? "")
    }
    CupWay {
        id: way
        visible: page.viewModel.drawn && steps.length > 0
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        badge.club: page.viewModel.club
        next: page.viewModel.round
        steps: page.viewModel.way
        onPicked: index => ladder.go(index)
    }
    Missing {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        icon: "trophy"
        empty: page.viewModel.drawn ? "" : Texts.of("not-drawn-yet")
        hint: Texts.of("cup-not-drawn-hint")
    }
}
