import Goalward.Training
import Goalward.Widgets

TabbedPage {
    required property TeamTrainingScreenViewModel viewModel

    tabs: viewModel.tabs
}
