import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

AskSheet {
    id: page

    required property ReconnectionModalViewModel viewModel
    property int bars: 2

    question: Texts.of("no-internet-connection")
    message: Texts.of("internet-connection-reconnecting")
    tall: 320
    icon: "signal" + bars
    buttons: Label { text: Texts.of("trying-again"); font: Theme.strong; color: Theme.spotText }

    Timer { running: page.visible; repeat: true; interval: Theme.slow; onTriggered: page.bars = (page.bars + 1) % 5 }
}
