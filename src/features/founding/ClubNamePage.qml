import QtQuick
import Goalward.Founding
import Goalward.Screens

NamePage {
    readonly property string club: viewModel.founding.club

    question: Texts.of("founding-club-question")
    hint: Texts.of("founding-club-hint")
    rumour: club ? Texts.of("founding-club-rumour", {name: club}) : Texts.of("founding-club-rumour-unnamed")
    label: Texts.of("founding-club-label")
    action: Texts.of("founding-club-next")
}
