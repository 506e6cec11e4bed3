pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Training
import Goalward.Widgets

// What everybody took home from his own training, printed on his card where the rating stood.
Item {
    id: page

    required property IndividualTrainingScreen_ReportViewModel viewModel
    readonly property bool idle: !viewModel.isRunning

    TrainingAlbum {
        id: album
        width: parent.width
        height: parent.height - again.height - Theme.px(12)
        capacity: page.viewModel.capacity
        room: Texts.of("training-room", { level: page.viewModel.capacity, number: page.viewModel.places })
        onBuildTapped: page.viewModel.build()
        model: page.viewModel.trained
        delegate: PlayerSlot {
            required property IndividualTrainingPlayerSlot modelData
            width: album.cell
            height: album.height
            one: modelData
            onBoosted: page.viewModel.boost(modelData)
        }
    }
    Legend {
        visible: page.idle
        anchors.verticalCenter: again.verticalCenter
        texts: [Texts.of("training-legend-before"), Texts.of("training-legend-learned")]
    }
    TrainingRun {
        running: !page.idle
        anchors { left: parent.left; right: again.left; rightMargin: Theme.px(12); bottom: parent.bottom }
        text: Texts.of("training-running")
    }
    ActionButton {
        id: again
        objectName: "again"
        anchors { right: parent.right; bottom: parent.bottom }
        width: Theme.px(230)
        icon.name: "refresh"
        text: page.viewModel.again || Texts.of("training-start-again")
        busy: !page.idle
        enabled: !page.viewModel.again && page.viewModel.trained.length > 0
        onClicked: page.viewModel.trainAgain()
    }
}
