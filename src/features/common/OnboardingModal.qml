import Goalward.Common
import Goalward.Widgets

TutorialSplash {
    required property OnboardingModalViewModel viewModel

    titleText: viewModel.title
    descriptionText: viewModel.description
    icon: viewModel.icon
    onClosed: viewModel.close()
    confirmButton.onClicked: viewModel.close()
}
