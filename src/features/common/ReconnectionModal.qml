import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

DialogSheet {
    required property ReconnectionModalViewModel viewModel

    title: Texts.of("no-internet-connection")
    icon: "signal0"
    message: Texts.of("reconnecting")
}
