import QtQuick
import Goalward.Founding
import Goalward.Screens

// The first question to somebody who has no club yet.
NamePage {
    readonly property string manager: viewModel.founding.manager

    canGoBack: false
    question: Texts.of("founding-manager-question")
    hint: Texts.of("founding-manager-hint")
    rumour: manager ? Texts.of("founding-manager-rumour", {name: manager}) : Texts.of("founding-manager-rumour-unnamed")
    label: Texts.of("founding-manager-label")
    action: Texts.of("founding-manager-next")
}
