import Goalward.Cards
import Goalward.Screens
import Goalward.Widgets

// The way to the club's training.
ActionButton {
    required property TrainingTileViewModel viewModel

    kind: "line"
    icon.name: "training"
    text: Texts.of("training")
    onClicked: viewModel.open()
}
