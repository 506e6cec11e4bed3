import Goalward.Training
import Goalward.Widgets

TabbedPage {
    required property IndividualTrainingScreenViewModel viewModel

    tabs: viewModel.tabs
}
