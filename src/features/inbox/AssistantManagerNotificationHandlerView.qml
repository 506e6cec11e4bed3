import Goalward.Inbox
import Goalward.Widgets

// The assistant manager's fresh messages, over any page.
MessageStack {
    required property AssistantManagerNotificationHandlerViewModel viewModel

    notes: viewModel.popups
    onOpened: note => viewModel.open(note as AssistantManagerNotificationUI)
    onDismissed: note => viewModel.dismiss(note as AssistantManagerNotificationUI)
}
