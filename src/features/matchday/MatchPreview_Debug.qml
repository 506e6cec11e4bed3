import Goalward.Matchday
import Goalward.Widgets

// For developers: also what comes before a match.
MatchDebugTab {
    id: root

    readonly property MatchPreview_DebugTabViewModel preview: viewModel as MatchPreview_DebugTabViewModel

    ActionButton {
        text: "Injure first player"
        kind: "line"
        objectName: "injure"
        onClicked: root.preview.addInjury()
    }
    ActionButton { text: "Ban him"; kind: "line"; objectName: "ban"; onClicked: root.preview.addSuspension() }
    ActionButton { text: "Tire him"; kind: "line"; objectName: "tire"; onClicked: root.preview.reduceFitness() }
    ActionButton {
        text: "Dishearten him"
        kind: "line"
        objectName: "dishearten"
        onClicked: root.preview.reduceMorale()
    }
    ActionButton {
        text: "Kick off in 2 minutes"
        kind: "line"
        objectName: "kick-off"
        onClicked: root.preview.changeTime()
    }
}
