import Goalward.ClubProfile
import Goalward.Widgets

// Another badge or another kit for the club.
ClubPicker {
    required property BaseSelectionModalViewModel viewModel

    veiled: false
    title: viewModel.title
    kits: viewModel.kits
    options: viewModel.options
    choice: viewModel.currentSelectionIndex
    taken: viewModel.disabledChoices[0] ?? -1
    takenText: viewModel.disabledText
    onConfirmed: index => viewModel.confirm(index)
    onClosed: viewModel.close()
}
