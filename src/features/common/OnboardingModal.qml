import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

AskSheet {
    id: page

    required property OnboardingModalViewModel viewModel

    question: viewModel.title
    message: viewModel.description
    icon: viewModel.icon
    onClosed: viewModel.close()
    buttons: ActionButton { text: Texts.of("lets-go"); objectName: "close"; onClicked: page.viewModel.close() }
}
