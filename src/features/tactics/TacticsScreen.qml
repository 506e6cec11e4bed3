import QtQuick
import Goalward.Tactics
import Goalward.Widgets

Page {
    id: page

    required property TacticsScreenViewModel viewModel
    readonly property TacticsQuickPlayerModal quick: viewModel.quickPlayer

    TacticsEditor {
        anchors.fill: parent
        tactics: page.viewModel.tactics
        watched: page.quick.player
        onChosen: player => page.quick.ShowPlayer(player)
    }
    MouseArea {
        anchors.fill: parent
        visible: quickPlayer.visible
        onClicked: page.quick.Close()
    }
    QuickPlayer {
        id: quickPlayer
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.margin, Theme.px(964))
        height: Math.min(parent.height - 2 * Theme.gap, Theme.px(520))
        visible: page.quick.player !== null
        onVisibleChanged: if (visible) forceActiveFocus()
        Keys.onEscapePressed: page.quick.Close()
        name: page.quick.title
        place: page.quick.lineupPos
        picture.player: page.quick.picture
        states: page.quick.boosts.strips
        ways: page.quick.ways
        onBoosted: state => page.quick.boosts.strips[state].boost()
        onTaken: way => page.quick.open(way)
        onNext: {
            page.quick.GoToNextPlayer()
            turn.from = Theme.px(60)
            turn.restart()
        }
        onPrevious: {
            page.quick.GoToPreviousPlayer()
            turn.from = -Theme.px(60)
            turn.restart()
        }
        onClosed: page.quick.Close()
        NumberAnimation {
            id: turn
            target: quickPlayer
            property: "anchors.horizontalCenterOffset"
            to: 0
            duration: Theme.quick
            easing.type: Easing.OutCubic
        }
    }
}
